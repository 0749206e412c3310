import { isPremiumChatFreemium } from '@/core/config/paidChat';
import { hasCans } from '@/core/hasCans';
import { session } from '@/core/session/state';
import { callPrice } from '@/models/callPrice';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { CalledRoom } from '../screens';
import { openCallPaywall } from './paywall';

/** The least that a caller must be able to pay a host. */
const MINUTES = 2;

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

/** Whether the member may talk in this room. For hosts, offers a missing membership or cans. */
export async function mayTalkIn(
  { mode, other }: CalledRoom,
  isVideo: boolean,
  navigator: Navigator,
): Promise<boolean> {
  const isFree = other && session.user?.isAngelCallCouponAvailable(other);
  if (mode !== 'professional' || !other?.isAngel || isFree) return true;
  if (mayTalkToHosts()) return canPayCall(other, isVideo, navigator);
  openCallPaywall(navigator);
  return false;
}
