/*
 * Builds the store's list for one member and picks the row to highlight. storeRows writes out each
 * possible row in a fixed order, then drops those whose tab the member lacks; featuredRow works on
 * what is left, so it cannot pick a plan that is not offered.
 */
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { isAndroid } from '@/platform/os';
import type { PictureName } from '@/ui/images';
import { freeDaysIn, isPlan, type StorePlan } from './plans';

/** A row of the store. */
export interface StoreRow {
  readonly type: 'cans' | StorePlan | 'reward';
  readonly icon: PictureName;
  readonly title: string;
  readonly text?: string;
  readonly button: string;
  /** The member has it already. */
  readonly isHeld?: boolean;
}

/**
 * The trial wording needs both Android and at least one free day for the plan; otherwise the
 * button says buy.
 */
const tryOrBuy = (kind: StorePlan) =>
  isAndroid && freeDaysIn(kind) > 0 ? Strings.freeTrialNow : Strings.buy;

/** The rows for this member. Memberships for matches or the star list need the tab. */
export function storeRows({ tabs = [], coin = 0, membership = {} }: User): readonly StoreRow[] {
  const hasMatch = tabs.includes('match');
  const hasStar = tabs.includes('star');
  const isVip = membership.category?.startsWith('vip');
  // Keyed by the row type, so a new type does not compile until it has a rule here. With only the
  // match tab, match_premium stays while star_premium and premium go.
  const isOffered: Record<StoreRow['type'], boolean> = {
    cans: true,
    match_premium: hasMatch,
    star_premium: hasStar,
    premium: hasMatch && hasStar,
    reward: true,
  };
  // Order matters: featuredRow searches from the end for a plan not held. With both tabs and
  // premium held it lands on star_premium; with each offered plan held, or none offered, it falls
  // back to the cans row.
  const rows: readonly StoreRow[] = [
    { type: 'cans', icon: 'can_s', title: commafy(coin), button: Strings.buy },
    {
      type: 'match_premium',
      icon: 'badge_fastMatch',
      title: Strings.matchPremiumTitle,
      text: Strings.matchPremiumAlert,
      button: tryOrBuy('match_premium'),
      isHeld: membership.is_match_premium,
    },
    {
      type: 'star_premium',
      icon: 'badge_starCall',
      title: Strings.starPremiumTitle,
      text: Strings.starPremiumDescAlert,
      button: tryOrBuy('star_premium'),
      isHeld: membership.is_star_premium,
    },
    {
      type: 'premium',
      icon: 'badge_premium',
      title: isVip ? Strings.membership : Strings.vip,
      text: isVip ? Strings.buyPremium3 : Strings.vipDesc,
      button: Strings.upgrade,
      isHeld: membership.is_premium || membership.is_premium_aurix,
    },
    {
      type: 'reward',
      icon: 'badge_reward',
      title: Strings.reward,
      text: Strings.rewardHint,
      button: Strings.get,
    },
  ];
  return rows.filter(({ type }) => isOffered[type]);
}

/** The highlighted row: the largest membership that the member lacks. */
export const featuredRow = (rows: readonly StoreRow[]) =>
  rows.findLast(({ type, isHeld }) => isPlan(type) && !isHeld) ?? rows[0];
