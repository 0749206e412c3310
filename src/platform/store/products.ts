import {
  type fetchProducts,
  isEligibleForIntroOfferIOS,
  type ProductSubscription,
  type ProductSubscriptionIOS,
  type SubscriptionOffer,
} from 'expo-iap';
import { isIOS } from '../os';
import type { StoreProduct } from './types';

type Sold = NonNullable<Awaited<ReturnType<typeof fetchProducts>>>[number];
type Price = NonNullable<StoreProduct['introductoryPrice']>;

/** Arabic and Persian prices have their own digits and separators. */
const DIGITS = /[\d٠-٩۰-۹.,٫٬'\s]+/g;
const MICROS = 1_000_000;

/** An iPhone's store lists the first price even for accounts that have used it, and would charge the full one. */
async function firstOffersOnIPhone(product: ProductSubscription): Promise<SubscriptionOffer[]> {
  const offers = product.subscriptionOffers?.filter(({ type }) => type === 'introductory') ?? [];
  const { subscriptionGroupIdIOS: group } = product as ProductSubscriptionIOS;
  if (offers.length === 0 || !group) return [];
  return (await isEligibleForIntroOfferIOS(group).catch(() => false)) ? offers : [];
}

/** The first price and the regular one. */
function pricesOf(offer: SubscriptionOffer, full: Price): { first: Price; full: Price } {
  const first = { price: offer.price, text: offer.displayPrice };
  const phases = offer.pricingPhasesAndroid?.pricingPhaseList.map(
    ({ priceAmountMicros, formattedPrice }) => ({
      price: Number(priceAmountMicros) / MICROS,
      text: formattedPrice,
    }),
  );
  return { first: phases?.[0] ?? first, full: phases?.at(-1) ?? full };
}

/** Android needs the token of an offer to buy a plan. */
export const offerTokens = new Map<string, string>();

/**
 * Android lists the plain plan among the account's offers, and gives the product the first price of one of them. Only
 * the prices tell them apart.
 */
export async function toProduct(sold: Sold): Promise<StoreProduct> {
  const { id, currency } = sold;
  const named = { price: sold.price ?? 0, text: sold.displayPrice };
  const plan = sold as ProductSubscription;
  const offers = isIOS ? await firstOffersOnIPhone(plan) : (plan.subscriptionOffers ?? []);
  const [best] = offers
    .map((offer) => ({ ...pricesOf(offer, named), token: offer.offerTokenAndroid }))
    .sort((one, other) => one.first.price - other.first.price);
  const { first, full, token } = best ?? { first: named, full: named };
  if (token) offerTokens.set(id, token);
  return {
    id,
    price: full.price,
    priceText: full.text,
    currency,
    currencySymbol: full.text.replace(DIGITS, ''),
    introductoryPrice: first.price < full.price ? first : undefined,
  };
}
