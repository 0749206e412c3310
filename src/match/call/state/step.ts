import { Constants } from '@/core/Constants';
import { andThen } from '@/core/effects';
import type { MatchCall } from './call';
import type { Effect, Happening, Happenings } from './effects';
import { MatchStatus } from './MatchStatus';

type Outcome = readonly [MatchCall, ...Effect[]];
type Reaction<Args extends unknown[] = []> = (
  call: MatchCall,
  now: number,
  ...payload: Args
) => Outcome;

const { WaitApprove, WaitConnecting, WaitTooLong, MatcherLeave, Talking, OtherIsBusy } =
  MatchStatus;
const { Decide, DecideResponse, DecideNoResponse, DecideFailed, WithoutDecide } = MatchStatus;
const { AutoApprove, WillPlay, BeHangup, BeHangupAndMatchAgain, BeBlocked, End } = MatchStatus;
const { NEED_APPROVE_SECOND, WAIT_LONG_SECOND, DECIDE_SECOND, WILL_PLAY_SECOND } = Constants;

/** Nothing follows by itself, however long the member reads how it has ended. */
const ends: readonly MatchStatus[] = [
  BeHangup,
  WithoutDecide,
  DecideNoResponse,
  DecideFailed,
  AutoApprove,
];

const SECOND = 1_000;
/** The screen has come to rest by then. */
const OPENING_MS = 500;
const CHECK_SECONDS = 5;
const REPORT_SECONDS = 30;
const EMPTY_ROOM_SECOND = 20;
const UNLOCK_SECOND = 30;
/** Seconds before the limit at which the phone reminds the member. */
const REMINDERS = [60, 10];
const FILTER_TICKET_SECOND = 60;
/** A shorter talk leads to no decision. */
const DECISION_SECOND = 30;
const EARLY_SECOND = 10;
const AD_SECOND = 60;
export const REMATCH_SECONDS = 3;

const wholeSeconds = (from: number, now: number) => Math.floor((now - from) / SECOND);

const turn = (call: MatchCall, now: number, status: MatchStatus): MatchCall => ({
  ...call,
  status,
  since: now,
  elapsed: 0,
});

const when = (isSo: boolean, ...effects: Effect[]) => (isSo ? effects : []);

const talkOf = ({ metAt, isOver }: MatchCall, now: number) =>
  metAt === undefined || isOver ? undefined : Math.ceil((now - metAt) / SECOND);

/** Seconds of talk where strangers have met, otherwise seconds on this screen. */
function ranFor(call: MatchCall, now: number): number {
  if (call.terms.isContinued || call.metAt === undefined)
    return Math.max(0, wholeSeconds(call.startedAt, now));
  return talkOf(call, now) ?? call.talkingTime;
}

const silence = (call: MatchCall): Outcome =>
  call.isOver ? [call] : [{ ...call, isOver: true }, ['leaveVoice']];

const close: Reaction<Effect[]> = (call, now, ...last) => {
  const hasAd = call.terms.isContinued || ranFor(call, now) >= AD_SECOND;
  return andThen(silence(call), (silent) => [
    { ...silent, isClosed: true },
    ['backToTab', hasAd],
    ...last,
  ]);
};

const farewell = (call: MatchCall, now: number): Effect =>
  call.terms.isContinued ? ['goodMatch'] : ['endMatch', ranFor(call, now)];
const leave: Reaction = (call, now) => close(call, now, farewell(call, now));

const enter: Reaction = (call, now) => [
  { ...turn(call, now, WaitConnecting), hasCalled: true },
  ['enterVoice'],
  ['record', 'call'],
];

/** The talk is over, or will not come about: `byMember` when the member wanted it so. */
function end(call: MatchCall, now: number, byMember = false): Outcome {
  if (call.isOver) return [call];
  const { isContinued, rematches, autoApproves, hasVoice } = call.terms;
  // The phone may have slept on the way to a partner who was never met.
  const ran = hasVoice && call.metAt === undefined ? 0 : ranFor(call, now);
  const silent = silence(call);
  const to = (status: MatchStatus) => andThen(silent, (over) => [turn(over, now, status)]);

  // That notice stays for its time.
  if (call.status === BeBlocked) return silent;
  if (isContinued) return byMember ? close(call, now, ['goodMatch']) : to(BeHangup);
  if (ran < DECISION_SECOND) {
    if (byMember) return close(call, now);
    return to(rematches ? BeHangupAndMatchAgain : BeHangup);
  }
  // Nobody has to decide about somebody whom they have just blocked.
  const next = call.hasBlocked ? close(call, now) : to(Decide);
  const remembered = andThen<MatchCall, Effect>(next, (after) => [after, ['clearHangupRecord']]);
  return autoApproves && !call.hasBlocked
    ? andThen(remembered, (deciding) => sayYes(deciding, AutoApprove))
    : remembered;
}

const hangUp: Reaction = (call, now) =>
  andThen([call, ['useMatchTicket', true, 0], ['record', 'hangup'], ['hangup']], () =>
    end(call, now, true),
  );

/** The partner has hung up, or never came. */
const partnerLeft: Reaction = (call, now) => {
  const news: Effect[] = [['vibrate'], ['record', 'hanguped']];
  if (call.isOver) return [call, ...news];
  return andThen([call, ['useMatchTicket', false, talkOf(call, now) ?? 0], ...news], () =>
    end(call, now),
  );
};

function sayYes(call: MatchCall, status: MatchStatus): Outcome {
  const hasDecided = call.socketConnected;
  return [
    { ...call, status, hasDecided },
    ['record', 'yes'],
    hasDecided ? ['decide', 'yes'] : ['explain', 'isOffline'],
  ];
}

