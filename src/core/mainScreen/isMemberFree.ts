import { isScreenCovered } from '@/platform/coverings';
import { canCloseTop } from '@/platform/navigator/navigator';
import { isInLiveRoom } from '../session/liveRoom';
import { session } from '../session/state';

/**
 * Nothing comes up by itself over what the member has opened, nor over new terms that they have to agree to first.
 * Whoever waits for an answer of the service first looks again afterwards: the member may have gone on meanwhile.
 */
export const isMemberFree = () =>
  session.callState === session.CallState.None &&
  !session.callingViewOpened &&
  !isInLiveRoom() &&
  !session.user?.requireConfirmTos &&
  !canCloseTop() &&
  !isScreenCovered();
