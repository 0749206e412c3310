import { isPremiumChatFreemium } from '@/core/config/paidChat';
import { hasCans } from '@/core/hasCans';
import { session } from '@/core/session/state';
import { callPrice } from '@/models/callPrice';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { CalledRoom } from '../screens';
import { openCallPaywall } from './paywall';

/** A call to a host begins only when it can last so long. */
const MINUTES = 2;

export const mayTalkToHosts = (): boolean =>
  Boolean(session.user?.membership?.is_star_premium) || isPremiumChatFreemium();

/** Only members with a membership may answer paid calls, where the service says so. */
export const mustPayToAnswer = (): boolean =>
  !session.user?.membership?.is_star_premium &&
  Boolean(session.user?.starBuyWallConfig?.pay_to_answer_phone);

/** Whether the member's cans last for the beginning of a call; if not, says so. */
export async function canPayCall(host: User, isVideo: boolean, navigator: Navigator) {
  const needed = MINUTES * callPrice(host, isVideo);
  if (await hasCans(needed)) return true;
  (await catalog()).callAngelNoCansDialog(needed, navigator);
  return false;
}

/** Whether the member may talk in this room. If a membership or cans are missing for a host, offers them. */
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
