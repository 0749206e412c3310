import { NativeBridge } from '@/core/NativeBridge';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import type { MatchStatus } from '@/realtime/match/events';
import { SocketManager } from '@/realtime/SocketManager';
import type { PlaceInLine } from './createLine';
import { isSeeking } from './line';
import { Reason } from './MatchTabEnums';
import { announce } from './matchSteps';

/** Takes up what the server remembers after a time without connection. */
export async function restoreWait(line: PlaceInLine, restored: MatchStatus): Promise<void> {
  const { status, mate, can_fast, is_using_vozoduri } = restored;
  const socket = SocketManager.sharedInstance();
  /** The member has left the line while the server could not hear it. */
  const hasLeft = line.hasSought() && !isSeeking(line.get());
  if (status === 'waiting') {
    if (hasLeft) return socket.leave({ action: 'cancel' });
    return line.happen('stillWaiting', {
      canFast: Boolean(can_fast),
      isFast: Boolean(is_using_vozoduri),
    });
  }
  if (status !== 'matched' || !mate) return line.happen('forgotten');

  const push = await NativeBridge.getInitialVOIPNotification();
  const { callState, CallState } = session;
  if (callState === CallState.Matching || callState === CallState.Calling) return;
  if (hasLeft) line.happen('refuse', mate, Reason.AlreadyLeft);
  else if (push?.mate && sameId(push.mate.id, mate.id) && !mate.already_hangup)
    return line.happen('stillMatched', { ...push.mate });
  else {
    NativeBridge.hangupCallKit();
    line.stop();
    announce('onMatchLeftRestore');
  }
  socket.markMatchStatusAsRead(mate.id);
}
