import { andThen } from '@/core/effects';
import type { MessageKey } from '@/i18n/languages';
import { CallStatus } from './CallStatus';
import { type Call, hasHost, isProCall, turn, wholeSeconds } from './call';
import { type Effect, type Explanation, type Outcome, when } from './effects';

const { Connecting, End, MatchDecide } = CallStatus;

/** A talk that counts. */
const LONG_SECONDS = 30;
/** After so long without a word from the voice service it is to blame, whoever gives up first. */
const SILENT_SECONDS = 10;

export const mayBefriend = (call: Call) =>
  call.talkSeconds >= LONG_SECONDS &&
  isProCall(call) &&
  call.terms.makesFriends &&
  !call.roomCall?.friendSuccess &&
  !hasHost(call) &&
  !call.terms.isHost;

/** The voice channel is left. Nothing that belongs to a call happens after that. */
function silence(call: Call): Outcome {
  if (call.isOver) return [call];
  const over = { isOver: true, isEnding: false, isRinging: false, talkingSince: undefined };
  return [
    { ...call, ...over, callTime: undefined },
    ...when(call.answeredAt !== undefined, ['leaveVoice']),
  ];
}

/** The member can be called again. That happens once, since another call may have begun by the next time. */
export const release = (call: Call): Outcome =>
  andThen(silence(call), (over) =>
    over.isFree ? [over] : [{ ...over, isFree: true }, ['beFree']],
  );

/** The screen goes, and with it whatever is left of the call. */
export const close = (call: Call): Outcome =>
  andThen(release(call), (over) => [{ ...over, isClosed: true }]);

export const leave = (call: Call): Outcome =>
  andThen(close(call), (closed) => [
    closed,
    ...when(call.talkSeconds >= LONG_SECONDS, ['thankForCall']),
    ['goBack'],
  ]);

/** The talk has ended: what is there to decide, or to read? */
export function afterTalk(call: Call, now: number): Call {
  if (mayBefriend(call)) return turn(call, now, MatchDecide, 'matchStatusDecide');
  const isUnheard = call.status === Connecting && wholeSeconds(call.since, now) >= SILENT_SECONDS;
  return turn(call, now, End, isUnheard ? 'matchStatusConnectingFail' : 'callStopDail');
}

/** The other one has gone. */
export function lose(call: Call, now: number): Outcome {
  if (call.isOver || call.isEnding) return [call];
  return andThen(release(call), (over) => [
    afterTalk(over, now),
    ['record', 'callEnded'],
    ['vibrate'],
    ...when(call.terms.isHost, ['explain', 'ownCallEnded']),
    // The last minute may have been paid since the host was told.
    ...when(call.bill.earning !== undefined, ['askEarning', call.talkSeconds]),
  ]);
}

/** Nobody pays for the call any more. */
export const stopPaidCall = (call: Call, now: number, explanation: Explanation): Outcome =>
  andThen(release(call), (over) => [
    turn(over, now, End, 'callAngelEndedDialog_title'),
    ['record', 'callEnded'],
    ['vibrate'],
    ['explain', explanation],
    ['tell', 'hangup'],
  ]);

/** Nobody has taken the member's call. */
export const giveUp = (call: Call, now: number, line: MessageKey, ...effects: Effect[]): Outcome =>
  andThen(release(call), (over) => [turn(over, now, End, line), ...effects]);
