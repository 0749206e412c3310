import { andThen } from '@/core/effects';
import { type MatchCall, ranFor, turn } from './call';
import {
  type Effect,
  type Happening,
  type Happenings,
  type Outcome,
  type Reaction,
  when,
} from './effects';
import {
  close,
  DECISION_SECOND,
  ends,
  farewell,
  giveUp,
  hangUp,
  isSettled,
  leave,
  partnerLeft,
  silence,
} from './endings';
import { MatchStatus } from './MatchStatus';
import { passTime } from './passTime';

const { WaitConnecting, WaitTooLong, MatcherLeave, Talking, OtherIsBusy, End } = MatchStatus;
const { Decide, DecideResponse, DecideFailed, WillPlay, BeHangupAndMatchAgain, BeBlocked } =
  MatchStatus;
const { FriendAway } = MatchStatus;

const EARLY_SECOND = 10;

const isWaiting = ({ status }: MatchCall) =>
  status === WaitConnecting || status === WaitTooLong || status === MatcherLeave;

/** Whether the next search is about to begin. */
const isLeading = ({ status }: MatchCall) =>
  status === BeHangupAndMatchAgain || status === BeBlocked;

const reactions: { readonly [H in Happening]: Reaction<Happenings[H]> } = {
  tick: passTime,

  joined: (call, now) =>
    call.metAt === undefined && !call.isOver && isWaiting(call)
      ? [
          { ...turn(call, now, Talking), metAt: now },
          ['vibrate'],
          ['record', 'connected'],
          ['confirmTalk'],
          ['reportTalk'],
        ]
      : [call],
  partnerGone(call, now) {
    if (!isWaiting(call) || call.isOver) return [call];
    if (call.status !== MatcherLeave) return [turn(call, now, MatcherLeave)];
    // A friend was there a moment ago: if still gone at the second check, they have left.
    return call.terms.isContinued ? giveUp(call, now) : [call];
  },
  forgotten: (call, now) => (call.isOver ? [call] : partnerLeft(call, now)),
  partnerHungUp: partnerLeft,
  busy(call, now, isBusy) {
    const [from, to] = isBusy ? [Talking, OtherIsBusy] : [OtherIsBusy, Talking];
    return [call.status === from ? turn(call, now, to) : call];
  },
  blocked: (call, now) => [
    {
      // Keeps the countdown to the next search.
      ...(isLeading(call) ? { ...call, status: BeBlocked } : turn(call, now, BeBlocked)),
      haveBeenBlocked: true,
    },
  ],
  connection: (call, _, socketConnected) => [{ ...call, socketConnected }],
  decided(call, now, { success, mate }) {
    if (call.status === WillPlay || call.status === FriendAway) return [call];
    return andThen(silence(call), (over) => [
      { ...turn(over, now, success ? WillPlay : DecideFailed), next: mate },
    ]);
  },
  unsent: (call) => [{ ...call, hasDecided: false }, ['explain', 'isUnsent']],
  approved: (call) => [{ ...call, isApproved: true }],
  called: (call, now) => (ends.includes(call.status) ? leave(call, now) : [call]),

  hangup(call, now) {
    if (call.isOver) return [call];
    const { isContinued, punishes, asksForReport } = call.terms;
    const ran = ranFor(call, now);
    const isJudged = !isContinued && !call.hasReported;
    const questions = [
      ...when(isJudged && punishes && ran <= EARLY_SECOND, ['warn']),
      ...when(isJudged && !punishes && asksForReport && ran <= DECISION_SECOND, ['askForReport']),
    ];
    return andThen(hangUp(call, now), (over) => [
      over,
      ...(questions.length > 0 && over.isClosed ? farewell(call, now) : []),
      ...questions,
    ]);
  },
  /** Leaving hangs up, too: the partner isn't left alone. */
  leave(call, now) {
    const news = [...when(isLeading(call), ['cancelRematch']), ...when(!call.isOver, ['hangup'])];
    return andThen([call, ...news], () => leave(call, now));
  },
  yes(call) {
    const { status, hasDecided, socketConnected } = call;
    if (hasDecided || (status !== Decide && status !== DecideResponse)) return [call];
    return [
      { ...call, status: DecideResponse, hasDecided: socketConnected },
      ['record', 'yes'],
      socketConnected ? ['decide', 'yes'] : ['explain', 'isOffline'],
    ];
  },
  no: (call, now) =>
    call.status === Decide
      ? andThen<MatchCall, Effect>(
          [{ ...call, status: End }, ['record', 'no'], ['decide', 'no']],
          (decided) => leave(decided, now),
        )
      : [call],
  report: (call) => [{ ...call, hasReported: true }],
  block(call, now) {
    const blocking = { ...call, hasReported: true, hasBlocked: true };
    return call.isOver ? close(blocking, now) : hangUp(blocking, now);
  },
  close: (call) =>
    andThen([call, ...when(!call.isOver, ['hangup'])], () =>
      andThen(silence(call), (over) => [{ ...over, isClosed: true }, ['beFree']]),
    ),
};

/** The only place where a match call changes. */
export const step = <H extends Happening>(
  call: MatchCall,
  now: number,
  happening: H,
  ...payload: Happenings[H]
): Outcome =>
  call.isClosed
    ? [call]
    : andThen(reactions[happening](call, now, ...payload), (next) => [
        next,
        ...when(isSettled(next) && !isSettled(call), ['beFree']),
      ]);
