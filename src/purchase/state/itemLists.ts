import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { settings } from '@/core/settings';
import type { User } from '@/models/User';
import type { ProductRecord } from '@/models/user/purchaseFields';
import { isAndroid } from '@/platform/os';
import type { StoreProduct } from '@/platform/store/types';
import { IAPProductItem } from './IAPProductItem';
import { introductoryPlansOf, type ProductGroups, topPlansOf } from './productGroups';

/** The service's offers, and the data of the phone's store. */
export interface Shelf {
  readonly groups: ProductGroups;
  readonly products: ReadonlyMap<string, StoreProduct>;
}

/** The kind of a product is part of its id. */
const words = {
  premium: /^(?!.*(star|match|vip))/,
  star_premium: /star/,
  match_premium: /match/,
  vip: /vip/,
} as const;

type Records = readonly ProductRecord[] | undefined;

/** Products that the store lacks have no price, and are left out. */
const packs = (category: 'coin' | 'lite_vip', records: Records, { products }: Shelf) =>
  (records ?? []).flatMap((record) => {
    const product = products.get(record.id);
    return product ? [new IAPProductItem(category, record, product)] : [];
  });

function plans(
  records: readonly ProductRecord[],
  { products }: Shelf,
  [base] = records,
): IAPProductItem[] {
  const basePrice = base ? basePriceOf(base, products.get(base.id)) : 0;
  return records.flatMap((record, index) => {
    const product = products.get(record.id);
    return product ? [new IAPProductItem('membership', record, product, index, basePrice)] : [];
  });
}

/** The price of one week or month of the plan. Android's paywalls compare whole numbers. */
function basePriceOf({ membership }: ProductRecord, product?: StoreProduct): number {
  if (!product) return 0;
  const amount = membership?.amount ?? 1;
  if (isAndroid) return Math.floor(product.price / amount);
  return Math.round(product.price * 100) / 100 / amount;
}

const plansOfKind = (kind: keyof typeof words, records: Records = [], shelf: Shelf) =>
  records.some(({ id }) => words[kind].test(id) && shelf.products.has(id))
    ? plans(records, shelf)
    : [];

/** The products on offer by kind, each list in the service's order. */
export const itemLists = {
  coinItems: (shelf: Shelf) => packs('coin', shelf.groups.premium?.coin, shelf),
  litePremiumItems: (shelf: Shelf) => packs('lite_vip', shelf.groups.lite_vip?.membership, shelf),
  spotlightItems: (shelf: Shelf) =>
    packs('coin', shelf.groups.ol_spotlight?.specific_premium_membership, shelf),

  starPremiumItems: (shelf: Shelf) =>
    plansOfKind('star_premium', shelf.groups.star_premium?.membership, shelf),
  matchPremiumItems: (shelf: Shelf) =>
    plansOfKind('match_premium', shelf.groups.match_premium?.membership, shelf),
  vipItems: (shelf: Shelf) => plansOfKind('vip', shelf.groups.vip?.membership, shelf),
  plusItems: (shelf: Shelf) => plansOfKind('vip', shelf.groups.plus_premium?.membership, shelf),
  introVipItems: (shelf: Shelf) =>
    plansOfKind(
      RemoteConfigManager.sharedInstance().isVipIntroPlan() ? 'premium' : 'vip',
      introductoryPlansOf(shelf.groups),
      shelf,
    ),

  /** Without top plans that are shorter than the member's own. */
  platinumItems(shelf: Shelf, user?: User) {
    const withWeeks = RemoteConfigManager.sharedInstance().isPremiumAurixWeeklyPlanEnable();
    const records = topPlansOf(shelf.groups).filter(
      ({ id }) => withWeeks || !id.includes(settings.WEEKLY_AURIX_PRODUCT),
    );
    const own = user?.membership?.amount ?? 0;
    const long = records.filter(({ membership }) => (membership?.amount ?? 0) >= own);
    return plans(long, shelf, records);
  },
};
