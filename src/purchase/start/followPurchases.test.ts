import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { takeCallStep } from '@/core/session/callState';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import type { StorePurchase } from '@/platform/store/types';
import { buyCans } from '../state/buyCans';
import { IAPProductItem } from '../state/IAPProductItem';
import { followPurchases } from './followPurchases';

let mockTell: (purchase: StorePurchase) => void;
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));
jest.mock('@/platform/store', () => ({
  phoneStore: {
    owned: async () => [],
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
  mockTell(mockPack);
  await settled();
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
  const { productId: id } = mockPack;
  const sold = { id, price: 2, priceText: '$2', currency: 'USD', currencySymbol: '$' };
  const item = new IAPProductItem('coin', { id, count: 100 }, sold);
  for (const scenario of ['unlock_profile', 'hello'] as const) {
    accept.mockImplementation(async () => {
      await new Promise((resolve) => setTimeout(resolve, 8_000));
      return { success: true, coin: 100, increasing_coin: 100 };
    });
    void buyCans({} as Navigator, item, scenario);
    await jest.advanceTimersByTimeAsync(10_000);
  }
  expect([wishes, exchange.mock.calls.length]).toEqual([['unlock_profile'], 1]);
  expect(said()).toEqual([
    'Payment received',
    "You've purchased 100 cans successfully!",
    'Payment received',
    'Redemption Successful!',
  ]);
});
