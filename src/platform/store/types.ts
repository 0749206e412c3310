import type { Subscription } from '../navigator/types';
import { SpokenError } from '../SpokenError';

/** Packs, which can be bought again, or plans, which run until the store account ends them. */
export type ProductType = 'consumable' | 'auto_renew_subscription';

/** A product as the phone's store sells it in the account's country. */
export interface StoreProduct {
  readonly id: string;
  readonly price: number;
  /** The price as the store writes it. */
  readonly priceText: string;
  /** Such as "USD". */
  readonly currency: string;
  readonly currencySymbol: string;
  /** This account's price for the first period, if it is lower. 0 for free days. */
  readonly introductoryPrice?: { readonly price: number; readonly text: string };
}

/** The proof of a purchase. On an iPhone a single text covers all purchases in the app, without a signature. */
export interface Receipt {
  readonly data: string;
  readonly signature?: string;
  /** iPhone: the receipt does not contain the purchase, which may be newer. */
  readonly isOld?: boolean;
}

/** A purchase of the store account. */
export interface StorePurchase {
  /** The store's number for it. */
  readonly id: string;
  readonly productId: string;
  readonly type: ProductType;
  /** The member for whom it was bought, if the store still knows. */
  readonly buyer?: string;
  /** The store has been told of the delivery. */
  readonly isFinished: boolean;
  /** iPhone: a renewal of a plan. */
  readonly isRenewal?: boolean;
  readonly receipt: Receipt;
}

export interface Order {
  readonly productId: string;
  readonly type: ProductType;
  readonly buyer: string;
  /** Android: the plans that the new one replaces. */
  readonly replaces?: readonly string[];
}

/**
 * The reason why nothing was sold. Pending: the payment needs approval, which `onPurchase` reports. Later: the plan
 * begins when the current one ends. Owned: the account has it already, or an earlier purchase was never delivered.
 */
export class StoreFailure extends SpokenError {
  constructor(
    readonly reason: 'cancelled' | 'pending' | 'later' | 'owned' | 'failed',
    message = '',
  ) {
    super(message);
  }
}

/** The store of the phone owner's account. Purchases stay owned until they are finished. */
export interface PhoneStore {
  /** Omits products that the store lacks. */
  loadProducts(ids: readonly string[], type: ProductType): Promise<readonly StoreProduct[]>;
  /**
   * Resolves with the purchase or rejects with a `StoreFailure`; with another error if the store can't be reached.
   * Payment problems are explained by the store itself.
   */
  buy(order: Order): Promise<StorePurchase>;
  /** The running plans, and the unfinished packs. */
  owned(): Promise<readonly StorePurchase[]>;
  /** iPhone: the receipt for all purchases, including those no longer owned. */
  receipt(): Promise<string | undefined>;
  /** Reports the delivery of the newest purchase of the product. Then a pack can be bought again. */
  finish(productId: string): Promise<void>;
  /** Purchases after the end of their order: approved ones, and renewals. */
  onPurchase(listener: (purchase: StorePurchase) => void): Subscription;
  /** Opens the store's page for changing and ending plans. */
  manageSubscriptions(): void;
}
