/* Prices are whole hundredths here: fractions would show 28% in place of 29%. */

/** Makes up for rounding errors of fractions like 0.57. */
const LOST = 1e-9;

const hundredths = (price: number) => Math.floor(Math.round(price * 1000) / 10);

/** The price of one week or month of a plan, rounded down. */
export const pricePerUnit = (price: number, amount: number) =>
  Math.floor(Math.round((hundredths(price) * 10) / amount) / 10) / 100;

/** The price per piece, rounded down to tenths. */
export const pricePerPiece = (price: number, pieces: number) =>
  Math.floor((Math.floor(price) * 10) / pieces) / 10;

/** The exact saving in percent; undefined when there is none. */
function saving(reference: number, price: number): number | undefined {
  if (!(reference > price)) return undefined;
  return ((reference - price) * 100) / reference;
}

/** The saving in percent, rounded down. */
export function fullPercentSaved(reference: number, price: number): number | undefined {
  const percent = saving(reference, price);
  return percent === undefined ? undefined : Math.floor(percent + LOST);
}

/** The tenths of the reference that are left to pay, as in Chinese shops. */
export const tenthsLeft = (reference: number, price: number) =>
  Math.floor((10 * price) / reference + LOST);

export function percentSaved(reference: number, price: number): number | undefined {
  const percent = saving(reference, price);
  return percent === undefined ? undefined : Math.round(percent + LOST);
}

/** 1,234.50: always with two decimals, or none. */
export function stringPriceFormat(value: number | string): string {
  const price = Number(value);
  const cents = Math.round(Math.floor(price * 1000 + LOST) / 10);
  const whole = String(Number.isInteger(price) ? price : Math.floor(cents / 100));
  const grouped = whole.replace(/\B(?=(\d{3})+$)/g, ',');
  return Number.isInteger(price) ? grouped : `${grouped}.${String(cents % 100).padStart(2, '0')}`;
}

/** Currencies without fractions. */
const wholeCurrencies = /TWD|HKD|JPY|KRW/i;

export const withoutFraction = (text: string | number) => String(text).split('.')[0] ?? '';

/** The store's price text; some stores add decimals to currencies without fractions. */
export const trimPrice = (currency: string, text: string) =>
  wholeCurrencies.test(currency) ? withoutFraction(text) : text;

/** Whether a paywall drops the decimals of computed prices. */
export const shouldTrimPrice = (currency: string) =>
  wholeCurrencies.test(currency) || /NT/i.test(currency);