const rematch: Reaction = (call, now) => close(call, now, farewell(call, now), ['rematch']);
const goOn: Reaction = (call, now) => [
  { ...turn(call, now, End), isClosed: true },
  ['goOn', call.next ?? {}],
];
const becomes =
  (status: MatchStatus): Reaction =>
  (call, now) => [turn(call, now, status)];

/** How many seconds a status lasts at most, and what follows. */
const deadlines: { readonly [S in MatchStatus]?: readonly [seconds: number, then: Reaction] } = {
  [WaitApprove]: [NEED_APPROVE_SECOND + 1, enter],
  [WaitConnecting]: [WAIT_LONG_SECOND + 1, becomes(WaitTooLong)],
  // The last second is seen as zero.
  [Decide]: [DECIDE_SECOND + 1, becomes(WithoutDecide)],
  [DecideResponse]: [DECIDE_SECOND, becomes(DecideNoResponse)],
  [WillPlay]: [WILL_PLAY_SECOND + 1, goOn],
  [BeHangupAndMatchAgain]: [REMATCH_SECONDS, rematch],
  [BeBlocked]: [REMATCH_SECONDS, rematch],
};

/** What is due at every so many seconds of the screen. */
const everySecond: Reaction = (call, now) => {
  const seconds = wholeSeconds(call.startedAt, now);
  if (seconds <= call.seconds) return [call];
  // A late tick may have skipped some.
  const passed = (every: number) => Math.floor(seconds / every) > Math.floor(call.seconds / every);
  const { metAt, isOver, terms } = call;
  const next = { ...call, seconds };
  const effects = [
    ...when(!isOver && passed(CHECK_SECONDS), ['checkOnline']),
    ...when(!isOver && metAt !== undefined && passed(REPORT_SECONDS), ['reportTalk']),
    ...when(call.seconds < UNLOCK_SECOND && seconds >= UNLOCK_SECOND, ['unlockStarTab']),
  ];
  const isAlone = terms.hasVoice && !isOver && metAt === undefined;
  return isAlone && seconds >= EMPTY_ROOM_SECOND
    ? andThen([next, ...effects, ['leaveRoom']], (empty) => partnerLeft(empty, now))
    : [next, ...effects];
};

const talk: Reaction = (call, now) => {
  const talkingTime = talkOf(call, now);
  if (talkingTime === undefined || talkingTime === call.talkingTime) return [call];
  const { isContinued, isRestricted, limit } = call.terms;
  const next = { ...call, talkingTime };
  if (isContinued) return [next];
  if (talkingTime > limit)
    return andThen([call, ['vibrate']], () =>
      andThen(end(call, now), (over) => [
        over,
        ...when(isRestricted, ['record', 'hangup'], ['hangup']),
      ]),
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
  const isTimeless = call.status === Decide && call.terms.isRestricted;
  const isDue = then && elapsed >= (seconds ?? 0) && !isTimeless;
  return isDue ? then(call, now) : [{ ...call, elapsed }];
};

/** Where friendship has its price, the member takes their time to decide. */
const isSettled = ({ status, terms }: MatchCall) =>
  ends.includes(status) || (status === Decide && terms.isRestricted);

const isWaiting = ({ status }: MatchCall) =>
  status === WaitConnecting || status === WaitTooLong || status === MatcherLeave;

/** Whether the next search is about to begin. */
const isLeading = ({ status }: MatchCall) =>
  status === BeHangupAndMatchAgain || status === BeBlocked;

const reactions: { readonly [H in Happening]: Reaction<Happenings[H]> } = {
  tick: (call, now) =>
    [everySecond, talk, statusTime].reduce<Outcome>(
      (outcome, react) => andThen(outcome, (next) => (next.isClosed ? [next] : react(next, now))),
      [call],
    ),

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
  partnerGone: (call, now) =>
    isWaiting(call) && call.status !== MatcherLeave ? [turn(call, now, MatcherLeave)] : [call],
  hungUp: partnerLeft,
  busy(call, now, isBusy) {
    const [from, to] = isBusy ? [Talking, OtherIsBusy] : [OtherIsBusy, Talking];
    return [call.status === from ? turn(call, now, to) : call];
  },
  blocked: (call, now) => [
    {
      // A countdown to the next search goes on.
      ...(isLeading(call) ? { ...call, status: BeBlocked } : turn(call, now, BeBlocked)),
      haveBeenBlocked: true,
    },
  ],
  connection: (call, _, socketConnected) => [{ ...call, socketConnected }],
  decided(call, now, { success, mate }) {
    if (call.status === WillPlay) return [call];
    return andThen(silence(call), (over) => [
      { ...turn(over, now, success ? WillPlay : DecideFailed), next: mate },
    ]);
  },
  unsent: (call) => [{ ...call, hasDecided: false }, ['explain', 'isUnsent']],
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
      ...when(questions.length > 0 && over.isClosed, farewell(call, now)),
      ...questions,
    ]);
  },
  /** Whoever goes without hanging up leaves nobody behind in the call. */
  leave(call, now) {
    const news = [...when(isLeading(call), ['cancelRematch']), ...when(!call.isOver, ['hangup'])];
    return andThen([call, ...news], () => leave(call, now));
  },
  yes: (call) =>
    !call.hasDecided && (call.status === Decide || call.status === DecideResponse)
      ? sayYes(call, DecideResponse)
      : [call],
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

/** Nothing else decides about a match call. */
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
