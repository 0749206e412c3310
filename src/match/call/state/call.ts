import { SECOND } from '@/core/time/units';
import { MatchStatus } from './MatchStatus';

/** The rules for the whole call. */
export interface Terms {
  /** Two new friends go on talking: no limit, and nothing to decide. */
  isContinued: boolean;
  needsApproval: boolean;
  /** Whether the app can connect the two. */
  hasVoice: boolean;
  /** How long the talk may last, in seconds. */
  limit: number;
  /** Friendship costs cans here, so there is no free decision. */
  isRestricted: boolean;
  /** The app says yes for the member. */
  autoApproves: boolean;
  /** A partner who hangs up is followed by the next search. */
  rematches: boolean;
  /** Hanging up early has consequences. */
  punishes: boolean;
  /** After a short talk the member is asked whether something was wrong. */
  asksForReport: boolean;
}

export interface MatchCall {
  readonly terms: Terms;
  readonly status: MatchStatus;
  /** The start of the status, in milliseconds since 1970, and the whole seconds since. */
  readonly since: number;
  readonly elapsed: number;
  /** The clock of the screen starts with its first full second. */
  readonly startedAt: number;
  readonly seconds: number;
  /** The member has entered the voice channel. */
  readonly hasCalled: boolean;
  /** When the partner joined. */
  readonly metAt?: number;
  /** Seconds of talk. */
  readonly talkingTime: number;
  /** The voice channel was left for good. No call events count after that. */
  readonly isOver: boolean;
  /** The screen is closed, or lies under the friends' call: it ignores all events. */
  readonly isClosed: boolean;
  readonly socketConnected: boolean;
  /** The member's yes is on its way, or has arrived. */
  readonly hasDecided: boolean;
  /** The service has the yes that the app said for the member. */
  readonly isApproved: boolean;
  readonly haveBeenBlocked: boolean;
  /** The member has reported the partner, or blocked them. */
  readonly hasReported: boolean;
  readonly hasBlocked: boolean;
  /** The server's record of the friends' call. */
  readonly next?: object;
}

export const openCall = (terms: Terms, socketConnected: boolean, now: number): MatchCall => ({
  terms,
  status: terms.needsApproval ? MatchStatus.WaitApprove : MatchStatus.WaitConnecting,
  since: now,
  elapsed: 0,
  startedAt: now + SECOND,
  seconds: -1,
  hasCalled: false,
  talkingTime: 0,
  isOver: false,
  isClosed: false,
  socketConnected,
  hasDecided: false,
  isApproved: false,
  haveBeenBlocked: false,
  hasReported: false,
  hasBlocked: false,
});

export const wholeSeconds = (from: number, now: number) => Math.floor((now - from) / SECOND);

export const turn = (call: MatchCall, now: number, status: MatchStatus): MatchCall => ({
  ...call,
  status,
  since: now,
  elapsed: 0,
});

export const talkOf = ({ metAt, isOver }: MatchCall, now: number) =>
  metAt === undefined || isOver ? undefined : Math.ceil((now - metAt) / SECOND);

/** Seconds of talk where strangers have met, otherwise seconds on this screen. */
export function ranFor(call: MatchCall, now: number): number {
  if (call.terms.isContinued || call.metAt === undefined)
    return Math.max(0, wholeSeconds(call.startedAt, now));
  return talkOf(call, now) ?? call.talkingTime;
}
