/*
 * Prices are counted in whole hundredths here. As fractions they would show 28% where 29% are saved.
 */

/** What is lost when a fraction like 0.57 is multiplied. */
const LOST = 1e-9;

const hundredths = (price: number) => Math.floor(Math.round(price * 1000) / 10);

/** The price of one week or month of a plan, cut to two digits. */
export const pricePerUnit = (price: number, amount: number) =>
  Math.floor(Math.round((hundredths(price) * 10) / amount) / 10) / 100;

/** The price of one of several pieces, in whole units and tenths. */
export const pricePerPiece = (price: number, pieces: number) =>
  Math.floor((Math.floor(price) * 10) / pieces) / 10;

/** How much less is paid than the reference, in percent with all its digits; nothing when it is not less. */
function saving(reference: number, price: number): number | undefined {
  if (!(reference > price)) return undefined;
  return ((reference - price) * 100) / reference;
}

/** The whole percent that are certainly saved. */
export function fullPercentSaved(reference: number, price: number): number | undefined {
  const percent = saving(reference, price);
  return percent === undefined ? undefined : Math.floor(percent + LOST);
}

/** How many tenths of the reference are left to pay, as Chinese shops write it. */
export const tenthsLeft = (reference: number, price: number) =>
  Math.floor((10 * price) / reference + LOST);

export function percentSaved(reference: number, price: number): number | undefined {
  const percent = saving(reference, price);
  return percent === undefined ? undefined : Math.round(percent + LOST);
}

/** 1,234.50: always two digits behind the point, or none. */
export function stringPriceFormat(value: number | string): string {
  const price = Number(value);
  const cents = Math.round(Math.floor(price * 1000 + LOST) / 10);
  const whole = String(Number.isInteger(price) ? price : Math.floor(cents / 100));
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',');
  return Number.isInteger(price) ? grouped : `${grouped}.${String(cents % 100).padStart(2, '0')}`;
}

/** Currencies in which nobody pays with fractions. */
const wholeCurrencies = /TWD|HKD|JPY|KRW/i;

export const withoutFraction = (text: string | number) => String(text).split('.')[0] ?? '';

/** The store's own text, without the fraction that some stores write for currencies that have none. */
export const trimPrice = (currency: string, text: string) =>
  wholeCurrencies.test(currency) ? withoutFraction(text) : text;

/** Whether a paywall cuts the prices that it has worked out. */
export const shouldTrimPrice = (currency: string) =>
  wholeCurrencies.test(currency) || /NT/i.test(currency);
