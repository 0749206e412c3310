import { Constants } from '@/core/Constants';
import { andThen } from '@/core/effects';
import { talkOf, turn, wholeSeconds } from './call';
import { type Outcome, type Reaction, when } from './effects';
import { close, end, ends, farewell, giveUp, isSettled } from './endings';
import { MatchStatus } from './MatchStatus';

const { WaitApprove, WaitConnecting, WaitTooLong, Decide, DecideResponse, DecideNoResponse } =
  MatchStatus;
const { WithoutDecide, WillPlay, BeHangupAndMatchAgain, BeBlocked, End } = MatchStatus;
const { NEED_APPROVE_SECOND, WAIT_LONG_SECOND, DECIDE_SECOND, WILL_PLAY_SECOND } = Constants;

/** Time for the screen to open. */
const OPENING_MS = 500;
const CHECK_SECONDS = 5;
const REPORT_SECONDS = 30;
const EMPTY_ROOM_SECOND = 20;
const UNLOCK_SECOND = 30;
/** Seconds before the limit at which the phone reminds the member. */
const REMINDERS = [60, 10];
const FILTER_TICKET_SECOND = 60;
export const REMATCH_SECONDS = 3;

const enter: Reaction = (call, now) => [
  { ...turn(call, now, WaitConnecting), hasCalled: true },
  ['enterVoice'],
  ['record', 'call'],
];

const rematch: Reaction = (call, now) => close(call, now, ...farewell(call, now), ['rematch']);
const goOn: Reaction = (call, now) => [
  { ...turn(call, now, End), isClosed: true },
  ['goOn', call.next ?? {}],
];
const becomes =
  (status: MatchStatus): Reaction =>
  (call, now) => [turn(call, now, status)];

/** The longest time in a status, and the reaction after it. */
const deadlines: { readonly [S in MatchStatus]?: readonly [seconds: number, then: Reaction] } = {
  [WaitApprove]: [NEED_APPROVE_SECOND + 1, enter],
  [WaitConnecting]: [WAIT_LONG_SECOND + 1, becomes(WaitTooLong)],
  // One more second, to show the zero.
  [Decide]: [DECIDE_SECOND + 1, becomes(WithoutDecide)],
  [DecideResponse]: [DECIDE_SECOND, becomes(DecideNoResponse)],
  [WillPlay]: [WILL_PLAY_SECOND + 1, goOn],
  [BeHangupAndMatchAgain]: [REMATCH_SECONDS, rematch],
  [BeBlocked]: [REMATCH_SECONDS, rematch],
};

/** The periodic checks, by the screen's seconds. */
const everySecond: Reaction = (call, now) => {
  const seconds = wholeSeconds(call.startedAt, now);
  if (seconds <= call.seconds) return [call];
  // A late tick may skip seconds.
  const passed = (every: number) => Math.floor(seconds / every) > Math.floor(call.seconds / every);
  const { metAt, isOver, terms, status } = call;
  const next = { ...call, seconds };
  const effects = [
    // This also tells the service that the member is still there.
    ...when(!ends.includes(status) && passed(CHECK_SECONDS), ['checkOnline']),
    ...when(!isOver && metAt !== undefined && passed(REPORT_SECONDS), ['reportTalk']),
    ...when(call.seconds < UNLOCK_SECOND && seconds >= UNLOCK_SECOND, ['unlockStarTab']),
  ];
  const isAlone = terms.hasVoice && !isOver && metAt === undefined;
  return isAlone && seconds >= EMPTY_ROOM_SECOND
    ? andThen([next, ...effects], (empty) => giveUp(empty, now))
    : [next, ...effects];
};

const talk: Reaction = (call, now) => {
  const talkingTime = talkOf(call, now);
  if (talkingTime === undefined || talkingTime === call.talkingTime) return [call];
  const { isContinued, isRestricted, limit } = call.terms;
  const next = { ...call, talkingTime };
  if (isContinued) return [next];
  if (talkingTime > limit)
    // The hang-up must reach the partner before any yes: after both, it would end the new friends' call.
    return andThen(
      [call, ['vibrate'], ...when(isRestricted, ['record', 'hangup'], ['hangup'])],
      () => end(call, now),
    );
  const isReminded = REMINDERS.some(
    (left) => call.talkingTime < limit - left && talkingTime >= limit - left,
  );
  return [
    next,
    ...when(talkingTime >= FILTER_TICKET_SECOND, ['useFilterTicket']),
    ...when(isReminded, ['vibrate']),
  ];
};

const statusTime: Reaction = (call, now) => {
  if (!call.hasCalled && call.status === WaitConnecting && !call.isOver)
    return now - call.since < OPENING_MS
      ? [call]
      : andThen([call, ['clearScreen']], () => enter(call, now));
  const elapsed = wholeSeconds(call.since, now);
  if (elapsed <= call.elapsed) return [call];
  const [seconds, then] = deadlines[call.status] ?? [];
  const isDue = then && elapsed >= (seconds ?? 0) && !isSettled(call);
  return isDue ? then(call, now) : [{ ...call, elapsed }];
};

/** Runs everything that is due by now. */
export const passTime: Reaction = (call, now) =>
  [everySecond, talk, statusTime].reduce<Outcome>(
    (outcome, react) => andThen(outcome, (next) => (next.isClosed ? [next] : react(next, now))),
    [call],
  );
