/*
 * Runs the whole store screen against a fake phone store and a fake service, and checks what the
 * member sees and what is bought. `open` signs a member in and renders the view, `press` clicks a
 * button and waits for the work behind it, and `mockAlerts` collects the alerts instead of showing
 * them. Tests set the store's and the service's answers before they press, and then read the
 * alerts and calls.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import type { ReceiptReply } from '@/api/routes/common';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { AlertButton } from '@/platform/alerts/types';
import { navigatorOf } from '@/platform/navigator/navigator';
import { phoneStore } from '@/platform/store';
import { StoreFailure, type StorePurchase } from '@/platform/store/types';
import { IAPManager } from '../../state/IAPManager';
import StoreView from './StoreView';

/**
 * The name must begin with `mock`: Jest moves `jest.mock` calls to the top and lets their
 * factories use outer variables only with that prefix.
 */
const mockAlerts: { words: string; buttons: readonly AlertButton[] }[] = [];
jest.mock('@/platform/alerts', () => ({
  // Title and message are joined by a bar, so an alert without a message ends in one.
  alert: (title: string, message = '', buttons: readonly AlertButton[] = []) =>
    mockAlerts.push({ words: `${title}|${message}`, buttons }),
}));
jest.mock('react-native-safe-area-context', () => ({ useSafeAreaInsets: () => ({ top: 0 }) }));
jest.mock('@/platform/store', () => ({
  phoneStore: { loadProducts: jest.fn(), buy: jest.fn(), owned: jest.fn(), finish: async () => {} },
}));

const sold = jest.mocked(phoneStore);
const client = ApiClient.sharedInstance();
const accept = jest.spyOn(client, 'purchaseAndroidProduct');
const restore = jest.spyOn(client, 'restoreAndroidProduct');
jest.spyOn(client, 'meShow').mockImplementation(async () => session.user ?? new User());
// Fails on purpose, so the tests also show that a purchase does not depend on this call.
jest.spyOn(client, 'reloadLikesCount').mockRejectedValue(new Error('offline'));

/**
 * One plan of a single month, which is what the main button of a row looks for.
 */
const plan = (kind: string) => ({
  membership: [
    { id: `${kind}.month`, type: 'auto_renew_subscription' as const, membership: { amount: 1 } },
  ],
});
const names = { match: 'match', star: 'star', vip: 'vip' };
const receipt = (productId: string): StorePurchase => ({
  id: productId,
  productId,
  type: 'auto_renew_subscription',
  isFinished: false,
  receipt: { data: `{"productId":"${productId}"}`, signature: 'signed' },
});

/**
 * `membership` is what the member holds at the start. With a `count` of 2, the first view is the
 * opened screen and the second a tab; both share one navigator.
 */
async function open(membership: object, count = 1) {
  session.user = Object.assign(new User(), {
    id: 5,
    tabs: ['match', 'star'],
    membership,
    iapType: { android: { taplytics: ['', 'main'], taplytics_bundle: [{}, names] } },
    iapProducts: {
      android: { main: {}, match: plan('match'), star: plan('star'), vip: plan('vip') },
    },
  });
  const navigator = navigatorOf(1, 1);
  const close = jest.spyOn(navigator, 'close').mockImplementation();
  // Loaded before rendering, so the rows have their prices from the start.
  await IAPManager.loadProducts();
  await act(async () => {
    for (let place = 0; place < count; place++)
      render(<StoreView navigator={navigator} isTab={place > 0} />);
  });
  return close;
}

/** `place` counts the rows: cans come first, then the memberships. */
const press = (name: string, place = 0) =>
  settled(() => void fireEvent.click(screen.getAllByRole('button', { name })[place] as Element));
/**
 * The timer fires after the promise callbacks already waiting, so answers from the fakes are
 * worked through and drawn before `act` ends.
 */
const settled = (happen: () => void) =>
  act(async () => {
    happen();
    await new Promise((resolve) => setTimeout(resolve));
  });

