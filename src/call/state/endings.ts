import { andThen } from '@/core/effects';
import type { MessageKey } from '@/i18n/languages';
import { CallStatus } from './CallStatus';
import { type Call, hasHost, isProCall, turn, wholeSeconds } from './call';
import { type Effect, type Explanation, type Outcome, when } from './effects';

const { Connecting, End, MatchDecide } = CallStatus;

/** The least for a real talk. */
const LONG_SECONDS = 30;
/** After so long without a connection the voice service is to blame, whoever hangs up. */
const SILENT_SECONDS = 10;

export const mayBefriend = (call: Call) =>
  call.talkSeconds >= LONG_SECONDS &&
  isProCall(call) &&
  call.terms.makesFriends &&
  !call.roomCall?.friendSuccess &&
  !hasHost(call) &&
  !call.terms.isHost;

/** Leaves the voice channel. No call events count after that. */
function silence(call: Call): Outcome {
  if (call.isOver) return [call];
  const over = { isOver: true, isEnding: false, isRinging: false, talkingSince: undefined };
  return [
    { ...call, ...over, callTime: undefined },
    ...when(call.answeredAt !== undefined, ['leaveVoice']),
  ];
}

/** Lets others call the member again. Only once, since another call may have begun since. */
export const release = (call: Call): Outcome =>
  andThen(silence(call), (over) =>
    over.isFree ? [over] : [{ ...over, isFree: true }, ['beFree']],
  );

/** Closes the call with its screen. */
export const close = (call: Call): Outcome =>
  andThen(release(call), (over) => [{ ...over, isClosed: true }]);

export const leave = (call: Call): Outcome =>
  andThen(close(call), (closed) => [
    closed,
    ...when(call.talkSeconds >= LONG_SECONDS, ['thankForCall']),
    ['goBack'],
  ]);

/** After a talk: the question of friendship, or the reason. */
export function afterTalk(call: Call, now: number): Call {
  if (mayBefriend(call)) return turn(call, now, MatchDecide, 'matchStatusDecide');
  const isUnheard = call.status === Connecting && wholeSeconds(call.since, now) >= SILENT_SECONDS;
  return turn(call, now, End, isUnheard ? 'matchStatusConnectingFail' : 'callStopDail');
}

/** The partner has left. */
export function lose(call: Call, now: number): Outcome {
  if (call.isOver || call.isEnding) return [call];
  return andThen(release(call), (over) => [
    afterTalk(over, now),
    ['record', 'callEnded'],
    ['vibrate'],
    ...when(call.terms.isHost, ['explain', 'ownCallEnded']),
    // The last minute may have been paid since the last update.
    ...when(call.bill.earning !== undefined, ['askEarning', call.talkSeconds]),
  ]);
}

/** The caller no longer pays. */
export const stopPaidCall = (call: Call, now: number, explanation: Explanation): Outcome =>
  andThen(release(call), (over) => [
    turn(over, now, End, 'callAngelEndedDialog_title'),
    ['record', 'callEnded'],
    ['vibrate'],
    ['explain', explanation],
    ['tell', 'hangup'],
  ]);

/** An outgoing call stays unanswered. */
export const giveUp = (call: Call, now: number, line: MessageKey, ...effects: Effect[]): Outcome =>
  andThen(release(call), (over) => [turn(over, now, End, line), ...effects]);
