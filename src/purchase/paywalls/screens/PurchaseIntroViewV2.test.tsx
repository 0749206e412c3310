/*
 * Drives the sheet through its cards and buttons and checks what reaches the two purchase mocks.
 * Both mocks hold the paywalls busy until the test ends the payment itself, so presses made in
 * between can be shown to do nothing. Ending a payment alone stands for a cancelled one; closing
 * the paywalls afterwards stands for a successful one.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { PaywallSheetProps } from '../../screens';
import { IAPProductItem } from '../../state/IAPProductItem';
import { closePaywalls, whileBusy } from '../../state/openPaywalls';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * The prices are 10, 30 and 100 for 100, 300 and 1000 cans. The pack of 300 is highlighted, which
 * is why it is chosen at the start.
 */
const packs = [100, 300, 1000].map((count) => {
  const product = {
    id: `cans.${count}`,
    price: count / 10,
    currency: 'TWD',
    currencySymbol: 'NT$',
  };
  const record = { id: product.id, count, highlight: count === 300 };
  return new IAPProductItem('coin', record, { ...product, priceText: `NT$${count / 10}.00` });
});

/** Ends the payment in the store's window. */
let pay = () => {};
/**
 * The promise stays open until pay is called, and whileBusy lasts as long. A new attempt replaces
 * pay, so it ends the latest payment.
 */
const attempt = () =>
  whileBusy(
    () =>
      new Promise<void>((resolve) => {
        pay = resolve;
      }),
  );
const purchase = jest.fn(attempt);
const purchaseHello = jest.fn(attempt);
const showCansRewardDialog = jest.fn();
const navigator = { close: jest.fn() } as unknown as jest.Mocked<Navigator>;

beforeEach(async () => {
  await loadStrings('en');
  // The balance of 320 covers the 100 cans that 10 waves cost, so that offer can be paid without
  // the store.
  session.user = Object.assign(new User(), {
    coin: 320,
    cansProducts: [100, 300, 1000],
    helloIntroConfig: { buy_cta: 'Get waves', hello_products: [{ cans: 100, amount: 10 }] },
  });
  // Clears the recorded calls but keeps the implementations, so both purchase mocks still run
  // attempt.
  jest.clearAllMocks();
});

async function open(props: Partial<PaywallSheetProps> = {}) {
  const { default: Sheet } = await import('./PurchaseIntroViewV2');
  // The props of a test come last and win over the mocks.
  const handed = { purchase, purchaseHello, showCansRewardDialog, ...props };
  return render(<Sheet type="cans" items={packs} {...handed} navigator={navigator} />);
}

const pack = (name: RegExp) => screen.getByRole('radio', { name });
const press = (element: HTMLElement) => fireEvent.click(element);
/**
 * getByRole throws unless it finds exactly one match, so this also proves that a single card is
 * checked.
 */
const chosen = () => screen.getByRole('radio', { checked: true }).getAttribute('aria-label');
/**
 * The async act lets the resolved promise and the renders it causes finish before the next check.
 */
const endAttempt = () => act(async () => pay());

it('chooses by a press and buys by the next, once, and leaves with a word to whoever tried', async () => {
  await open();
  expect(chosen()).toMatch(/^300 Cans NT\$30/);
  press(pack(/^1,000/));
  expect(chosen()).toMatch(/^1,000/);
  expect(purchase).not.toHaveBeenCalled();

  // The first of these presses buys, because the card is already chosen. The next one and the
  // button come while the payment is open and are ignored, which leaves one call.
  press(pack(/^1,000/));
  press(pack(/^1,000/));
  press(screen.getByRole('button', { name: 'Continue' }));
  expect(purchase.mock.calls).toEqual([[packs[2], 'popular_tier_v1']]);

  // Cancelling leaves the sheet as it was.
  await endAttempt();
  expect(chosen()).toMatch(/^1,000/);
  press(screen.getByRole('button', { name: 'Close' }));
  expect(showCansRewardDialog).toHaveBeenCalledTimes(1);
  expect(navigator.close).toHaveBeenCalledTimes(1);
});

it('pays for waves with cans that the member has, and only by the button', async () => {
  await open({ scenario: 'hello' });
  // The card shows the price in cans or in money.
  expect(pack(/^10 Hi/).getAttribute('aria-label')).toMatch(/ 100$/);
  // Two presses on the same card would buy a pack sold for money; here they just choose it.
  press(pack(/^10 Hi/));
  press(pack(/^10 Hi/));
  expect(purchaseHello).not.toHaveBeenCalled();
  press(screen.getByRole('button', { name: 'Get waves' }));
  press(screen.getByRole('button', { name: 'Get waves' }));
  // The argument is the price of 100 cans, not the 10 waves, and the second press on the button
  // was ignored as busy.
  expect(purchaseHello.mock.calls).toEqual([[100]]);
  await endAttempt();

  press(pack(/^1,000 Cans NT\$100/));
  press(screen.getByRole('button', { name: 'Get waves' }));
  // Even in this scenario a pack goes to the store purchase, under the button's payment name and
  // not the card's.
  expect(purchase.mock.calls).toEqual([[packs[2], 'continue_tier_v1']]);
  await endAttempt();
});

it('closes after a purchase without asking anything, and keeps other offers away until then', async () => {
  const { unmount } = await open();
  expect(session.isShowPurchaseIntro).toBe(true);
  press(screen.getByRole('button', { name: 'Continue' }));
  await endAttempt();
  // Reaches the sheet's registered close, which goes straight to the navigator. The reward dialog
  // stays away although an attempt was made.
  closePaywalls();
  expect(navigator.close).toHaveBeenCalledTimes(1);
  expect(showCansRewardDialog).not.toHaveBeenCalled();
  unmount();
  expect(session.isShowPurchaseIntro).toBe(false);
});

it('sells nothing when there is nothing to choose from', async () => {
  await open({ items: [] });
  expect(screen.getByText(/Failed to load payment details/)).toBeTruthy();
  // queryByRole gives null where getByRole would throw, so absence can be checked.
  expect(screen.queryByRole('button', { name: 'Continue' })).toBeNull();
});