beforeAll(async () => {
  await loadStrings('en');
  // A first price of 0 is a free trial. The mock below gives it to all but the `vip` products, so
  // those rows say "Upgrade" and the others "Free Trial".
  const introductoryPrice = { price: 0, text: 'Free' };
  const money = { price: 9, priceText: '$9', currency: 'USD', currencySymbol: '$' };
  sold.loadProducts.mockImplementation(async (ids) =>
    ids.map((id) => ({ id, ...money, ...(!id.startsWith('vip') && { introductoryPrice }) })),
  );
});
beforeEach(() => {
  // Emptied in place, because the alert mock keeps writing to this same array.
  mockAlerts.length = 0;
  localStorage.clear();
  // `mockReset` also drops answers queued with `mockResolvedValueOnce`, so none reach the next
  // test.
  sold.buy.mockReset();
  sold.owned.mockReset().mockResolvedValue([]);
});

it('buys once, however often and wherever it stands, and is left with the new plan', async () => {
  const close = await open({}, 2);
  let pay = (_: StorePurchase) => {};
  // The payment stays open until `pay` is called, so the second and third press come while the
  // first is still running.
  sold.buy.mockReturnValue(
    new Promise((resolve) => {
      pay = resolve;
    }),
  );
  accept.mockResolvedValue({ success: true, membership: { is_match_premium: true } });
  await press('Free Trial');
  await press('Free Trial');
  await press('Upgrade');
  await settled(() => pay(receipt('match.month')));

  // Three presses on two different plans led to one order, the first.
  expect(sold.buy.mock.calls.map(([order]) => order.productId)).toEqual(['match.month']);
  expect(accept).toHaveBeenCalledTimes(1);
  // One button in each of the two views: both redraw from the same member.
  expect(await screen.findAllByRole('button', { name: 'Purchased' })).toHaveLength(2);
  expect(close).not.toHaveBeenCalled();
  // The screen closes only once the member has pressed the button of the success alert.
  act(() => mockAlerts[0]?.buttons[0]?.onPress?.());
  expect(mockAlerts[0]?.words).toBe('Upgraded successfully!|');
  expect(close).toHaveBeenCalled();
});

it.each([
  ['star', { is_star_premium: true }],
  ['match', { is_match_premium: true }],
])('sells the large plan to whoever has the %s plan, not the other half', async (_, membership) => {
  await open(membership);
  // Whoever has one half is left with one trial button, that of the other half. Pressing it brings
  // the hint and no payment.
  await press('Free Trial');
  expect(mockAlerts.map(({ words }) => words.split('|')[0])).toEqual(['Save More']);
  expect(sold.buy).not.toHaveBeenCalled();
});

it('tells of a plan that a restore brings, also when it is one that had ended', async () => {
  // A product without any premium flag: the plan was held once but is not active.
  await open({ product_id: 'match.month' });
  sold.buy.mockResolvedValue(receipt('match.month'));
  accept.mockResolvedValue({ success: false });
  // The first look at the owned purchases finds nothing, and later ones find the receipt. As the
  // service turns down the upload, the plan can only come from the restore.
  sold.owned.mockResolvedValueOnce([]).mockResolvedValue([receipt('match.month')]);
  const membership = { product_id: 'match.month', is_match_premium: true };
  restore.mockResolvedValue({ success: true, membership });
  await press('Free Trial');
  expect(mockAlerts.map(({ words }) => words)).toEqual(['Upgraded successfully!|']);
});

it('stays as it is after a cancelled payment', async () => {
  const close = await open({});
  sold.buy.mockRejectedValue(new StoreFailure('cancelled'));
  await press('Upgrade');
  expect(mockAlerts).toEqual([]);
  expect(close).not.toHaveBeenCalled();
  // The veil must go too, or the store would stay blocked after a cancel.
  expect(screen.queryByRole('progressbar')).toBeNull();
});

it.each<[string, Partial<ReceiptReply>, string]>([
  ['nothing', { membership: {} }, 'No purchases needed to be restored.'],
  [
    'cans and a plan',
    { coin: 320, increasing_coin: 120, membership: { is_premium: true } },
    "You've purchased 120 cans successfully!\nUpgraded successfully!",
  ],
])('tells what was restored: %s', async (_, reply, words) => {
  await open({});
  // Already finished in the phone's store, and still sent to be restored.
  sold.owned.mockResolvedValue([{ ...receipt('vip.month'), isFinished: true }]);
  restore.mockResolvedValue({ success: true, ...reply });
  await press('Restore Purchases');
  expect(mockAlerts.map((one) => one.words)).toEqual([`${words}|`]);
});
