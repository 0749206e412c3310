/*
 * Pins down how plan prices, savings and price texts are rounded, in the plain functions as well
 * as through items and drawn programs. Tests that read a discount load the strings first, because
 * its form depends on the language.
 */
import { loadStrings } from '@/i18n/Strings';
import type { ProductRecord } from '@/models/user/purchaseFields';
import { IAPProductItem } from './IAPProductItem';
import {
  percentSaved,
  pricePerUnit,
  stringPriceFormat,
  trimPrice,
  withoutFraction,
} from './prices';

/** A plan of several months, not the first of its list. */
function plan(months: number, price: number, basePrice: number, more: Partial<ProductRecord> = {}) {
  // Extra fields come last, so they can replace the id, which the product then shares.
  const record = { id: 'vip', membership: { amount: months, unit: 'month' }, ...more };
  const product = {
    id: record.id,
    price,
    priceText: `NT$${stringPriceFormat(price)}.00`,
    currency: 'TWD',
    currencySymbol: 'NT$',
  };
  return new IAPProductItem('membership', record, product, 1, basePrice);
}

it('tells what a month costs, and how much is saved', async () => {
  await loadStrings('en');
  const { PurchaseItemFormatter } = await import('./PurchaseItemFormatter');
  const item = plan(3, 1490, 590);
  expect([item.perMonth, withoutFraction(item.perMonth), item.total]).toEqual([
    496.66,
    '496',
    'NT$1,490',
  ]);
  // (590 − 496.66) / 590 is 15.8%: the item cuts it to 15%, while the drawn title rounds it to
  // 16%.
  expect(item.discount).toBe('15%');
  const [drawn] = PurchaseItemFormatter.regularSupportPrograms([item]);
  expect(drawn).toMatchObject({ price: '496.66', month: 3 });
  expect(drawn?.title).toMatch(/16%/);
  await loadStrings('zh');
  // The same item now tells the tenths left to pay: 10 × 496.66 / 590 is 8.4, cut to 8.
  expect(item.discount).toBe('8');
});

it.each([
  ['nothing when the first plan has no price', 0, 100, ''],
  ['nothing when it costs more than the first plan', 100, 101, ''],
  ['29% of 100', 100, 71, '29%'],
  ['57% of 1', 1, 0.43, '57%'],
])('promises a saving of %s', async (_, basePrice, price, discount) => {
  await loadStrings('en');
  expect(plan(1, price, basePrice).discount).toBe(discount);
  expect(percentSaved(basePrice, price)).toBe(discount ? Number.parseInt(discount, 10) : undefined);
});

it('compares a month of calls or matches with four weeks', async () => {
  await loadStrings('en');
  // 40 a month counts as 10 a week, half the base price of 20.
  expect(plan(1, 40, 20, { id: 'star' }).discount).toBe('50%');
});

it('compares by the week where plans are sold so', async () => {
  await loadStrings('en');
  const { RemoteConfigManager } = await import('@/core/RemoteConfigManager');
  const { PurchaseItemFormatter } = await import('./PurchaseItemFormatter');
  jest.spyOn(RemoteConfigManager.sharedInstance(), 'isAurixWeeklyPlanEnable').mockReturnValue(true);
  const [drawn] = PurchaseItemFormatter.regularSupportPrograms([plan(1, 199, 75)], 'premium');
  // 199 / 4 is 49.75, which saves 33.7% of 75, rounded to 34%.
  expect(drawn).toMatchObject({ price: '49.75', title: '34% off' });
});

// Only whole numbers go without decimals, so 12.004 keeps them.
it.each([
  [1234567.5, '1,234,567.50'],
  [12.004, '12.00'],
  [9.999, '10.00'],
  [1290, '1,290'],
  [0, '0'],
])('writes %d as %s', (price, text) => expect(stringPriceFormat(price)).toBe(text));

// 0.29 × 100 falls just below 29 in floating point, so a plain floor would give 0.28.
it.each([
  [9.999, 1, 9.99],
  [10, 3, 3.33],
  [0.29, 1, 0.29],
])('cuts %d for %d months to %d a month', (price, months, each) =>
  expect(pricePerUnit(price, months)).toBe(each),
);

// Only currencies listed as having no fractions lose their decimals.
it.each([
  ['TWD', 'NT$150.00', 'NT$150'],
  ['JPY', '¥1,490', '¥1,490'],
  ['USD', '$4.99', '$4.99'],
])("leaves a price in %s in the store's own words", (currency, text, trimmed) =>
  expect(trimPrice(currency, text)).toBe(trimmed),
);
