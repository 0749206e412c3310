import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { takeCallStep } from '@/core/session/callState';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import type { StorePurchase } from '@/platform/store/types';
import { followPurchases } from './followPurchases';

let mockTell: (purchase: StorePurchase) => void;
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));
jest.mock('@/platform/store', () => ({
  phoneStore: {
    owned: async () => [],
    finish: async () => {},
    onPurchase: (listener: typeof mockTell) => {
      mockTell = listener;
      return { remove() {} };
    },
  },
}));

const accept = jest.spyOn(ApiClient.sharedInstance(), 'purchaseAndroidProduct');
const said = () => jest.mocked(alert).mock.calls.map(([title]) => title);
const settled = () => new Promise((resolve) => setTimeout(resolve));

const plan: StorePurchase = {
  id: '1',
  productId: 'vip.month',
  type: 'auto_renew_subscription',
  isFinished: false,
  receipt: { data: 'receipt' },
};
const pack: StorePurchase = { ...plan, id: '2', productId: 'cans.100', type: 'consumable' };
const membership = { product_id: 'vip.month', is_premium: true };

let screen: MainScreen;
beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.mocked(alert).mockClear();
  screen = new MainScreen({} as Navigator);
  session.user = Object.assign(new User(), { id: 5, coin: 0 });
  followPurchases(screen);
});
afterEach(() => screen.close());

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
  mockTell(pack);
  await settled();
  expect([session.user?.coin, said()]).toEqual([100, []]);
  takeCallStep('endCall');
  expect(said()).toEqual(["You've purchased 100 cans successfully!"]);
});
