import { ApiClient } from '@/api/ApiClient';
import type { ReceiptReply } from '@/api/routes/common';
import type { StairBundles } from '@/api/routes/wallet';
import { createStore } from '@/core/createStore';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { isIOS, os } from '@/platform/os';
import { Unreached } from '@/platform/SpokenError';
import { phoneStore } from '@/platform/store';
import { type ProductType, StoreFailure, type StoreProduct } from '@/platform/store/types';
import type { PurchaseScenario } from '@/ui/requests';
import { alone, deliver, deliverAll, findUndelivered, isMine, keepDelivering } from './delivery';
import { IAPProductItem } from './IAPProductItem';
import { itemLists, type Shelf } from './itemLists';
import { idsToLoad, productGroupsOf } from './productGroups';
import { saleOf } from './reportSale';
import { newsOf, type Taken, takeReceipt } from './takeReceipt';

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

/** Has the service look again at all that the store account has bought. */
async function checkOwned(): Promise<ReceiptReply | undefined> {
  const api = ApiClient.sharedInstance();
  if (isIOS) {
    const whole = await phoneStore.receipt();
    return whole ? api.purchaseIosProduct(whole) : undefined;
  }
  const owned = (await phoneStore.owned()).filter(({ buyer }) => isMine(buyer));
  if (owned.length === 0) throw new StoreFailure('failed', Strings.noIAPrestore);
  return api.restoreAndroidProduct(
    owned.map(({ receipt: { data, signature = '' } }) => ({ receipt_data: data, signature })),
  );
}

/**
 * Sells, delivers and restores products of the phone's store. It has no user interface. Prices in cans are the service's;
 * what a plan costs at first, and who gets free days, says the store.
 */
export const IAPManager = {
  /** Renders the component again when products have been loaded. */
  use: () => loaded.use().status,
  status: () => loaded.get().status,
  isPurchaseReady: () => loaded.get().status === 'successful',

  /** Runs at the start of a session: loads the products, and delivers what an earlier run could not. */
  initInAppPurchase() {
    void loadProducts();
    void keepDelivering();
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
   * Buys and delivers the product, or only delivers it if it is paid already. Throws a `StoreFailure` when nothing was
   * paid, a `PurchaseUnderWay` when it comes later, and a `RefusedPurchase` when the service refuses to deliver.
   */
  purchaseProduct: (item: IAPProductItem, scenario?: PurchaseScenario): Promise<Taken> =>
    alone(async () => {
      const { id, type, count } = item;
      const buyer = String(session.user?.id);
      const coin = session.user?.coin;
      const findPaid = async () =>
        (await findUndelivered()).find(({ productId }) => productId === id);
      const order = async () =>
        phoneStore.buy({ productId: id, type, buyer, replaces: await replacedBy(type) });
      const purchase =
        (await findPaid()) ??
        (await order().catch(async (error) => {
          // The store may have learned only now what was bought on another phone.
          const isOwned = error instanceof StoreFailure && error.reason === 'owned';
          const paid = isOwned && (await findPaid());
          if (!paid) throw error;
          return paid;
        }));
      // An iPhone returns an undelivered purchase again, even to another member.
      if (purchase.buyer && purchase.buyer !== buyer) throw new StoreFailure('owned');
      const cans = type === 'consumable' ? count : 0;
      return deliver({ ...purchase, buyer }, { cans, scenario, coin, sale: saleOf(item) });
    }),

  /**
   * Delivers what is due, and has the service check all purchases of the store account again. Rejects when that has
   * brought nothing, and the service refuses something or can't be reached.
   */
  async refreshPurchase(): Promise<readonly Taken[]> {
    const all: Taken[] = [];
    let failure: unknown;
    const fail = (error: unknown) => {
      failure ??= error;
    };
    const isDone = await deliverAll(
      (outcome) => void outcome.then((one) => all.push(one), fail),
      true,
    );
    const reply = await checkOwned().catch(fail);
    if (reply?.success) {
      all.push(takeReceipt(reply));
      // It may have brought what was refused just before, and is told with the rest.
      if (failure) await deliverAll(() => {}, true);
    }
    if (!isDone) {
      void keepDelivering();
      failure ??= new Unreached();
    }
    if (failure && !newsOf(...all)) throw failure;
    return all;
  },

  /** Loads the first bundle of the offer, which is sold beside everything else. */
  async loadStairBundle({ products }: StairBundles): Promise<IAPProductItem | undefined> {
    const id = products?.[os]?.[0];
    if (!id) return undefined;
    const [product] = await phoneStore.loadProducts([id], 'consumable');
    return product && new IAPProductItem('coin', { id, type: 'consumable' }, product);
  },
};
