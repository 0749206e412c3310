import { rejectAfter } from '@/api/rejectAfter';
import { isPremiumChatFreemium } from '@/core/config/paidChat';
import { hasCans } from '@/core/hasCans';
import { reloadAngelCallCoupon } from '@/core/reloadAngelCallCoupon';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { callPrice } from '@/models/callPrice';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { CalledRoom } from '../screens';
import { openCallPaywall } from './paywall';

/** The least that a caller must be able to pay a host. */
const MINUTES = 2;

/** The longest wait for news of the coupons: somebody may be ringing. */
const PATIENCE_SECONDS = 2;

export const mayTalkToHosts = (): boolean =>
  Boolean(session.user?.membership?.is_star_premium) || isPremiumChatFreemium();

/** Only members with a membership may answer paid calls, where the service says so. */
export const mustPayToAnswer = (): boolean =>
  !session.user?.membership?.is_star_premium &&
  Boolean(session.user?.starBuyWallConfig?.pay_to_answer_phone);

/** Whether the member can pay the first minutes; if not, tells them. */
export async function canPayCall(host: User, isVideo: boolean, navigator: Navigator) {
  const needed = MINUTES * callPrice(host, isVideo);
  if (await hasCans(needed)) return true;
  (await catalog()).callAngelNoCansDialog(needed, navigator);
  return false;
}

/** Whether a coupon pays for a call to this host. The last one may have been used on another phone. */
export async function hasCoupon(host: User): Promise<boolean> {
  const isKnown = () => Boolean(session.user?.isAngelCallCouponAvailable(host));
  if (isKnown()) await rejectAfter(PATIENCE_SECONDS, reloadAngelCallCoupon()).catch(() => {});
  return isKnown();
}

/** Whether the coupon that the member counts on is still there. If not, tells the price: the next press agrees to it. */
export async function isStillFree(host: User, isVideo: boolean): Promise<boolean> {
  if (await hasCoupon(host)) return true;
  const { callCouponGone, callingPayCans, formatString } = Strings;
  Alerts.alert(callCouponGone, formatString(callingPayCans, callPrice(host, isVideo)));
  return false;
}

/** Whether the member may talk in this room. For hosts, offers a missing membership or cans. */
export async function mayTalkIn(
  { mode, other }: CalledRoom,
  isVideo: boolean,
  navigator: Navigator,
): Promise<boolean> {
  if (mode !== 'professional' || !other?.isAngel) return true;
  if (session.user?.isAngelCallCouponAvailable(other)) return isStillFree(other, isVideo);
  if (mayTalkToHosts()) return canPayCall(other, isVideo, navigator);
  openCallPaywall(navigator);
  return false;
}
