import { rejectAfter } from '@/api/rejectAfter';
import { leaveLine } from '@/core/session/callState';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { StarInvitation } from '@/core/tracking/TrackingEvents';
import { Strings } from '@/i18n/Strings';
import type { RoomCall } from '@/models/RoomCall';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { NotiType } from '@/ui/dialogs/NotiType';
import { OLNotificationBuilder } from '@/ui/dialogs/OLNotificationBuilder';
import { isPaid } from './answerCall';
import { hasCoupon } from './premiumChat';
import { startRinging } from './startRinging';

/** What the member can do with a call that rings. */
export interface IncomingActions {
  /** Whether it still waits for an answer. */
  isWaiting(): boolean;
  answer(acceptPhone: boolean): Promise<void>;
  decline(): void;
  /** Ends the ringing here without an answer. False when it was over already. */
  drop(): boolean;
}

/** How long the dialog waits for the coupons. */
const PATIENCE_SECONDS = 0.5;

/** Shows the caller at the upper edge until the member chooses. Resolves with how to hide the banner. */
export async function showBanner(
  call: RoomCall,
  { answer, decline, drop }: IncomingActions,
  navigator: Navigator,
): Promise<() => void> {
  const answerAsFriend = (acceptPhone: boolean) => async () => {
    leaveLine();
    if (isPaid(call) || !session.user?.shouldVerifyGuest()) return answer(acceptPhone);
    if (drop()) (await catalog()).guestVerified(navigator);
  };
  new OLNotificationBuilder(navigator)
    .setType(NotiType.Call)
    .setRoomCallActions(call, answerAsFriend(false), answerAsFriend(true), decline)
    .show();
  return OLNotificationBuilder.dismissGlobal;
}

/** Lets a paid call ring with a dialog. Resolves with how to hide it. */
export async function showDialog(
  call: RoomCall,
  { isWaiting, answer, decline }: IncomingActions,
  navigator: Navigator,
): Promise<() => void> {
  const { incomingStarCall } = await catalog();
  // The dialog names the price where no coupon pays.
  if (call.other) await rejectAfter(PATIENCE_SECONDS, hasCoupon(call.other)).catch(() => {});
  if (!isWaiting()) return () => {};
  const choose = (event: string, then: () => unknown) => () => {
    if (!isWaiting()) return;
    EventTracker.trackEvent(event);
    then();
  };
  const dialog = incomingStarCall(
    call,
    [
      { text: Strings.skip, onPress: choose(StarInvitation.Skip, decline) },
      { text: Strings.startChat, onPress: choose(StarInvitation.Accept, () => answer(true)) },
    ],
    navigator,
  );
  const stopRinging = startRinging();
  EventTracker.trackEvent(StarInvitation.Show);
  return () => {
    stopRinging();
    dialog.dismiss();
  };
}
