import { NativeBridge } from '@/core/NativeBridge';
import { session } from '@/core/session/state';
import type { MatchStatus } from '@/realtime/match/events';
import { SocketManager } from '@/realtime/SocketManager';
import type { PlaceInLine } from './createLine';
import { isSeeking } from './line';
import { Reason } from './MatchTabEnums';
import { announce } from './matchSteps';

/** Takes up what the server remembers after a time without connection. */
export function restoreWait(line: PlaceInLine, restored: MatchStatus): void {
  const { status, mate, can_fast, is_using_vozoduri } = restored;
  const socket = SocketManager.sharedInstance();
  /** The member has left the line while the server could not hear it. */
  const hasLeft = line.hasSought() && !isSeeking(line.get());
  if (status === 'waiting') {
    if (hasLeft) socket.leave({ action: 'cancel' });
    else
      line.happen('stillWaiting', {
        canFast: Boolean(can_fast),
        isFast: Boolean(is_using_vozoduri),
      });
  } else if (status === 'matched' && mate) takeUp(line, mate, hasLeft);
  else line.happen('forgotten');
}

/** A partner was found meanwhile, and may still be there. */
function takeUp(line: PlaceInLine, mate: NonNullable<MatchStatus['mate']>, hasLeft: boolean): void {
  const { callState, CallState } = session;
  if (callState === CallState.Matching || callState === CallState.Calling) return;
  if (hasLeft) line.happen('refuse', mate, Reason.AlreadyLeft);
  else if (!mate.already_hangup) line.happen('stillMatched', mate);
  else {
    NativeBridge.hangupCallKit();
    line.stop();
    announce('onMatchLeftRestore');
  }
  SocketManager.sharedInstance().markMatchStatusAsRead(mate.id);
}
