import { ApiClient } from '@/api/ApiClient';
import { retryUntilAnswered } from '@/api/retry';
import { isRefusal } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { isSeeking, takeCallStep } from '@/core/session/callState';
import { isBusyInRoom } from '@/core/session/liveRoom';
import { type Id, session } from '@/core/session/state';
import { KivoLiveManager } from '@/lobby/KivoLiveManager';
import { CallingType, emitRecordListChanged } from '@/messenger/recordListChanged';
import { isOnVideo, type RoomCall } from '@/models/RoomCall';
import type { Navigator } from '@/platform/navigator/types';
import { joinWindows } from '@/platform/otherWindows';
import type { CallEvent } from '@/realtime/member/callEvents';
import { isOnAir } from '@/realtime/room/isOnAir';
import { answer, decline, isPaid } from './answerCall';
import { hasEnded } from './call';
import { idOf, routesOf } from './callRoutes';
import { openCallingView } from './openCallingView';
import { mustPayToAnswer } from './premiumChat';
import { type IncomingActions, showBanner, showDialog } from './showIncoming';

declare module '@/core/EventBus' {
  interface Events {
    /** A call comes in for the member. */
    incomingCall: RoomCall;
    /** Closes a screen whose call has ended, for the next call. */
    DismissCallingViewIfNeeded: undefined;
  }
}

/** The service ends unanswered calls after a minute, but its news may get lost. */
const LONGEST_RING_MS = 70_000;

const { CallIn } = CallingType;

/** Neither over nor answered, on whichever phone of the member. */
const stillRings = (call: RoomCall) => !call.call?.acceptTime && !hasEnded(call);

/** In a call or a match. Live rooms have the same state, but can be left for a call. */
function isTalking(): boolean {
  const { callState, CallState } = session;
  return callState === CallState.Matching || (callState === CallState.Calling && !isBusyInRoom());
}

const isRung = () => session.callState === session.CallState.Ringing;

/** Resets the state after a call that never reached the calling screen. */
function stopBeingRung(): void {
  if (isRung()) takeCallStep('endCall');
}

