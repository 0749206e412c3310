import { NativeBridge } from '@/core/NativeBridge';
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import type { MatchStatus } from '@/realtime/match/events';
import { SocketManager } from '@/realtime/SocketManager';
import type { PlaceInLine } from './createLine';
import { announce } from './matchSteps';

/** Takes up what the server remembers after a time without connection. */
export async function restoreWait(line: PlaceInLine, restored: MatchStatus): Promise<void> {
  const { status, mate, can_fast, is_using_vozoduri } = restored;
  if (status === 'waiting')
    return line.happen('stillWaiting', {
      canFast: Boolean(can_fast),
      isFast: Boolean(is_using_vozoduri),
    });
  if (status !== 'matched' || !mate) return;

  const push = await NativeBridge.getInitialVOIPNotification();
  const { callState, CallState } = session;
  if (callState === CallState.Matching || callState === CallState.Calling) return;
  if (push?.mate && sameId(push.mate.id, mate.id) && !mate.already_hangup)
    return line.happen('stillMatched', { ...push.mate });
  NativeBridge.hangupCallKit();
  line.stop();
  announce('onMatchLeftRestore');
  SocketManager.sharedInstance().markMatchStatusAsRead(mate.id);
}
