import {
  deepLinkToSubscriptions,
  ErrorCode,
  type ExpoPurchaseError,
  fetchProducts,
  finishTransaction,
  getAllTransactionsIOS,
  getAvailablePurchases,
  getReceiptDataIOS,
  initConnection,
  isEligibleForIntroOfferIOS,
  type ProductSubscription,
  type ProductSubscriptionIOS,
  type Purchase,
  purchaseErrorListener,
  purchaseUpdatedListener,
  requestPurchase,
  requestReceiptRefreshIOS,
} from 'expo-iap';
import { requestReview } from 'expo-store-review';
import { onDeviceEvent } from '../deviceEvents';
import { nativeModule } from '../native';
import { isIOS } from '../os';
import { Unreached } from '../SpokenError';
import { buyerIn, tokenOf } from './accountToken';
import {
  type Order,
  type PhoneStore,
  type ProductType,
  StoreFailure,
  type StoreProduct,
  type StorePurchase,
} from './types';

/** Opens the store's rating window; the store decides whether it is time for one. */
export const requestStoreReview = (): void => void requestReview().catch(() => {});

const purchases = nativeModule<{ queryPurchases(): void }>('ExtraModulesManager');

let connection: Promise<unknown> | undefined;

/** The library keeps the connection up; a first attempt that failed is made again. */
function connected() {
  connection ??= initConnection().catch((error) => {
    connection = undefined;
    throw error;
  });
  return connection;
}

const types = { consumable: 'in-app', auto_renew_subscription: 'subs' } as const;

