/*
 * Supplies the content of a paywall that lists products: the introduction from pitchOf, the
 * heading of the list from listTitleOf, and the products from programsOf. All three work from the
 * kind of product. pitchOf also looks at what is enabled for the user, and programsOf at the
 * currency of the items.
 */
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { IAPProductItem } from '../../state/IAPProductItem';
import type { PurchaseKind } from '../../state/kinds';
import {
  PurchaseItemFormatter as formatter,
  type PlanDisplayItem,
} from '../../state/PurchaseItemFormatter';

/** The introduction above the list of products. */
interface Pitch {
  title: string;
  text?: string;
  /** Precedes the points. */
  desc?: string;
  points: readonly string[];
}

/**
 * Lets the lists below hold 'condition && text' entries: false, undefined and empty texts are
 * dropped, and the result is typed as plain strings.
 */
const isWritten = (line: string | false | undefined): line is string => Boolean(line);

export function pitchOf(type: PurchaseKind, user?: User): Pitch {
  switch (type) {
    case 'cans':
      return {
        title: user?.enableDailyLimit ? Strings.dailyLimitPurchaseTitle : Strings.cansContentTitle,
        points: [
          Strings.purchaseDetailView_buyWave,
          UserTabs.isOLLiveTabExist() && Strings.purchaseDetailView_buyGifts,
          user?.premiumChatConfig?.enabled && Strings.purchaseDetailView_premiumChat,
          user?.forumConfig?.enabled && Strings.purchaseDetailView_privateArticle,
        ].filter(isWritten),
      };
    case 'star_premium':
      return {
        title: Strings.starPremiumContentTitle,
        text: Strings.starPremiumContentBanner,
        points: [Strings.starPremiumContentProgramDesc1],
      };
    case 'match_premium':
      return {
        title: Strings.matchPremiumContentTitle,
        text: Strings.matchPremiumContentBanner,
        points: [Strings.matchPremiumContentProgramDesc],
      };
    default:
      // The first point is left out only for 'premium' when the user lacks enableSpeedUp; the
      // other kinds that end up here always have it.
      return {
        title: Strings.premiumContentTitle,
        text: Strings.premiumContentBanner,
        desc: Strings.premiumContentDesc,
        points: [
          (type !== 'premium' || user?.enableSpeedUp) && Strings.premiumContentProgramDesc,
          Strings.premiumContentProgramDesc1,
          Strings.premiumContentProgramDesc2,
        ].filter(isWritten),
      };
  }
}

/**
 * These texts are read once, when the module loads, while pitchOf reads its texts on each call.
 * The strings must therefore be loaded before this module is imported.
 */
const listTitles: { readonly [K in PurchaseKind]?: string } = {
  star_premium: Strings.starPremiumContentMoreTitle,
  match_premium: Strings.matchPremiumContentMoreTitle,
};
/**
 * Cans get no heading, and plans without one of their own get the general one.
 */
export const listTitleOf = (type: PurchaseKind): string | undefined =>
  type === 'cans' ? undefined : (listTitles[type] ?? Strings.morePlans);

interface Programs {
  /** The plan that fits most people. */
  featured?: PlanDisplayItem;
  entries: readonly PlanDisplayItem[];
}

/** All products of a kind. */
export function programsOf(type: PurchaseKind, items: readonly IAPProductItem[]): Programs {
  // Packs of cans are listed without a featured one.
  if (type === 'cans') return { entries: formatter.regularCans(items) };
  // The first item speaks for the whole list. An empty list counts as not Japanese.
  const isYen = items[0]?.isJapanCurrency;
  const isSmall = type === 'star_premium' || type === 'match_premium';
  const entries = isSmall
    ? formatter[isYen ? 'japanRegularPrograms' : 'regularPrograms'](items)
    : formatter[isYen ? 'japanRegularSupportPrograms' : 'regularSupportPrograms'](items, type);
  // The first of the small plans is for one week.
  const best = isSmall ? items[2] : (items[1] ?? items[0]);
  // Compares the objects themselves, so the formatter has to keep the given items in its entries.
  // Of regular plans the second is featured, or the only one; small plans need at least three
  // items, else none is featured. The featured plan stays in entries too.
  return { entries, featured: entries.find(({ item }) => item === best) };
}
