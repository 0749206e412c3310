import {
  deepLinkToSubscriptions,
  ErrorCode,
  type ExpoPurchaseError,
  fetchProducts,
  finishTransaction,
  getAllTransactionsIOS,
  getAvailablePurchases,
  initConnection,
  type Purchase,
  purchaseErrorListener,
  purchaseUpdatedListener,
  requestPurchase,
} from 'expo-iap';
import { requestReview } from 'expo-store-review';
import { appId } from '../device';
import { isIOS } from '../os';
import { Unreached } from '../SpokenError';
import { buyerIn, tokenOf } from './accountToken';
import { freshReceiptWith, receiptWith, wholeReceipt } from './appReceipt';
import { offerTokens, toProduct } from './products';
import {
  type Order,
  type PhoneStore,
  type ProductType,
  type Receipt,
  StoreFailure,
  type StorePurchase,
} from './types';

/** Requests the store's rating dialog; the store decides whether to show it. */
export const requestStoreReview = (): void => void requestReview().catch(() => {});

let connection: Promise<unknown> | undefined;

/** Connects again after a failed attempt. */
function connected() {
  connection ??= initConnection().catch((error) => {
    connection = undefined;
    throw error;
  });
  return connection;
}

/** Android's store disconnects now and then, which shows only when a request fails. */
async function ask<Answer>(question: () => Promise<Answer>): Promise<Answer> {
  await connected();
  try {
    return await question();
  } catch (error) {
    if (isIOS) throw error;
    connection = undefined;
    await connected();
    return question();
  }
}

const types = { consumable: 'in-app', auto_renew_subscription: 'subs' } as const;

type ApplePurchase = Extract<Purchase, { appAccountToken?: unknown }>;
type GooglePurchase = Extract<Purchase, { dataAndroid?: unknown }>;

/** Includes a cancelled plan that still runs: Android reports its renewal all the same. */
const isPlan = (purchase: Purchase) =>
  purchase.isAutoRenewing ||
  Boolean((purchase as ApplePurchase).expirationDateIOS) ||
  Boolean((purchase as GooglePurchase).dataAndroid?.includes('"autoRenewing"'));

/** Android and iPhones fill different fields. */
async function toPurchase(
  purchase: Purchase,
  receiptOf: (purchase: Purchase) => Promise<Receipt>,
): Promise<StorePurchase> {
  const { id, productId } = purchase;
  const hasPlan = isPlan(purchase);
  const type = hasPlan ? 'auto_renew_subscription' : 'consumable';
  if (isIOS) {
    const { appAccountToken, originalTransactionIdentifierIOS: first } = purchase as ApplePurchase;
    return {
      id,
      productId,
      type,
      buyer: buyerIn(appAccountToken),
      isFinished: hasPlan,
      isRenewal: hasPlan && Boolean(first) && first !== id,
      receipt: await receiptOf(purchase),
    };
  }
  const { obfuscatedAccountIdAndroid, isAcknowledgedAndroid, dataAndroid, signatureAndroid } =
    purchase as GooglePurchase;
  return {
    id,
    productId,
    type,
    buyer: obfuscatedAccountIdAndroid ?? undefined,
    // The service may have acknowledged a pack, but it can't be bought again until it is consumed.
    isFinished: hasPlan && Boolean(isAcknowledgedAndroid),
    receipt: { data: dataAndroid ?? '', signature: signatureAndroid ?? '' },
  };
}

const reasons: { readonly [code: string]: StoreFailure['reason'] } = {
  [ErrorCode.UserCancelled]: 'cancelled',
  [ErrorCode.Pending]: 'pending',
  [ErrorCode.DeferredPayment]: 'pending',
  [ErrorCode.AlreadyOwned]: 'owned',
  [ErrorCode.DuplicatePurchase]: 'owned',
};

/** Errors before the store has shown anything to the member. */
const unreached: readonly (string | undefined)[] = [
  ErrorCode.NetworkError,
  ErrorCode.RemoteError,
  ErrorCode.NotPrepared,
  ErrorCode.ConnectionClosed,
  ErrorCode.ServiceDisconnected,
  ErrorCode.ServiceError,
  ErrorCode.ServiceTimeout,
  ErrorCode.BillingUnavailable,
];

