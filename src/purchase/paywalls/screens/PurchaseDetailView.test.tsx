/*
 * Checks two rules of the product page: which payment button name goes with a purchase, and when
 * closing brings up the reward dialog. Real product items are built from made-up prices, while the
 * purchase, the dialog and the navigator are mocks whose calls are counted. The user and the
 * strings are set before each test, and the page is loaded after that.
 */
import { fireEvent, render, screen } from '@testing-library/react';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import type { PaywallSheetProps } from '../../screens';
import { IAPProductItem } from '../../state/IAPProductItem';

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * Fills both the count and the membership whatever the category is, so one helper serves plans and
 * packs. An example id is "membership.3".
 */
function sold(category: 'coin' | 'membership', amount: number, price: number, index: number) {
  const id = `${category}.${amount}`;
  const money = { priceText: `$${price}`, currency: 'USD', currencySymbol: '$' };
  const record = { id, count: amount, membership: { amount, unit: 'month' } };
  return new IAPProductItem(category, record, { id, price, ...money }, index, 10);
}
/**
 * The prices come to 10, 29 and 58 for 1, 3 and 6 months, so the longer plans cost less per month.
 */
const plans = [1, 3, 6].map((amount, index) =>
  sold('membership', amount, 10 * amount - index, index),
);
const packs = [100, 300].map((count, index) => sold('coin', count, count / 100, index));

const purchase = jest.fn(async () => {});
const showCansRewardDialog = jest.fn();
const navigator = { close: jest.fn() } as unknown as jest.Mocked<Navigator>;

beforeEach(async () => {
  await loadStrings('en');
  session.user = Object.assign(new User(), { cansProducts: [100, 300] });
  jest.clearAllMocks();
});

async function open(type: PaywallSheetProps['type'], items: readonly IAPProductItem[]) {
  // Imported here and not at the top, so that the page module first runs after the strings have
  // loaded.
  const { default: Page } = await import('./PurchaseDetailView');
  return render(
    <Page
      type={type}
      items={items}
      purchase={purchase}
      showCansRewardDialog={showCansRewardDialog}
      navigator={navigator}
    />,
  );
}
const press = (name: string | RegExp) => fireEvent.click(screen.getByRole('button', { name }));

// The plan of 3 months is the featured one, hence plans[1] in the first call. This purchase mock
// does not mark the paywalls as busy, so the second press is not ignored.
it('tells the featured plan from the others when it is bought', async () => {
  await open('premium_aurix', plans);
  press('Subscribe Now');
  press(/^6 months/);
  expect(purchase.mock.calls).toEqual([
    [plans[1], 'premium_aurix_immediate_subscription_tier_v1'],
    [plans[2], 'premium_aurix_more_tier_v1'],
  ]);
});

// The first page must be unmounted: the second then starts with no attempt remembered, and "Close"
// matches a single button.
it('speaks of free cans only to whoever has tried to buy some', async () => {
  const { unmount } = await open('cans', packs);
  press('Close');
  expect(showCansRewardDialog).not.toHaveBeenCalled();
  unmount();
  await open('cans', packs);
  press(/^300 cans/);
  press('Close');
  expect(showCansRewardDialog).toHaveBeenCalledTimes(1);
});
