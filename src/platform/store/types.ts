import type { Subscription } from '../navigator/types';
import { SpokenError } from '../SpokenError';

/** What is used up and can be bought again, or what runs until the store account ends it. */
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
  /** What this account pays for the first period, where that is less. Nothing for free days. */
  readonly introductoryPrice?: { readonly price: number; readonly text: string };
}

/** What proves a purchase. On an iPhone one text stands for all that was bought in the app, and has no signature. */
export interface Receipt {
  readonly data: string;
  readonly signature?: string;
  /** iPhone: the purchase could not be found in it, which may have been made later. */
  readonly isOld?: boolean;
}

/** What the store account has bought. */
export interface StorePurchase {
  readonly productId: string;
  readonly type: ProductType;
  /** The member it was bought for, where the store still knows it. */
  readonly buyer?: string;
  /** It was delivered, and the store has been told so. */
  readonly isFinished: boolean;
  /** iPhone: the account goes on with a plan. */
  readonly isRenewal?: boolean;
  readonly receipt: Receipt;
}

export interface Order {
  readonly productId: string;
  readonly type: ProductType;
  readonly buyer: string;
  /** Android: the plans that the new one takes the place of. */
  readonly replaces?: readonly string[];
}

/**
 * Why the store sold nothing. Pending: the payment waits for somebody's consent, and `onPurchase` tells when it came.
 * Later: the plan begins when the one that runs has ended. Owned: the account has it already, or what it bought before
 * was never delivered.
 */
export class StoreFailure extends SpokenError {
  constructor(
    readonly reason: 'cancelled' | 'pending' | 'later' | 'owned' | 'failed',
    message = '',
  ) {
    super(message);
  }
}

/** The store in which the phone's owner has an account. What it has sold stays owned until it is finished. */
export interface PhoneStore {
  /** Products that the store doesn't sell are left out. */
  loadProducts(ids: readonly string[], type: ProductType): Promise<readonly StoreProduct[]>;
  /**
   * Ends with the purchase or a `StoreFailure`; with another error when the store was not reached. The store's own
   * window says what went wrong with a payment.
   */
  buy(order: Order): Promise<StorePurchase>;
  /** The plans that run, and the consumables that nobody has finished. */
  owned(): Promise<readonly StorePurchase[]>;
  /** iPhone: the receipt for everything, also for what is no longer owned. */
  receipt(): Promise<string | undefined>;
  /** The newest purchase of the product was delivered. A consumable can be bought again then. */
  finish(productId: string): Promise<void>;
  /** Purchases that come later than their order: what had to be allowed first, and renewals. */
  onPurchase(listener: (purchase: StorePurchase) => void): Subscription;
  /** Where the account's owner changes and ends plans. */
  manageSubscriptions(): void;
}
