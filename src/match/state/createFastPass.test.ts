/*
 * Checks what a press for a boost leads to: a free ticket comes first, then the match plan, an
 * offer of that plan, and cans. Each outcome lands as text in `mockSeen`: a step such as 'hurry',
 * an alert's title, 'dialog', or the paywall's kind and button. `createFastPass` gets a fake line
 * through `happen` and `get`, while mocks answer for tickets and the store. The last group follows
 * a free boost through lost answers, a partner who comes meanwhile and a change of member.
 */
import { ApiClient } from '@/api/ApiClient';
import { openWishes } from '@/core/openWishes';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { forgetSession } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { PurchaseController } from '@/purchase/PurchaseController';
import { checkMatchPremiumAvailable } from '@/purchase/products';
import { createFastPass } from './createFastPass';
import { idle } from './line';

/**
 * Jest lifts `jest.mock` above the imports and lets a factory use outer variables only when their
 * names start with `mock`. The list is touched when a dialog or alert opens, not when the factory
 * runs.
 */
const mockSeen: string[] = [];
jest.mock('@/core/refreshUserCoin');
jest.mock('@/platform/alerts', () => ({ alert: (title: string) => mockSeen.push(title) }));
jest.mock('@/purchase/products', () => ({ checkMatchPremiumAvailable: jest.fn() }));
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ buyMatchTrialPremium: () => mockSeen.push('dialog') }),
}));

beforeAll(async () => {
  await loadStrings('en');
  jest.spyOn(ApiClient.sharedInstance(), 'redeemMateSpeedBoostTicket').mockResolvedValue({});
  jest
    .spyOn(PurchaseController.prototype, 'showIntro')
    .mockImplementation(async (kind, options) => {
      mockSeen.push(`${kind} ${options?.introBtnEvent?.btnName}`);
    });
});

interface Situation {
  /** `late` when the answer comes only after the press, `lost` when it never comes. */
  tickets?: number | 'late' | 'lost';
  hasPlan?: boolean;
  /**
   * Whether the store sells the match plan; where it doesn't, cans are the way.
   */
  isSold?: boolean;
  /**
   * Skips the dialog and opens the paywall directly.
   */
  isDirect?: boolean;
  /**
   * Set against the price of 100: 100 cans bring the alert 'Get a Boost', 99 the one about too
   * few.
   */
  coin?: number;
}
it.each<[string, Situation, string]>([
  ['a free boost, before anything else', { tickets: 1, hasPlan: true, isSold: true }, 'hurry'],
  ['a free boost that is not known yet', { tickets: 'late', isSold: true }, 'hurry'],
  ['an offer, when nobody says what is free', { tickets: 'lost', isSold: true }, 'dialog'],
  ['the match plan', { hasPlan: true, isSold: true }, 'hurry'],
  ['an offer of the plan, whatever cans there are', { isSold: true, coin: 500 }, 'dialog'],
  ['the paywall at once', { isSold: true, isDirect: true }, 'premium match_boost_buy'],
  ['cans, where the plan is not sold', { coin: 100 }, 'Get a Boost'],
  ['more cans', { coin: 99 }, 'Not enough cans'],
])('leads to the front of the line by %s', async (_, situation, seen) => {
  const { tickets = 0, hasPlan, isSold = false, isDirect = false, coin = 0 } = situation;
  mockSeen.length = 0;
  const flags = RemoteConfigManager.sharedInstance();
  jest.spyOn(flags, 'isBoostWithoutDialogEnable').mockReturnValue(isDirect);
  jest.mocked(checkMatchPremiumAvailable).mockResolvedValue(isSold);
  session.user = Object.assign(new User(), {
    coin,
    iapPurchases: { fast_lineup: 100 },
    membership: { is_match_premium: hasPlan },
  });
  const pass = createFastPass({
    happen: (name, ..._) => void mockSeen.push(name),
    get: () => ({ ...idle, phase: 'waiting' }),
  });
  const count = jest.spyOn(ApiClient.sharedInstance(), 'fetchMateSpeedBoostTicket');
  // A number is known before the press. The other two leave the count open, so the press depends
  // on the fetch, which brings 1 or fails.
  if (typeof tickets === 'number') pass.setupMateSpeedBoostTicket(tickets);
  else if (tickets === 'late') count.mockResolvedValue({ count: 1 });
  else count.mockRejectedValue(new Error('offline'));
  await pass.pressFastLineup(navigatorOf(1, 1));
  // One more microtask, for an outcome that lands just after the press resolves.
  await Promise.resolve();
  expect(mockSeen).toEqual([seen]);
});

