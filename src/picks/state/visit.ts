/*
 * Decides what opens when somebody in the top picks is pressed: a profile, a conversation or the
 * offer of star premium. The two ways are barred differently. openPick gives the offer only in the
 * simple variant without the membership, while openChat demands the membership in every variant.
 */
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { Alerts } from '@/ui/dialogs/Alerts';
import { openProfile } from '@/ui/members/openProfile';
import { like } from './like';

export const hasStarPremium = () => Boolean(session.user?.membership?.is_star_premium);

/** `simple` shows only who likes the member, and no face before the membership; `full` is the usual page. */
export const variant = () => session.user?.topPicksConfig?.variant || 'full';
export const isVeiled = () => variant() === 'simple' && !hasStarPremium();

export const offerStarPremium = (navigator: Navigator) =>
  new PurchaseController(navigator).showIntro('star_premium');

export function openPick(member: User, navigator: Navigator): void {
  if (isVeiled()) void offerStarPremium(navigator);
  else openProfile(member, navigator, { viewFrom: 'topPicks', onLikePress: like });
}

/** Opens the conversation with somebody who likes the member, too. */
export async function openChat(match: User, navigator: Navigator): Promise<void> {
  if (!hasStarPremium()) return offerStarPremium(navigator);
  try {
    const client = ApiClient.sharedInstance();
    const room = await client.dialProfession(match.id ?? '', { is_toppick: true });
    // An answer without a room goes to the catch below, so it ends in the same alert as a failed
    // call, and no screen is pushed.
    if (!room?.id) throw new Error();
    navigator.push({
      screen: 'views.ChatroomViewV2',
      passProps: { viewFrom: 'topPicks', roomId: room.id, roomCall: room },
    });
  } catch (error) {
    Alerts.failure(error);
  }
}
