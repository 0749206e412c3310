/*
 * Checks what a member is told after a restore, whether asked for or done on a return to the app.
 * The alert and the store are mocked, so the tests compare the titles of the alerts. The first
 * table runs as Android and varies what the store answers; the second group turns the same
 * platform mock into an iPhone and varies the service's answer. Nothing turns it back, so the
 * Android tests must stay above that group.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { setIAPHighlight } from '@/core/session/marks';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { Unreached } from '@/platform/SpokenError';
import { phoneStore } from '@/platform/store';
import { whileBusy } from './openPaywalls';
import { deliverAfterReturn, restorePurchases } from './restore';

jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));
jest.mock('@/platform/store', () => ({
  phoneStore: { owned: jest.fn(async () => []), receipt: async () => 'everything' },
}));
jest.mock('@/platform/os', () => ({ isIOS: false, os: 'android' }));

const said = () => jest.mocked(alert).mock.calls.map(([title]) => title);
beforeAll(() => loadStrings('en'));
beforeEach(() => void jest.mocked(alert).mockClear());

it.each([
  ['there is nothing to restore', async () => [], 'No purchase needed to be restored'],
  [
    'the store is not reached',
    () => Promise.reject(new Unreached()),
    'Failed to connect to server',
  ],
  ['the service refuses', () => Promise.reject(new ServerError({ message: 'Busy' })), 'Busy'],
])('says in plain words that %s', async (_, owned, text) => {
  jest.mocked(phoneStore.owned).mockImplementation(owned);
  await restorePurchases();
  expect(said()).toEqual([text]);
});

describe('after a return to an iPhone, where a purchase may have ended outside of the app', () => {
  const check = jest.spyOn(ApiClient.sharedInstance(), 'purchaseIosProduct');
  const navigator = {} as Navigator;
  beforeEach(() => {
    // The tested code reads isIOS from this module object whenever it runs, so changing the mock
    // works without a new import.
    Object.assign(jest.requireMock('@/platform/os'), { isIOS: true, os: 'ios' });
    // The second answer below names this same plan, so it counts as no news and help is offered.
    const membership = { product_id: 'vip.month', is_premium: true };
    session.user = Object.assign(new User(), { id: 5, coin: 0, membership });
    // Without this mark deliverAfterReturn would only call keepDelivering, and no row below would
    // get its alert.
    setIAPHighlight(true);
  });

  it.each([
    [
      'what it has brought',
      async () => ({ success: true, coin: 100, increasing_coin: 100 }),
      ["You've purchased 100 cans successfully!"],
    ],
    [
      'how to get help when there is only the old plan',
      async () => ({ success: true, membership: { product_id: 'vip.month', is_premium: true } }),
      ['Facing Purchasing Issues?'],
    ],
    ['nothing when the service can not be asked', () => Promise.reject(new Unreached()), []],
  ])('tells %s', async (_, answer, words) => {
    check.mockImplementation(answer);
    await deliverAfterReturn(navigator);
    expect(said()).toEqual(words);
  });

  it('leaves a purchase in peace that still runs', async () => {
    // Calls from the rows above are still recorded, as beforeEach clears only the alerts.
    check.mockClear();
    await whileBusy(() => deliverAfterReturn(navigator));
    expect([check.mock.calls, said()]).toEqual([[], []]);
  });
});