/** Arabic and Persian prices have digits and signs of their own. */
const DIGITS = /[\d٠-٩۰-۹.,٫٬'\s]+/g;

type Sold = NonNullable<Awaited<ReturnType<typeof fetchProducts>>>[number];

/** A first period that costs less comes before the plain plan. */
function offerOf(product: Sold) {
  const offers = (product as ProductSubscription).subscriptionOffers ?? [];
  return offers.find(({ type }) => type === 'introductory') ?? offers[0];
}

/** An iPhone's store names the first price also to accounts that have had it, and would pay the full one. */
async function isForAccount(product: Sold): Promise<boolean> {
  if (!isIOS) return true;
  const { subscriptionGroupIdIOS: group } = product as ProductSubscriptionIOS;
  return group ? isEligibleForIntroOfferIOS(group).catch(() => false) : false;
}

/** On Android a plan is bought by the token of one of its offers. */
const offerTokens = new Map<string, string>();

async function toProduct(product: Sold): Promise<StoreProduct> {
  const { id, price, displayPrice, currency } = product;
  const offer = offerOf(product);
  if (offer?.offerTokenAndroid) offerTokens.set(id, offer.offerTokenAndroid);
  const isIntroduced = offer?.type === 'introductory' && (await isForAccount(product));
  return {
    id,
    price: price ?? 0,
    priceText: displayPrice,
    currency,
    currencySymbol: displayPrice.replace(DIGITS, ''),
    introductoryPrice: isIntroduced ? { price: offer.price, text: offer.displayPrice } : undefined,
  };
}

const isPlan = (purchase: Purchase) =>
  purchase.isAutoRenewing || ('expirationDateIOS' in purchase && !!purchase.expirationDateIOS);

type ApplePurchase = Extract<Purchase, { appAccountToken?: unknown }>;
type GooglePurchase = Extract<Purchase, { dataAndroid?: unknown }>;

/** An iPhone may write its first receipt a little late, and is asked for it then. */
async function appReceipt({ isNeeded }: { isNeeded: boolean }): Promise<string> {
  const written = await getReceiptDataIOS().catch(() => null);
  return written || (isNeeded && (await requestReceiptRefreshIOS().catch(() => ''))) || '';
}

/** Its fields don't tell which phone it comes from: those that are empty may be left out. */
async function toPurchase(purchase: Purchase, isNew = false): Promise<StorePurchase> {
  const { productId } = purchase;
  const type = isPlan(purchase) ? 'auto_renew_subscription' : 'consumable';
  if (isIOS)
    return {
      productId,
      type,
      buyer: buyerIn((purchase as ApplePurchase).appAccountToken),
      isFinished: isPlan(purchase),
      receipt: { data: await appReceipt({ isNeeded: isNew }) },
    };
  const { obfuscatedAccountIdAndroid, isAcknowledgedAndroid, dataAndroid, signatureAndroid } =
    purchase as GooglePurchase;
  return {
    productId,
    type,
    buyer: obfuscatedAccountIdAndroid ?? undefined,
    isFinished: Boolean(isAcknowledgedAndroid),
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

/** The store has opened no window, and told the member nothing. */
const unreached: readonly (string | undefined)[] = [
  ErrorCode.NetworkError,
  ErrorCode.RemoteError,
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

/** The plans that run, and the packs that nobody has finished. */
async function held(): Promise<readonly Purchase[]> {
  const active = await getAvailablePurchases();
  if (!isIOS) return active;
  // To an iPhone packs are never active. They stand among all transactions until they are finished.
  const every = await getAllTransactionsIOS();
  const packs = every.filter((one) => !isPlan(one) && !one.revocationDateIOS);
  return [...active.filter(isPlan), ...packs];
}

/** The order whose answer is awaited. What the store tells of anything else came late. */
let ordered: string | undefined;

async function request({ productId, type, buyer, replaces = [] }: Order) {
  const skus = [productId];
  const apple = { sku: productId, appAccountToken: tokenOf(buyer) };
  const google = { skus, obfuscatedAccountId: buyer };
  if (type === 'consumable') {
    await requestPurchase({ type: 'in-app', request: { apple, google } });
    return;
  }
  const [oldProductId] = replaces;
  const old = oldProductId
    ? (await getAvailablePurchases()).find((purchase) => purchase.productId === oldProductId)
    : undefined;
  await requestPurchase({
    type: 'subs',
    request: {
      apple,
      google: {
        ...google,
        subscriptionOffers: [{ sku: productId, offerToken: offerTokens.get(productId) ?? '' }],
        ...(old && { purchaseToken: old.purchaseToken }),
      },
    },
  });
}

export const phoneStore: PhoneStore = {
  async loadProducts(ids: readonly string[], type: ProductType) {
    if (ids.length === 0) return [];
    await connected();
    const products = await fetchProducts({ skus: [...ids], type: types[type] });
    return Promise.all((products ?? []).map(toProduct));
  },

  async buy(order) {
    await connected();
    ordered = order.productId;
    let stop = () => {};
    try {
      const purchase = await new Promise<Purchase>((resolve, reject) => {
        const bought = purchaseUpdatedListener((update) => {
          if (update.productId !== order.productId) return;
          if (update.purchaseState === 'pending') reject(new StoreFailure('pending'));
          else resolve(update);
        });
        const failed = purchaseErrorListener((error) => reject(toFailure(error)));
        stop = () => {
          bought.remove();
          failed.remove();
        };
        request(order).catch((error) => reject(toFailure(error)));
      });
      return await toPurchase(purchase, true);
    } finally {
      stop();
      ordered = undefined;
    }
  },

  async owned() {
    await connected();
    const bought = (await held()).filter((one) => one.purchaseState === 'purchased');
    return Promise.all(bought.map((one) => toPurchase(one)));
  },

  async receipt() {
    await connected();
    return (await appReceipt({ isNeeded: true })) || undefined;
  },

  async finish(productId) {
    await connected();
    const purchase = (await held()).findLast((one) => one.productId === productId);
    if (purchase) await finishTransaction({ purchase, isConsumable: !isPlan(purchase) });
  },

  async history() {
    if (isIOS) {
      await connected();
      return (await getAllTransactionsIOS()).map(({ productId }) => productId);
    }
    return new Promise((resolve) => {
      if (!purchases.queryPurchases) return resolve([]);
      const answer = onDeviceEvent('QueryAndroidPurchases', (ids) => {
        answer.remove();
        resolve(ids ?? []);
      });
      purchases.queryPurchases();
    });
  },

  onPurchase: (listener) =>
    purchaseUpdatedListener((update) => {
      if (update.productId === ordered || update.purchaseState !== 'purchased') return;
      toPurchase(update, true).then(listener, () => {});
    }),

  manageSubscriptions: () => void deepLinkToSubscriptions(null).catch(() => {}),
};