it('offers the plan only once after a second press while the store is asked', async () => {
  mockSeen.length = 0;
  jest
    .spyOn(RemoteConfigManager.sharedInstance(), 'isBoostWithoutDialogEnable')
    .mockReturnValue(false);
  // The store answers after 10 ms, which leaves time for the second press.
  jest
    .mocked(checkMatchPremiumAvailable)
    .mockReturnValue(new Promise((answer) => setTimeout(() => answer(true), 10)));
  session.user = new User();
  const pass = createFastPass({ happen: () => {}, get: () => ({ ...idle, phase: 'waiting' }) });
  pass.setupMateSpeedBoostTicket(0);
  const first = pass.pressFastLineup(navigatorOf(1, 1));
  // Lets the first press run until it has to wait, so that the second comes in between.
  await new Promise(process.nextTick);
  await Promise.all([first, pass.pressFastLineup(navigatorOf(1, 1))]);
  expect(mockSeen).toEqual(['dialog']);
});

describe('a free boost', () => {
  const client = ApiClient.sharedInstance();
  let tickets: number;
  let isWaiting: boolean;
  // Each run of the operation takes one ticket, so `tickets` shows how often a boost was redeemed:
  // from 1, a count of 0 means once and -1 would mean twice.
  const service = keyedService(() => ({ count: --tickets }));
  const press = async (pass: ReturnType<typeof createFastPass>) => {
    await pass.pressFastLineup(navigatorOf(1, 1));
    // Empties the list, so that each press is judged alone.
    return mockSeen.splice(0);
  };
  function setUp() {
    const pass = createFastPass({
      happen: (name, ..._) => void mockSeen.push(name),
      // Read at each call, so the line can change while a boost is being redeemed.
      get: () => (isWaiting ? { ...idle, phase: 'waiting' } : idle),
    });
    pass.setupMateSpeedBoostTicket(tickets);
    return pass;
  }
  beforeEach(() => {
    [tickets, isWaiting] = [1, true];
    mockSeen.length = 0;
    jest.spyOn(client, 'redeemMateSpeedBoostTicket').mockImplementation(service.operation as never);
    jest.spyOn(client, 'fetchMateSpeedBoostTicket').mockImplementation(async () => ({
      count: tickets,
    }));
  });

  it('is used once, whatever becomes of the answer', async () => {
    const pass = setUp();
    // With these entries the first press shows the connection error, and the second must bring the
    // boost without taking another ticket.
    service.line.push('masked', 'cut');
    expect(await press(pass)).toEqual(['Failed to connect to server']);
    expect(await press(pass)).toEqual(['hurry']);
    expect(tickets).toBe(0);
  });

  it('comes also when its answer is late, and is not counted on again', async () => {
    session.user = Object.assign(new User(), { membership: { is_match_premium: true } });
    const pass = setUp();
    service.line.push('lost', 'cut');
    await press(pass);
    // Lets the redemption left open by the press finish. The next 'hurry' is then the plan's,
    // since no ticket is left.
    await openWishes.settle();
    expect(mockSeen.splice(0)).toEqual(['hurry']);
    expect(await press(pass)).toEqual(['hurry']);
    expect(tickets).toBe(0);
  });

  it('is kept for the next wait when a partner comes while it is redeemed, but for no other member', async () => {
    tickets = 3;
    const pass = setUp();
    async function pressAsPartnerComes() {
      // The partner comes during the redemption: a ticket is spent, 3 to 2, but nothing is
      // hurried.
      service.operation.mockImplementationOnce(async () => {
        isWaiting = false;
        return { count: --tickets };
      });
      expect(await press(pass)).toEqual([]);
      isWaiting = true;
    }
    await pressAsPartnerComes();
    // Uses the boost kept from the press before, so the count stays at 2.
    expect(await press(pass)).toEqual(['hurry']);
    expect(tickets).toBe(2);

    await pressAsPartnerComes();
    // The kept boost goes with the session: the new member has 0 tickets and gets the offer.
    await forgetSession();
    tickets = 0;
    session.user = new User();
    expect(await press(pass)).toEqual(['dialog']);
  });
});
