import type { ReceiptReply } from '@/api/routes/common';
import { changeUser } from '@/core/session/member';
import { Strings } from '@/i18n/Strings';
import { ownPlan } from './ownPlan';

/** The gains from a receipt. */
export interface Taken {
  readonly cans: number;
  /** The member has a plan, be it an old one. */
  readonly isUpgraded: boolean;
  /** False for a plan that the member had before. */
  readonly isNewPlan: boolean;
  /** The member may join the group for buyers. */
  readonly isInvited: boolean;
  /** Something else that the member waits for, such as a boost. */
  readonly hasMore?: boolean;
}

/** The only place where a receipt changes the member. Fields missing in the reply stay as they are. */
export function takeReceipt(reply: ReceiptReply): Taken {
  const { coin, increasing_coin: cans = 0, membership, display_popup } = reply;
  const { is_premium_aurix, is_premium, is_star_premium, is_match_premium } = membership ?? {};
  const isUpgraded = Boolean(is_premium_aurix || is_premium || is_star_premium || is_match_premium);
  const before = ownPlan();
  changeUser({ ...(coin !== undefined && { coin }), ...(isUpgraded && { membership }) });
  const isNewPlan = ownPlan() !== before;
  return { cans, isUpgraded, isNewPlan, isInvited: Boolean(display_popup) };
}

/** The text about what receipts have brought; empty when that was nothing new. */
export const newsOf = (...all: readonly Taken[]): string =>
  all
    .flatMap(({ cans, isNewPlan, hasMore }) => [
      cans > 0 && Strings.formatString(Strings.iapProductsIncreasing, cans),
      isNewPlan && Strings.buyPremiumSuccess,
      hasMore && Strings.purchase_arrived,
    ])
    .filter(Boolean)
    .join('\n');
