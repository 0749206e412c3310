/*
 * Advances a call to the given time and lists the effects that are due. Deadlines come first, and
 * the talk is then counted on the call they leave behind. Both steps compare the new whole counts
 * with those stored in the call, so repeated ticks within the same second return the same object
 * and cause nothing twice.
 */
import { andThen } from '@/core/effects';
import { isDue } from './billing';
import { CallStatus } from './CallStatus';
import { type Call, hasHost, isProCall, isRunning, turn, wholeSeconds } from './call';
import { type Effect, type Reaction, when } from './effects';
import { giveUp, lose } from './endings';

const { Initial, Connecting, MatchDecide, MatchEnd } = CallStatus;

const DIAL_SECONDS = 40;
/** The longest wait for the voice channel. The service would hang up for both after a minute. */
const CONNECT_SECONDS = 30;
/**
 * A screen opened 95 seconds ago has 3 full half minutes.
 */
const REPORT_SECONDS = 30;
export const DECIDE_SECONDS = 30;

/** The half minutes since the screen opened. */
export const halfMinutes = ({ openedAt }: Call, now: number) =>
  Math.floor(wholeSeconds(openedAt, now) / REPORT_SECONDS);

/** Ends a status that has lasted too long. */
const deadlines: Reaction = (call, now) => {
  const { status, isOver, isOutgoing, roomCall, outcome, terms } = call;
  const elapsed = wholeSeconds(call.since, now);
  // A clock that was set back changes nothing either.
  if (elapsed <= call.elapsed) return [call];
  const next = { ...call, elapsed };
  if (status === Initial && isOutgoing && roomCall && !isOver && elapsed >= DIAL_SECONDS) {
    const getsText = isProCall(call) && terms.leavesTexts;
    // Where the caller can leave a text instead, no missed answer is noted or explained, but the
    // partner is still told to stop.
    const news: Effect[] = getsText
      ? []
      : [
          ['note', 'noAnswer'],
          ['explain', 'noAnswer'],
        ];
    return giveUp(next, now, 'callNoAnswer', ['tell', 'stop'], ...news);
  }
  // `lose` reads the same `since`. At 30 seconds its limit of 10 has passed, so the end is put
  // down to the failed connection unless friendship may be asked.
  if (status === Connecting && isRunning(call) && elapsed >= CONNECT_SECONDS)
    return andThen(lose(next, now), (over) => [over, ['note', 'callEnded'], ['tell', 'hangup']]);
  // One more second, to show the zero.
  if (status === MatchDecide && !outcome && elapsed > DECIDE_SECONDS)
    return [turn(next, now, MatchEnd, 'noAnswer')];
  return [next];
};

/** Reports and charges a talk. */
const talk: Reaction = (call, now) => {
  if (call.connectedAt === undefined || !isRunning(call)) return [call];
  const { roomCall } = call;
  const callTime = wholeSeconds(call.connectedAt, now);
  const reports = halfMinutes(call, now);
  const isPublic = roomCall?.mode === 'peep_free';
  // A begun second counts in full: 12.1 seconds make 13. Public calls stay at 0 and so are never
  // billed.
  const talkSeconds = isPublic ? 0 : Math.ceil((now - (call.talkingSince ?? now)) / 1000);
  if (callTime === call.callTime && talkSeconds === call.talkSeconds && reports === call.reports)
    return [call];
  const isBilled = (isHost: boolean) =>
    roomCall?.mode === 'professional' &&
    talkSeconds > call.talkSeconds &&
    isDue(call.talkSeconds, talkSeconds, isHost);
  // The new counts are stored along with the effects, so the next tick starts from them. A late
  // tick that jumps from 1 report to 3 sends one.
  return [
    { ...call, callTime, talkSeconds, reports },
    ...when(reports > call.reports, ['reportTalk']),
    ...when(hasHost(call) && isBilled(false), ['charge']),
    ...when(call.terms.isHost && isBilled(true), ['askEarning', talkSeconds]),
  ];
};

/** Runs everything that is due by now. */
export const passTime: Reaction = (call, now) =>
  andThen(deadlines(call, now), (next) => talk(next, now));
