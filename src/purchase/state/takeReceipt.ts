import type { ReceiptReply } from '@/api/routes/common';
import { changeUser } from '@/core/session/member';
import { Strings } from '@/i18n/Strings';
import { ownPlan } from './ownPlan';

/** Whether the reply contains a plan. */
export function isUpgradePremium({ membership }: ReceiptReply): boolean {
  const { is_premium_aurix, is_premium, is_star_premium, is_match_premium } = membership ?? {};
  return Boolean(is_premium_aurix || is_premium || is_star_premium || is_match_premium);
}

/** The gains from a receipt. */
export interface Taken {
  readonly cans: number;
  readonly isUpgraded: boolean;
  /** False for a plan that the member had before. */
  readonly isNewPlan: boolean;
}

/** The only place where a receipt changes the member. Fields missing in the reply stay as they are. */
export function takeReceipt(reply: ReceiptReply): Taken {
  const { coin, increasing_coin: cans = 0, membership } = reply;
  const isUpgraded = isUpgradePremium(reply);
  const before = ownPlan();
  changeUser({ ...(coin !== undefined && { coin }), ...(isUpgraded && { membership }) });
  return { cans, isUpgraded, isNewPlan: ownPlan() !== before };
}

/** The text about the gains; empty when there are none. */
export const linesOf = ({ cans, isUpgraded }: Pick<Taken, 'cans' | 'isUpgraded'>): string =>
  [
    cans > 0 && Strings.formatString(Strings.iapProductsIncreasing, cans),
    isUpgraded && Strings.buyPremiumSuccess,
  ]
    .filter(Boolean)
    .join('\n');
