import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import type { User } from '@/models/User';
import type { ProductGroup, ProductGroupNames, ProductRecord } from '@/models/user/purchaseFields';
import { isIOS, os } from '@/platform/os';

/** What a group of products is for. */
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

/** Without one of these nothing can be sold. */
const required: readonly Purpose[] = isIOS ? ['premium', 'star_premium', 'vip'] : ['premium'];

/** The service names a group for each purpose, depending on the experiments that the member takes part in. */
function namesOf(type: ProductGroupNames): { readonly [P in Purpose]?: string } {
  const { direct, direct_star, taplytics, taplytics_bundle } = type;
  if (direct && direct_star) return { premium: direct, star_premium: direct_star };
  // Of both lists only the second entry counts.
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

/** What is for sale to the member on this phone; nothing where the service names no products. */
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
  // On an iPhone the top plans come from the group in which the member's own plan is sold.
  const own = user.membership?.product_id;
  const withOwn = Object.values(known).findLast((group) => own && group.all?.includes(own));
  return { ...groups, premium_aurix: withOwn ?? groups.vip };
}

/** The top plans stand in a list of their own on an iPhone. */
export const topPlansOf = ({ premium_aurix }: ProductGroups) =>
  (isIOS ? premium_aurix?.premium_aurix_membership : premium_aurix?.membership) ?? [];

export const introductoryPlansOf = ({ intro_premium }: ProductGroups) =>
  (RemoteConfigManager.sharedInstance().isVipIntroPlan()
    ? intro_premium?.premium_aurix_membership
    : intro_premium?.membership) ?? [];

const idsOf = (...lists: readonly (readonly ProductRecord[] | undefined)[]) => [
  ...new Set(lists.flatMap((records) => records ?? []).map(({ id }) => id)),
];

/** What the phone's store is asked about. */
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
