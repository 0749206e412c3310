import type { IAPProductItem } from './IAPProductItem';

/** A membership, or a way to sell it. */
export type PlanKind =
  | 'premium'
  | 'premium_aurix'
  | 'star_premium'
  | 'match_premium'
  | 'plus_premium'
  | 'intro_premium'
  | 'lite_premium';

/** The products of a paywall. */
export type PurchaseKind = PlanKind | 'cans';

/** Buys a product from a paywall. Resolves after success and failure alike. */
export type Purchase = (item: IAPProductItem, paymentButton?: string) => Promise<void>;
