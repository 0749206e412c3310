import type { User } from '@/models/User';
import type { IAPProductItem } from './IAPProductItem';
import type { PlanKind } from './kinds';

export interface Asked {
  kind: PlanKind;
  /** Opens the list of plans at once. */
  isDirect?: boolean;
}

/** The choice also depends on these. */
interface Shop {
  itemsOf: (kind: PlanKind) => readonly IAPProductItem[];
  /** The experiment with a sheet for the top plans. */
  hasAurixSheet: boolean;
}

interface Chosen {
  screen:
    | 'views.PurchaseIntroViewV2'
    | 'views.PurchaseDetailView'
    | 'views.PurchaseIntroView'
    | 'views.IntroductoryView';
  kind: PlanKind;
  items: readonly IAPProductItem[];
  /** The plan that is shown first, or alone. */
  featured: IAPProductItem;
  /** The sheet shows only the trial of this plan. */
  isTrial: boolean;
}

/** With one of the two small memberships, the large one is the way to get the other. */
export function hasOtherHalf({ membership }: User, kind: PlanKind): boolean {
  if (kind === 'match_premium') return Boolean(membership?.is_star_premium);
  return kind === 'star_premium' && Boolean(membership?.is_match_premium);
}

/** The membership that is offered for the requested one. */
function kindFor(
  user: User,
  { kind, isDirect = false }: Asked,
  { itemsOf }: Shop,
): Required<Asked> {
  if (user.enableLitePremium) return { kind: 'lite_premium', isDirect: false };
  if (user.enablePlusPremium) return { kind: 'plus_premium', isDirect: false };
  const mayIntroduce = kind === 'premium' || !isDirect;
  if (mayIntroduce && isIntroduced(user, itemsOf('intro_premium')))
    return { kind: 'intro_premium', isDirect };
  if (user.shouldHideFreeTrial())
    return { kind: kind === 'premium_aurix' ? kind : 'premium', isDirect };
  return { kind: hasOtherHalf(user, kind) ? 'premium' : kind, isDirect };
}

function isFeatured(user: User, kind: PlanKind) {
  const version = user.iapIntroductoryConfigV3?.enabled ? 'v4' : 'v3';
  return ({ id, unit, amount }: IAPProductItem) => {
    if (kind === 'lite_premium') return true;
    if (unit !== 'month') return false;
    if (kind === 'plus_premium') return amount === 12;
    if (kind === 'premium_aurix') return amount > 0;
    return amount === 1 && (kind !== 'intro_premium' || id.includes(version));
  };
}

/** The plan of a kind that a paywall shows first, or alone. */
export const featuredOf = (user: User, kind: PlanKind, items: readonly IAPProductItem[]) =>
  items.find(isFeatured(user, kind));

/** Whether the member gets the first month for less: during their offer, if their store account may. */
export const isIntroduced = (user: User, items: readonly IAPProductItem[]): boolean =>
  user.shouldShowIntroductorySell() &&
  Boolean(featuredOf(user, 'intro_premium', items)?.product.introductoryPrice);

/** The free days of a plan; none for members who used some with another store account. */
export function freeDaysOf(
  { membership }: User,
  { freeDays }: IAPProductItem,
  kind?: PlanKind,
): number {
  const { star_free_trial_redeemed, match_free_trial_redeemed } = membership ?? {};
  const isUsed =
    (kind === 'star_premium' && star_free_trial_redeemed) ||
    (kind === 'match_premium' && match_free_trial_redeemed);
  return isUsed ? 0 : freeDays;
}

/** Chooses the paywall for a requested membership, and its content; none without a plan to show. */
export function choosePaywall(user: User, asked: Asked, shop: Shop): Chosen | undefined {
  const { kind, isDirect } = kindFor(user, asked, shop);
  const items = shop.itemsOf(kind);
  const featured = featuredOf(user, kind, items);
  if (!featured) return undefined;
  const chosen = { kind, items, featured, isTrial: false };
  if (kind === 'lite_premium') return { ...chosen, screen: 'views.PurchaseIntroViewV2' };
  if (kind === 'intro_premium') return { ...chosen, screen: 'views.IntroductoryView' };

  const hasSheet = {
    premium: user.vipIntroV2Config?.enabled,
    premium_aurix: shop.hasAurixSheet,
    star_premium: user.starIntroV2Config?.enabled,
    match_premium: user.matchIntroV2Config?.enabled,
    plus_premium: false,
  }[kind];
  // Small memberships are introduced only with free days.
  const isSmall = kind === 'star_premium' || kind === 'match_premium';
  const isUsed = isSmall && freeDaysOf(user, featured, kind) === 0;
  if (hasSheet && !isDirect && !isUsed)
    return { ...chosen, isTrial: isSmall, screen: 'views.PurchaseIntroViewV2' };
  const needsList = isDirect || isUsed || kind === 'premium' || kind === 'premium_aurix';
  return {
    ...chosen,
    screen: needsList ? 'views.PurchaseDetailView' : 'views.PurchaseIntroView',
  };
}
