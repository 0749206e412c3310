import type { Subscription } from '@/core/EventBus';
import { NativeBridge } from '@/core/NativeBridge';
import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { appState } from '@/platform/appState';
import { onDeviceEvent } from '@/platform/deviceEvents';
import type { MatchNews, MatchStatus } from '@/realtime/match/events';
import { SocketManager } from '@/realtime/SocketManager';
import type { PlaceInLine } from './createLine';
import { isSeeking } from './line';
import { Reason } from './MatchTabEnums';
import { announce } from './matchSteps';

/** Resumes the server's state after a lost connection. */
export function restoreWait(line: PlaceInLine, restored: MatchStatus): void {
  const { status, mate, can_fast, is_using_vozoduri } = restored;
  const socket = SocketManager.sharedInstance();
  /** The member left the line without a connection. */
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

/** The partner declined on the phone's own call screen, perhaps before there was a connection. */
let declined: Id | undefined;

/** Enters a match found meanwhile, if it still exists. */
function takeUp(line: PlaceInLine, mate: NonNullable<MatchStatus['mate']>, hasLeft: boolean): void {
  const { callState, CallState } = session;
  if (callState === CallState.Matching || callState === CallState.Calling) return;
  const socket = SocketManager.sharedInstance();
  const isUnwanted = hasLeft || sameId(mate.id, declined);
  if (!isUnwanted && appState() === 'background') {
    // In the background the member has not seen the match. Their return asks again.
    socket.disconnect();
    return;
  }
  if (isUnwanted) line.happen('refuse', mate, Reason.AlreadyLeft);
  else if (!mate.already_hangup) line.happen('stillMatched', mate);
  else {
    NativeBridge.hangupCallKit(mate.id);
    line.stop();
    announce('onMatchLeftRestore');
  }
  socket.markMatchStatusAsRead(mate.id);
}

/**
 * An app that was started anew may hear of its partner before the service has told that the member still waits. To the
 * line it would be somebody who comes too late.
 */
export function hearOfPartner(line: PlaceInLine, news: MatchNews): void {
  const isEarly = !line.hasSought() && !isSeeking(line.get());
  if (isEarly && news.success && news.mate && session.callState === session.CallState.None)
    takeUp(line, news.mate, false);
  else line.happen('found', news);
}

/** iPhones ring by themselves for a partner found in the background, and take the answer. */
export function followPhone(line: PlaceInLine): Subscription[] {
  const socket = SocketManager.sharedInstance();
  async function enter() {
    const { mate } = (await NativeBridge.getInitialVOIPNotification()) ?? {};
    if (!mate) return;
    line.happen('stillMatched', mate);
    socket.connect();
  }
  void enter();
  return [
    onDeviceEvent('JoinStarCall', enter),
    onDeviceEvent('LeaveStarCall', ({ mate }) => {
      // A running match hangs up by itself.
      if (!mate || session.callState === session.CallState.Matching) return;
      declined = mate.id;
      line.stop();
      line.happen('refuse', mate, Reason.Skip);
      socket.connect();
    }),
  ];
}
