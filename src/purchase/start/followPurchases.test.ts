/*
 * Plays purchases through a mocked phone store and a spied service, and checks what the member is
 * told by alerts and dialogs. Purchases come in two ways: a test calls the listener that
 * followPurchases has registered, or it buys with buyCans or buyBoost and gets the mocked pack.
 * Each test begins with a new main screen and a member without cans, and closes the screen
 * afterwards.
 */
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { takeCallStep } from '@/core/session/callState';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import type { StorePurchase } from '@/platform/store/types';
import { buyCans } from '../state/buyCans';
import { buyBoost } from '../state/buyPlan';
import { IAPProductItem } from '../state/IAPProductItem';
import { followPurchases } from './followPurchases';

/**
 * The prefix "mock" is required: Jest moves jest.mock above the imports and lets its factory use
 * outer variables only with such names.
 */
let mockTell: (purchase: StorePurchase) => void;
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));
jest.mock('@/platform/store', () => ({
  phoneStore: {
    owned: async () => [],
    // Read only when a test buys, so mockPack may be declared further down.
    buy: async () => mockPack,
    finish: async () => {},
    onPurchase: (listener: typeof mockTell) => {
      mockTell = listener;
      return { remove() {} };
    },
  },
}));

const accept = jest.spyOn(ApiClient.sharedInstance(), 'purchaseAndroidProduct');
const said = () => jest.mocked(alert).mock.calls.map(([title]) => title);
/**
 * A timer fires after the promise callbacks that are already queued, so a delivery with immediate
 * replies is through by then. Needs real timers.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

const plan: StorePurchase = {
  id: '1',
  productId: 'vip.month',
  type: 'auto_renew_subscription',
  isFinished: false,
  receipt: { data: 'receipt' },
};
const mockPack: StorePurchase = { ...plan, id: '2', productId: 'cans.100', type: 'consumable' };
const membership = { product_id: 'vip.month', is_premium: true };

/** The title of the dialog that is open. */
const dialogs = { open: '' };
/**
 * Closing by the returned function and closing by dismissLightBox are kept apart, so that a test
 * can tell which one was used.
 */
const navigator = {
  dismissLightBox: jest.fn(),
  showLightBox({ label = '' }) {
    dialogs.open = label;
    return () => {
      dialogs.open = '';
    };
  },
} as unknown as Navigator;

let screen: MainScreen;
beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.mocked(alert).mockClear();
  screen = new MainScreen(navigator);
  session.user = Object.assign(new User(), { id: 5, coin: 0 });
  followPurchases(screen);
});
afterEach(() => screen.close());

/**
 * The delay follows the clock in use; under fake timers the reply comes only when a test advances
 * them.
 */
const acceptIn = (seconds: number, reply: object) =>
  accept.mockImplementation(async () => {
    await new Promise((resolve) => setTimeout(resolve, seconds * 1000));
    return { success: true, ...reply };
  });
/**
 * Shares its id with mockPack, so the purchase that the store returns matches the item.
 */
function itemWith(count: number): IAPProductItem {
  const { productId: id } = mockPack;
  const sold = { id, price: 2, priceText: '$2', currency: 'USD', currencySymbol: '$' };
  return new IAPProductItem('coin', { id, count }, sold);
}

// Each row has the purchase, the membership held before, and the expected alerts. The reply is the
// same for all. The first and third rows both start without a membership, and only isRenewal keeps
// the third silent.
it.each<[string, StorePurchase, object, string[]]>([
  ['a plan that was allowed', plan, {}, ['Upgraded successfully!']],
  ['the next month of the plan that the member has', plan, membership, []],
  ['the next month of one that had ended', { ...plan, isRenewal: true }, {}, []],
])('tells of %s only what is new', async (_, purchase, before, words) => {
  if (session.user) session.user.membership = before;
  accept.mockResolvedValue({ success: true, membership });
  mockTell(purchase);
  await settled();
  expect(session.user?.membership).toEqual(membership);
  expect(said()).toEqual(words);
});

it('brings cans while a call rings, and tells of them when it is over', async () => {
  accept.mockResolvedValue({ success: true, coin: 100, increasing_coin: 100 });
  takeCallStep('ring');
  mockTell(mockPack);
  await settled();
  // The cans are added during the call; only the words wait for its end.
  expect([session.user?.coin, said()]).toEqual([100, []]);
  takeCallStep('endCall');
  expect(said()).toEqual(["You've purchased 100 cans successfully!"]);
});

it('goes on with what the cans were bought for, also when they took long', async () => {
  jest.useFakeTimers();
  const exchange = jest.spyOn(ApiClient.sharedInstance(), 'exchangeLikes');
  exchange.mockResolvedValue({ coin: 0, likes_count: 10 });
  const wishes: string[] = [];
  screen.listen('CansBought', (scenario) => void wishes.push(scenario));
  for (const scenario of ['unlock_profile', 'hello'] as const) {
    acceptIn(8, { coin: 100, increasing_coin: 100 });
    void buyCans(navigator, itemWith(100), scenario);
    // The reply takes 8 seconds: at 7 the waiting dialog is open, and at 10 the reply has closed
    // it.
    await jest.advanceTimersByTimeAsync(7_000);
    expect(dialogs.open).toBe('Payment received');
    await jest.advanceTimersByTimeAsync(3_000);
    expect(dialogs.open).toBe('');
  }
  // Of the two scenarios only unlock_profile is passed on through CansBought, and likes are
  // exchanged once over both rounds.
  expect([wishes, exchange.mock.calls.length]).toEqual([['unlock_profile'], 1]);
  expect(said()).toEqual(["You've purchased 100 cans successfully!", 'Redemption Successful!']);
  jest.useRealTimers();
});

it('says one thing at a time of a spotlight that took long', async () => {
  jest.useFakeTimers();
  acceptIn(8, {});
  void buyBoost(navigator, itemWith(0), {}, () => {});
  await jest.advanceTimersByTimeAsync(10_000);
  expect(dialogs.open).toBe('Your purchase has arrived.');
  // The event must close the news of the arrival without adding an alert.
  EventBus.emit('SpotlightBegins');
  expect([dialogs.open, said()]).toEqual(['', []]);
  // The member may have opened something else meanwhile.
  expect(navigator.dismissLightBox).not.toHaveBeenCalled();
  jest.useRealTimers();
});

it('tells no cans that the service has not added', async () => {
  // The reply claims success but adds 0 cans, which has to count as a failure.
  accept.mockResolvedValue({ success: true, coin: 0, increasing_coin: 0 });
  await buyCans(navigator, itemWith(100), 'hello');
  expect(said()).toEqual(['Failed to top up']);
});