const toFailure = ({ code, message }: ExpoPurchaseError) =>
  unreached.includes(code)
    ? new Unreached(message)
    : new StoreFailure(reasons[code ?? ''] ?? 'failed', message);

/** The running plans, and the packs that are not finished. */
async function held(): Promise<readonly Purchase[]> {
  const active = await ask(getAvailablePurchases);
  if (!isIOS) return active;
  // An iPhone lists unfinished packs only among all transactions.
  const every = await getAllTransactionsIOS();
  const packs = every.filter((one) => !isPlan(one) && !one.revocationDateIOS);
  return [...active.filter(isPlan), ...packs];
}

/** Returns the purchase if the store does so. */
async function request({ productId, type, buyer }: Order, old?: Purchase) {
  const skus = [productId];
  const apple = { sku: productId, appAccountToken: tokenOf(buyer) };
  const google = { skus, obfuscatedAccountId: buyer };
  const answer = await requestPurchase(
    type === 'consumable'
      ? { type: 'in-app', request: { apple, google } }
      : {
          type: 'subs',
          request: {
            apple,
            google: {
              ...google,
              subscriptionOffers: [
                { sku: productId, offerToken: offerTokens.get(productId) ?? '' },
              ],
              ...(old && { purchaseToken: old.purchaseToken }),
            },
          },
        },
  );
  return [answer ?? []].flat()[0];
}

/** The product of the running order, and the purchase of the last one: everything else came late. */
let ordered: string | undefined;
let answered: string | undefined;

/** An iPhone reports a purchase to listeners once. If it was never finished, only the next order returns it. */
function firstAnswer(order: Order, old?: Purchase): Promise<Purchase> {
  let stop = () => {};
  const answer = new Promise<Purchase>((resolve, reject) => {
    const bought = purchaseUpdatedListener((update) => {
      if (update.productId === order.productId) resolve(update);
    });
    const failed = purchaseErrorListener((error) => reject(toFailure(error)));
    stop = () => {
      bought.remove();
      failed.remove();
    };
    request(order, old).then(
      (purchase) => {
        if (purchase) resolve(purchase);
        // Android may answer as soon as its window opens.
        else if (isIOS) reject(new StoreFailure('pending'));
      },
      (error) => reject(toFailure(error)),
    );
  });
  return answer.finally(stop);
}

export const phoneStore: PhoneStore = {
  async loadProducts(ids: readonly string[], type: ProductType) {
    if (ids.length === 0) return [];
    const products = await ask(() => fetchProducts({ skus: [...ids], type: types[type] }));
    return Promise.all((products ?? []).map(toProduct));
  },

  async buy(order) {
    // This request also makes sure that the store is still connected.
    const active = await ask(getAvailablePurchases);
    const old = active.find(({ productId }) => order.replaces?.includes(productId));
    ordered = order.productId;
    try {
      const purchase = await firstAnswer(order, old);
      if (purchase.purchaseState === 'pending') throw new StoreFailure('pending');
      // An iPhone continues the running plan, and returns that one.
      if (purchase.productId !== order.productId) throw new StoreFailure('later');
      answered = purchase.id;
      return await toPurchase(purchase, (one) => freshReceiptWith(one, true));
    } finally {
      ordered = undefined;
    }
  },

  async owned() {
    const bought = (await held()).filter((one) => one.purchaseState === 'purchased');
    return Promise.all(bought.map((one) => toPurchase(one, receiptWith)));
  },

  async receipt() {
    await connected();
    return (await wholeReceipt()) || undefined;
  },

  async finish(productId) {
    const purchase = (await held()).findLast((one) => one.productId === productId);
    if (purchase) await ask(() => finishTransaction({ purchase, isConsumable: !isPlan(purchase) }));
  },

  onPurchase: (listener) =>
    purchaseUpdatedListener((update) => {
      const isAwaited = update.productId === ordered || update.id === answered;
      if (isAwaited || update.purchaseState !== 'purchased') return;
      toPurchase(update, (one) => freshReceiptWith(one, false)).then(listener, () => {});
    }),

  manageSubscriptions: () =>
    void deepLinkToSubscriptions({ packageNameAndroid: appId() }).catch(() => {}),
};
