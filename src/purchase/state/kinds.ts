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

/** What a paywall sells. */
export type PurchaseKind = PlanKind | 'cans';

/** Buys what was chosen in a paywall. Ends with the attempt, whatever came of it, and never fails. */
export type Purchase = (item: IAPProductItem, paymentButton?: string) => Promise<void>;
