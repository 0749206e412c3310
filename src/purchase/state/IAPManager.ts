import { ApiClient } from '@/api/ApiClient';
import type { ReceiptReply } from '@/api/routes/common';
import type { StairBundles } from '@/api/routes/wallet';
import { createStore } from '@/core/createStore';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { isIOS, os } from '@/platform/os';
import { phoneStore } from '@/platform/store';
import {
  type ProductType,
  StoreFailure,
  type StoreProduct,
  type StorePurchase,
} from '@/platform/store/types';
import { alone, deliver, findUndelivered, isOwing, resendReceipts } from './delivery';
import { IAPProductItem } from './IAPProductItem';
import { itemLists, type Shelf } from './itemLists';
import { idsToLoad, productGroupsOf } from './productGroups';
import { isMine, upload, withLostAnswer } from './uploads';

interface Loaded {
  readonly status: 'initial' | 'successful' | 'failed';
  readonly shelf?: Shelf;
}

const loaded = createStore<Loaded>({ status: 'initial' });
let loading: Promise<void> | undefined;

forgetAtLogout(() => {
  // The answer is for the previous member.
  loading = undefined;
  loaded.set({ status: 'initial' });
});

/** Calls at the same time share one load. */
function loadProducts(): Promise<void> {
  if (loading) return loading;
  const own = load().then((next) => {
    if (loading !== own) return;
    loading = undefined;
    loaded.set(next);
  });
  loading = own;
  return own;
}

async function load(): Promise<Loaded> {
  const { user } = session;
  if (!user?.iapType?.[os]) return { status: 'initial' };
  try {
    const groups = productGroupsOf(user) ?? {};
    const { consumables, subscriptions } = idsToLoad(groups, user);
    const products = await Promise.all([
      phoneStore.loadProducts(consumables, 'consumable'),
      phoneStore.loadProducts(subscriptions, 'auto_renew_subscription'),
    ]);
    return { status: 'successful', shelf: { groups, products: byId(products.flat()) } };
  } catch {
    return { status: 'failed' };
  }
}

const byId = (products: readonly StoreProduct[]) =>
  new Map(products.map((product) => [product.id, product]));

/** The member's plans that a new one replaces. */
async function replacedBy(type: ProductType): Promise<readonly string[]> {
  const { user } = session;
  const own = user?.isAnyPremium() && user.membership?.product_id;
  if (isIOS || type === 'consumable' || !own) return [];
  const owned = await phoneStore.owned();
  return owned
    .filter((purchase) => purchase.type === type && purchase.productId.includes(own))
    .map(({ productId }) => productId);
}

const list =
  <Name extends keyof typeof itemLists>(name: Name) =>
  (): readonly IAPProductItem[] => {
    const { shelf } = loaded.get();
    return shelf ? itemLists[name](shelf, session.user) : [];
  };

async function checkWhole(): Promise<ReceiptReply | undefined> {
  const data = await phoneStore.receipt();
  const reply = data ? await withLostAnswer(() => upload({ data })) : undefined;
  return reply?.success ? reply : undefined;
}

function checkEach(owned: readonly StorePurchase[]): Promise<ReceiptReply> {
  if (owned.length === 0) throw new StoreFailure('failed', Strings.noIAPrestore);
  const receipts = owned.map(({ receipt }) => ({
    receipt_data: receipt.data,
    signature: receipt.signature ?? '',
  }));
  return withLostAnswer(() => ApiClient.sharedInstance().restoreAndroidProduct(receipts));
}

/** Sells, delivers and restores products of the phone's store. It has no user interface. */
export const IAPManager = {
  /** Renders the component again when products have been loaded. */
  use: () => loaded.use().status,
  status: () => loaded.get().status,
  isPurchaseReady: () => loaded.get().status === 'successful',

  /** Runs at the start of a session: loads the products, and delivers what an earlier run could not. */
  initInAppPurchase(...[tell]: Parameters<typeof resendReceipts>) {
    void loadProducts();
    void resendReceipts(tell);
  },
  loadProducts,

  coinItems: list('coinItems'),
  litePremiumItems: list('litePremiumItems'),
  spotlightItems: list('spotlightItems'),
  starPremiumItems: list('starPremiumItems'),
  matchPremiumItems: list('matchPremiumItems'),
  vipItems: list('vipItems'),
  platinumItems: list('platinumItems'),
  introVipItems: list('introVipItems'),
  plusItems: list('plusItems'),

  checkMatchPremiumAvailable: () => Boolean(loaded.get().shelf?.groups.match_premium),

  /**
   * Buys and delivers the product. Throws a `StoreFailure` when nothing was paid, and an `UnsettledPurchase` when the
   * member has paid but not received it.
   */
  purchaseProduct: ({ id, type, count }: IAPProductItem): Promise<ReceiptReply> =>
    alone(async () => {
      const buyer = String(session.user?.id);
      const replaces = await replacedBy(type);
      const purchase = await phoneStore
        .buy({ productId: id, type, buyer, replaces })
        .catch((error) => findUndelivered(id, error));
      // An iPhone returns an undelivered purchase again, even to another member.
      if (purchase.buyer && purchase.buyer !== buyer) throw new StoreFailure('owned');
      return deliver({ ...purchase, buyer }, type === 'consumable' ? count : undefined);
    }),

  /** Checks all purchases of the store account again. Returns undefined when there was nothing to restore. */
  async refreshPurchase(): Promise<ReceiptReply | undefined> {
    const owned = (await phoneStore.owned()).filter(({ buyer }) => isMine(buyer));
    const reply = await (isIOS ? checkWhole() : checkEach(owned));
    // The reply does not name the packs. Each is delivered by itself, so that the store can sell it again.
    if (reply?.success) await Promise.allSettled(owned.filter(isOwing).map((one) => deliver(one)));
    return reply;
  },

  /** Loads the first bundle of the offer, which is sold beside everything else. */
  async loadStairBundle({ products }: StairBundles): Promise<IAPProductItem | undefined> {
    const id = products?.[os]?.[0];
    if (!id) return undefined;
    const [product] = await phoneStore.loadProducts([id], 'consumable');
    return product && new IAPProductItem('coin', { id, type: 'consumable' }, product);
  },
};
