import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import type { User } from '@/models/User';
import type { ProductGroup, ProductGroupNames, ProductRecord } from '@/models/user/purchaseFields';
import { isIOS, os } from '@/platform/os';

/** The purpose of a group of products. */
type Purpose =
  | 'premium'
  | 'star_premium'
  | 'match_premium'
  | 'vip'
  | 'premium_aurix'
  | 'plus_premium'
  | 'intro_premium'
  | 'lite_vip'
  | 'ol_spotlight';

export type ProductGroups = { readonly [P in Purpose]?: ProductGroup };

/** Selling requires one of these groups. */
const required: readonly Purpose[] = isIOS ? ['premium', 'star_premium', 'vip'] : ['premium'];

/** The group names for each purpose. They depend on the member's experiments. */
function namesOf(type: ProductGroupNames): { readonly [P in Purpose]?: string } {
  const { direct, direct_star, taplytics, taplytics_bundle } = type;
  if (direct && direct_star) return { premium: direct, star_premium: direct_star };
  // Only the second entry of each list is used.
  const bundle = taplytics_bundle?.[1] ?? {};
  const shared = {
    premium: taplytics?.[1],
    premium_aurix: bundle.premium_aurix,
    ol_spotlight: bundle.ol_spotlight,
    intro_premium: type.discounted_vip_bundle?.vip,
  };
  return isIOS
    ? {
        ...shared,
        match_premium: bundle.match_v3,
        star_premium: bundle.star_v3,
        vip: bundle.vip_v3,
      }
    : {
        ...shared,
        match_premium: bundle.match,
        star_premium: bundle.star,
        vip: bundle.vip,
        plus_premium: type.plus_bundle_v2?.vip,
        lite_vip: type.consumable_vip_bundle?.vip,
      };
}

/** The products for this member and phone; undefined when the service names none. */
export function productGroupsOf(user: User): ProductGroups | undefined {
  const type = user.iapType?.[os];
  if (!type) return undefined;
  const known = user.iapProducts?.[os] ?? {};
  const groups = Object.fromEntries(
    Object.entries(namesOf(type)).map(([purpose, name]) => [purpose, known[name ?? '']]),
  ) as ProductGroups;
  const missing = required.find((purpose) => !groups[purpose]);
  if (missing) throw new Error(`The group of ${missing} products is missing`);
  if (!isIOS) return groups;
  // On an iPhone the top plans come from the group of the member's own plan.
  const own = user.membership?.product_id;
  const withOwn = Object.values(known).findLast((group) => own && group.all?.includes(own));
  return { ...groups, premium_aurix: withOwn ?? groups.vip };
}

/** iPhones have a separate list of top plans. */
export const topPlansOf = ({ premium_aurix }: ProductGroups) =>
  (isIOS ? premium_aurix?.premium_aurix_membership : premium_aurix?.membership) ?? [];

export const introductoryPlansOf = ({ intro_premium }: ProductGroups) =>
  (RemoteConfigManager.sharedInstance().isVipIntroPlan()
    ? intro_premium?.premium_aurix_membership
    : intro_premium?.membership) ?? [];

const idsOf = (...lists: readonly (readonly ProductRecord[] | undefined)[]) => [
  ...new Set(lists.flatMap((records) => records ?? []).map(({ id }) => id)),
];

/** The ids to ask the phone's store for. */
export function idsToLoad(groups: ProductGroups, { enablePlusPremium }: User) {
  const { premium, star_premium, match_premium, vip, premium_aurix, lite_vip } = groups;
  return {
    consumables: idsOf(
      premium?.coin,
      lite_vip?.membership,
      groups.ol_spotlight?.specific_premium_membership,
    ),
    subscriptions:
      enablePlusPremium && !isIOS
        ? idsOf(groups.plus_premium?.membership)
        : idsOf(
            ...[premium, star_premium, match_premium, vip, premium_aurix].map(
              (group) => group?.membership,
            ),
            topPlansOf(groups),
            introductoryPlansOf(groups),
          ),
  };
}
