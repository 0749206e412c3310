/*
 * Turns a formatted row into the short texts on an offer card. offerWords branches on the kind of
 * product: cans, or hellos bought for cans or money, then lite plans, then all other plans.
 * isPaidWithCans decides whether a hello pack shows a price in cans or in the store's currency,
 * and unitPrice writes the price of one unit.
 */
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { mayHaveBought } from '../../state/buyHellos';
import type { PlanDisplayItem } from '../../state/PurchaseItemFormatter';
import {
  pricePerPiece,
  shouldTrimPrice,
  stringPriceFormat,
  withoutFraction,
} from '../../state/prices';
import type { Offered } from './introduction';

/** The texts on the card of a plan or pack. */
export interface OfferWords {
  /** Its advantage. */
  flag?: string;
  /** "3" of "3 months". */
  amount: string;
  unit: string;
  saving?: string;
  price?: string;
  /** The price in cans, when the member pays with their own. */
  cans?: number;
  /** The price of one month or piece. */
  note?: string;
}

/** "NT$496/mo" */
export function unitPrice({ item, price = '', unit }: PlanDisplayItem): string {
  // For currencies shown without decimals the fraction is dropped before formatting: 14,900 for 3
  // months gives NT$4,966/mo.
  const value = shouldTrimPrice(item.getCurrency()) ? withoutFraction(price) : price;
  return `${item.currencySymbol}${stringPriceFormat(value)}/${unit}`;
}

/**
 * Splits at the first space: '3 months' gives amount '3' and unit 'months'. A missing text gives
 * two empty strings.
 */
const length = (text = '') => {
  const [amount = '', ...unit] = text.split(' ');
  return { amount, unit: unit.join(' ') };
};

/**
 * Finds the pack by its exact price in cans; without a match the result is undefined.
 */
const hellosFor = (cans: number, user?: User) =>
  user?.helloIntroConfig?.hello_products?.find((product) => product.cans === cans)?.amount;

/** Whether the pack is paid with the member's cans, not in the store. */
export const isPaidWithCans = (
  { item }: PlanDisplayItem,
  { type, scenario }: Offered,
  user?: User,
): boolean =>
  type === 'cans' &&
  scenario === 'hello' &&
  ((user?.coin ?? 0) >= item.count || mayHaveBought(item.count));

export function offerWords(row: PlanDisplayItem, offered: Offered, user?: User): OfferWords {
  const { item } = row;
  const { type, scenario } = offered;
  const { hot_hint } = (type === 'cans' ? user?.cansIntroV2Config : user?.vipIntroV2Config) ?? {};
  // An empty hot_hint also falls back to the general word.
  const flag = item.highlight ? hot_hint || Strings.purchaseItem_popular : undefined;
  const price = item.total;

  if (type === 'cans') {
    // Outside the hello scenario, or if no hello pack costs this many cans, the row is described
    // as plain cans.
    const hellos = scenario === 'hello' && hellosFor(item.count, user);
    if (!hellos) return { flag, amount: stringPriceFormat(item.count), unit: Strings.cans, price };
    const words = { amount: String(hellos), unit: Strings.purchaseHelloItem_unit };
    if (isPaidWithCans(row, offered, user)) return { ...words, cans: item.count };
    const each = `${item.currencySymbol}${pricePerPiece(item.getPrice(), hellos)}`;
    return { ...words, price, note: Strings.formatString(Strings.purchaseHelloItem_each, each) };
  }
  if (type === 'lite_premium') {
    // Here the length is read from the title, not from desc as for the other plans. Without a
    // title the unit is just 'VIP', which is why it is trimmed.
    const { amount, unit } = length(row.title);
    const note = item.highlight ? Strings.purchaseItem_goodDeal : undefined;
    return { flag, amount, unit: `${unit} VIP`.trim(), price, note };
  }
  return {
    ...length(row.desc),
    flag: row.highlightHint ?? flag,
    saving: row.title,
    price,
    note: unitPrice(row),
  };
}
