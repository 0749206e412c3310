import {
  deepLinkToSubscriptions,
  ErrorCode,
  type ExpoPurchaseError,
  fetchProducts,
  finishTransaction,
  getAvailablePurchases,
  getReceiptDataIOS,
  initConnection,
  type ProductSubscription,
  type Purchase,
  purchaseErrorListener,
  purchaseUpdatedListener,
  requestPurchase,
} from 'expo-iap';
import { requestReview } from 'expo-store-review';
import { onDeviceEvent } from '../deviceEvents';
import { nativeModule } from '../native';
import { isIOS } from '../os';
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

type Sold = NonNullable<Awaited<ReturnType<typeof fetchProducts>>>[number];

/** A first period that costs less comes before the plain plan. */
function offerOf(product: Sold) {
  const offers = (product as ProductSubscription).subscriptionOffers ?? [];
  return offers.find(({ type }) => type === 'introductory') ?? offers[0];
}

/** On Android a plan is bought by the token of one of its offers. */
const offerTokens = new Map<string, string>();

function toProduct(product: Sold): StoreProduct {
  const { id, price, displayPrice, currency } = product;
  const offer = offerOf(product);
  if (offer?.offerTokenAndroid) offerTokens.set(id, offer.offerTokenAndroid);
  return {
    id,
    price: price ?? 0,
    priceText: displayPrice,
    currency,
    currencySymbol: displayPrice.replace(/[\d.,'\s]+/g, ''),
    introductoryPrice:
      offer?.type === 'introductory' ? { price: offer.price, text: offer.displayPrice } : undefined,
  };
}

const isPlan = (purchase: Purchase) =>
  purchase.isAutoRenewing || ('expirationDateIOS' in purchase && !!purchase.expirationDateIOS);

type ApplePurchase = Extract<Purchase, { appAccountToken?: unknown }>;
type GooglePurchase = Extract<Purchase, { dataAndroid?: unknown }>;

/** Its fields don't tell which phone it comes from: those that are empty may be left out. */
async function toPurchase(purchase: Purchase): Promise<StorePurchase> {
  const { productId } = purchase;
  const type = isPlan(purchase) ? 'auto_renew_subscription' : 'consumable';
  if (isIOS)
    return {
      productId,
      type,
      buyer: buyerIn((purchase as ApplePurchase).appAccountToken),
      isFinished: isPlan(purchase),
      receipt: { data: (await getReceiptDataIOS()) ?? '' },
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
    ? new Error(message)
    : new StoreFailure(reasons[code ?? ''] ?? 'failed', message);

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
    return (products ?? []).map(toProduct);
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
      return await toPurchase(purchase);
    } finally {
      stop();
      ordered = undefined;
    }
  },

  async owned() {
    await connected();
    const owned = await getAvailablePurchases();
    return Promise.all(owned.filter((one) => one.purchaseState === 'purchased').map(toPurchase));
  },

  async receipt() {
    await connected();
    return (await getReceiptDataIOS()) || undefined;
  },

  async finish(productId) {
    await connected();
    const owned = await getAvailablePurchases();
    const purchase = owned.findLast((one) => one.productId === productId);
    if (purchase) await finishTransaction({ purchase, isConsumable: !isPlan(purchase) });
  },

  async history() {
    if (isIOS) return (await this.owned()).map(({ productId }) => productId);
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
      toPurchase(update).then(listener, () => {});
    }),

  manageSubscriptions: () => void deepLinkToSubscriptions(null).catch(() => {}),
};