/** Handles incoming calls, whichever way they are announced. */
export function createIncoming() {
  /** The newest calls announced and shown, so that neither happens twice. */
  let roomCallId: Id | undefined;
  let shownId: Id | undefined;
  /** The call answered on the phone's own call screen. */
  let answeredId: Id | undefined;
  /** The call given up by its caller or ended on the phone's own call screen, perhaps while it was still loading. */
  let overId: Id | undefined;
  /** The call waiting for an answer, and how to hide its banner or dialog. */
  let waiting: RoomCall | undefined;
  let hide: (() => void) | undefined;
  let silence: ReturnType<typeof setTimeout> | undefined;
  const waitingWith = (rid?: Id) => (waiting && sameId(rid, idOf(waiting)) ? waiting : undefined);

  /** Claims the waiting call. False after the caller gave up or the member chose. */
  function take(call: RoomCall): boolean {
    if (waiting !== call) return false;
    waiting = undefined;
    clearTimeout(silence);
    hide?.();
    hide = undefined;
    NativeBridge.silenceCallKit(idOf(call));
    return true;
  }

  /** Stops the ringing, and notes a missed call. */
  function miss(call: RoomCall): void {
    if (!take(call)) return;
    stopBeingRung();
    const tell = (newest: RoomCall | null) => {
      const { acceptTime, declineTime } = newest?.call ?? {};
      // The member's other phone may have taken it.
      if (!acceptTime && !declineTime) emitRecordListChanged(newest ?? call, 'missedCall', CallIn);
    };
    routesOf(call)
      .show(idOf(call))
      .then(tell, () => tell(call));
  }

  // The call may have ended while news were missed.
  EventBus.addListener('NewsMissed', async () => {
    const call = waiting;
    if (!call) return;
    const newest = await routesOf(call)
      .show(idOf(call))
      .catch(() => undefined);
    if (newest && !stillRings(newest)) miss(call);
  });

  async function handleHasCall(rid: Id, isRandomTextRoomCall = false): Promise<void> {
    const call = await routesOf({ isRandomTextRoomCall })
      .show(rid)
      .catch(() => undefined);
    if (!call?.call) return;
    if (hasEnded(call) || sameId(idOf(call), overId)) {
      NativeBridge.hangupCallKit(rid);
      return;
    }
    // The phone's own call screen doesn't know yet that it is a video call.
    if (isOnVideo(call)) NativeBridge.announceVideo(rid);
    if (!stillRings(call)) return NativeBridge.silenceCallKit(rid);
    if (isTalking() || isRung() || hide || sameId(idOf(call), roomCallId)) return;
    roomCallId = idOf(call);
    takeCallStep('ring');
    EventBus.emit('incomingCall', Object.assign(call, { isRandomTextRoomCall }));
  }

  /** The service tells the member's other phones, but not a browser's other windows. */
  const tellWindows = joinWindows('taken-calls', (id) => {
    const call = waitingWith(id);
    if (call && take(call)) stopBeingRung();
  });
  function choose(call: RoomCall): boolean {
    const isInTime = take(call);
    if (isInTime) tellWindows(String(idOf(call)));
    return isInTime;
  }

  const actionsFor = (call: RoomCall, navigator: Navigator): IncomingActions => ({
    isWaiting: () => waiting === call,
    async answer(acceptPhone: boolean) {
      if (!choose(call)) return;
      await answer(call, acceptPhone, navigator).catch(() => {});
      stopBeingRung();
    },
    decline() {
      if (!choose(call)) return;
      stopBeingRung();
      void decline(call);
    },
    drop() {
      const isInTime = take(call);
      if (isInTime) stopBeingRung();
      return isInTime;
    },
  });

  /** The call is over without having opened. Another one may ring on. */
  function end(rid?: Id): void {
    overId = rid;
    NativeBridge.hangupCallKit(rid);
    const call = waitingWith(rid);
    if (call) take(call);
    if (!waiting) stopBeingRung();
  }

  /** Whether the call answered on the phone's own screen has neither opened nor ended yet. */
  const isAwaited = (rid: Id) =>
    sameId(rid, answeredId) && !sameId(rid, shownId) && !sameId(rid, overId);

  /** Opens that call, or ends it if it is over. Rejects without a connection. */
  async function takeUp(rid: Id): Promise<void> {
    if (!isAwaited(rid)) return;
    const call =
      waitingWith(rid) ??
      (await routesOf({ isRandomTextRoomCall: false })
        .show(rid)
        .catch((error) => {
          if (isRefusal(error)) return undefined;
          throw error;
        }));
    // The match server may have told of it first, or the member has hung up.
    if (!isAwaited(rid)) return;
    const isOpen = call?.call && stillRings(call) && !isTalking() && !isOnAir();
    if (isOpen) EventBus.emit('incomingCall', call);
    else end(rid);
  }

  /** Opens an already answered call, and silences any other. */
  function enter(call: RoomCall, navigator: Navigator): void {
    if (waiting) take(waiting);
    EventBus.emit('DismissCallingViewIfNeeded');
    const isVideoCall = isOnVideo(call);
    openCallingView(navigator, { type: 'callIn', roomCall: call, acceptPhone: true, isVideoCall });
    stopBeingRung();
  }

  return {
    /** Loads a ringing call, and announces it unless it is over, known, or comes at a bad time. */
    handleHasCall,

    /** Takes over a call answered on the phone's own screen, perhaps before the app knew of it. */
    handleVOIPCall(rid: Id): void {
      if (sameId(rid, answeredId)) return;
      answeredId = rid;
      if (sameId(rid, shownId)) shownId = undefined;
      takeCallStep('ring');
      quietly(() => retryUntilAnswered(() => takeUp(rid)));
      // Without a connection nobody tells that the caller has given up.
      setTimeout(() => isAwaited(rid) && end(rid), LONGEST_RING_MS);
    },

    /** Handles the caller giving up. */
    handleCallEvents({ type, rid, random_text_rid }: CallEvent): void {
      if (type !== 'stop') return;
      const id = rid ?? random_text_rid;
      const call = waitingWith(id);
      if (call) miss(call);
      end(id);
    },

    /** Shows a call: as a banner, as a dialog if it is paid, or at once if already answered. */
    async presentIncomingCall(call: RoomCall, navigator: Navigator): Promise<void> {
      const id = idOf(call);
      const isAnswered = sameId(id, answeredId);
      if (isTalking() || (hide && !isAnswered)) return;
      if (sameId(id, shownId) || sameId(id, overId)) return;
      shownId = id;
      roomCallId = id;
      if (isAnswered) return enter(call, navigator);
      waiting = call;
      clearTimeout(silence);
      silence = setTimeout(() => miss(call), LONGEST_RING_MS);
      if (isOnAir() || (await KivoLiveManager.shareInstance().isWatchingLive())) {
        stopBeingRung();
        return;
      }
      const isRungByPhone = await NativeBridge.isRungByPhone(id);
      if (waiting !== call) return;
      takeCallStep('ring');
      // Loads the screen before the answer.
      void import('../screens/CallingView');

      if (isRungByPhone) {
        hide = () => {};
        return;
      }
      EventBus.emit('DismissCallingViewIfNeeded');
      const actions = actionsFor(call, navigator);
      const isFriendly = !isPaid(call) || isSeeking();
      if (!isFriendly && mustPayToAnswer()) return actions.answer(false);
      const shown = await (isFriendly ? showBanner : showDialog)(call, actions, navigator);
      // It may have been taken while the dialog was loading.
      if (waiting === call) hide = shown;
      else shown();
    },

    /** The call was ended on the phone's own screen. An open calling screen hears that, too, and hangs up itself. */
    skipCall(rid: Id): void {
      if (isTalking() && sameId(rid, shownId)) return;
      end(rid);
      // A phone just woken may not be connected yet.
      quietly(() => retryUntilAnswered(() => ApiClient.sharedInstance().roomHistoriesDecline(rid)));
    },
  };
}
