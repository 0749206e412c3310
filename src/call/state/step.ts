import type { MessageKey } from '@/i18n/languages';
import type { RoomCall } from '@/models/RoomCall';
import { RoomHistory } from '@/models/RoomHistory';
import type { CallStep } from '../CallRecordStore';
import { CallStatus } from '../CallStatus';
import { isDue, judgeCharge, minutePrice, openBill, takeEarning } from './billing';
import { type Call, isProCall } from './call';

interface Happenings {
  start: [];
  /** Time has passed. */
  tick: [];

  /** The server has placed the call, or has refused to. */
  placed: [RoomCall, coin?: number];
  refused: [error: unknown];
  /** The other side of the call has done something. */
  signal: [type: string];
  /** The member has come into the voice channel, or the other one has gone from it. */
  connected: [];
  otherGone: [isAppInView: boolean];
  /** The server has heard that the member has ended the call, or has taken too long. */
  ended: [];

  charged: [{ coin?: number; stop?: boolean }];
  earned: [second: number, { earning?: number; other_coin?: number }];
  couponFound: [];

  /** What the member does. */
  accept: [];
  decline: [];
  hangup: [];
  leave: [];
  reported: [];
  /** Whether nothing stands in the way of the answer. */
  mayAnswer: [boolean];
  /** Do they want to become friends? What the member says, and what both have said. */
  decide: [boolean];
  decided: [success: boolean];
  outcomeSeen: [];
  /** The screen has gone, for whatever reason. */
  close: [];
}
export type Happening = keyof Happenings;
export type Payload<H extends Happening> = Happenings[H];

/** What the member is told by an alert or a dialog. */
export type Explanation =
  | 'noAnswer'
  | 'declined'
  | 'busy'
  | 'hostIsBusy'
  | 'friends'
  | 'hostHangup'
  | 'ownCallEnded'
  | 'lowOnCans'
  | 'outOfCans';

/** What the screen does in answer, in this order. */
interface Effects {
  place: [];
  /** The member had gone before the server placed the call. */
  withdraw: [RoomCall];
  record: [CallStep | number];
  /** The conversation shows what has become of the call. */
  note: [outcome: number];
  tell: ['answer' | 'decline' | 'stop' | 'hangup'];
  /** The same, and it is awaited: the voice channel closes behind it. */
  tellAndEnd: ['stop' | 'hangup'];
  checkAnswer: [];
  enterVoice: [];
  mute: [];
  leaveVoice: [];
  beFree: [];
  vibrate: [];
  reportConnected: [];
  reportTalk: [];
  /** For the statistics of calls that nobody took. */
  count: ['no_answer_v2' | 'hangup_v2'];

  findCoupon: [];
  charge: [];
  askEarning: [second: number];
  guardCans: [];

  explain: [Explanation];
  explainFailure: [error: unknown];
  rate: [];
  sendDecision: [boolean];
  /** Back to where the member was, and what that leads to there. */
  goBack: [];
  thankForCall: [];
  tellDeclined: [];
}
export type Effect = { [K in keyof Effects]: [K, ...Effects[K]] }[keyof Effects];
export type RunEffects = { [K in keyof Effects]: (...args: Effects[K]) => void };
type Outcome = readonly [Call, ...Effect[]];
type Reaction<Args extends unknown[] = []> = (call: Call, now: number, ...payload: Args) => Outcome;

const { Initial, Connecting, AcceptCall, OnCall, End, OtherIsBusy, MatchDecide, MatchEnd } =
  CallStatus;
const { MissedCall, NoAnswer, CallEnded, Declined } = RoomHistory.Type;

const SECOND = 1_000;
const DIAL_SECONDS = 40;
const REPORT_SECONDS = 30;
/** A talk that counts. */
const LONG_SECONDS = 30;
export const DECIDE_SECONDS = 30;

const wholeSeconds = (from: number, now: number) => Math.max(0, Math.floor((now - from) / SECOND));
const when = (isSo: boolean | undefined, ...effects: Effect[]) => (isSo ? effects : []);

const turn = (call: Call, now: number, status: CallStatus, line?: MessageKey): Call => ({
  ...call,
  status,
  line,
  since: now,
  elapsed: 0,
});

/** What follows from the first reaction, and then from the second. */
function andThen([call, ...effects]: Outcome, react: (call: Call) => Outcome): Outcome {
  const [next, ...more] = react(call);
  return [next, ...effects, ...more];
}

/** It still rings, here or there. */
const isOpen = ({ status, isOver }: Call) =>
  !isOver && (status === Initial || status === AcceptCall);
/** The member is in the voice channel, or on the way. */
const isRunning = ({ answeredAt, isOver, isEnding }: Call) =>
  answeredAt !== undefined && !isOver && !isEnding;

const isPaid = ({ roomCall }: Call) => roomCall?.mode === 'professional';
const hasHost = ({ roomCall }: Call) => Boolean(roomCall?.other?.isAngel);

const mayBefriend = (call: Call) =>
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

const leave = (call: Call): Outcome =>
  andThen(silence(call), (over) => [
    { ...over, isClosed: true },
    ...when(call.talkSeconds >= LONG_SECONDS, ['thankForCall']),
    ['beFree'],
    ['goBack'],
  ]);

/** The talk has ended: what is there to decide, or to read? */
const afterTalk = (call: Call, now: number): Call =>
  mayBefriend(call)
    ? turn(call, now, MatchDecide, 'matchStatusDecide')
    : turn(call, now, End, 'callStopDail');

/** The other one has gone. */
function lose(call: Call, now: number): Outcome {
  if (call.isOver || call.isEnding) return [call];
  return andThen([call, ['beFree'], ['record', CallEnded]], () =>
    andThen(silence(call), (over) => [
      afterTalk(over, now),
      ['vibrate'],
      ...when(call.terms.isHost, ['explain', 'ownCallEnded']),
    ]),
  );
}

/** Nobody pays for the call any more. */
const stopPaidCall = (call: Call, now: number, explanation: Explanation): Outcome =>
  andThen(silence(call), (over) => [
    turn(over, now, End, 'callAngelEndedDialog_title'),
    ['vibrate'],
    ['explain', explanation],
    ['beFree'],
    ['record', CallEnded],
    ['tell', 'hangup'],
  ]);

/** Nobody has taken the member's call. */
const giveUp = (call: Call, now: number, line: MessageKey, ...effects: Effect[]): Outcome =>
  andThen(silence(call), (over) => [turn(over, now, End, line), ...effects]);

const answerIsAwaited = (call: Call) => call.isOutgoing && isOpen(call);

const otherIsAway: Reaction = (call, now) => [
  call.status === OnCall ? turn(call, now, OtherIsBusy, 'otherSideIsBusy') : call,
];

/** What the other side of the call can do. */
const signals: { readonly [type: string]: Reaction } = {
  answer: (call, now) =>
    answerIsAwaited(call)
      ? [
          { ...turn(call, now, Connecting, 'acceptAndConnecting'), answeredAt: now },
          ['record', 'call'],
          ['enterVoice'],
        ]
      : [call],
  decline: (call, now) =>
    answerIsAwaited(call)
      ? giveUp(call, now, 'callBeDeclined', ['note', NoAnswer], ['explain', 'declined'])
      : [call],
  busy: (call, now) => giveUp(call, now, 'callBusy', ['explain', 'busy']),
  stop(call, now) {
    if (call.isOutgoing) return [call];
    // The caller gave up in the very moment of the answer.
    if (!isOpen(call)) return lose(call, now);
    return andThen([call, ['note', MissedCall], ['count', 'no_answer_v2']], leave);
  },
  hangup: (call, now) =>
    andThen([call, ...when(hasHost(call), ['explain', 'hostHangup']), ['note', CallEnded]], () =>
      lose(call, now),
    ),
  other_incoming: otherIsAway,
  other_connected: otherIsAway,
  other_idle: (call, now) => [call.status === OtherIsBusy ? turn(call, now, OnCall) : call],
};

/** How the log calls it when the member ends a call. */
const endings: { readonly [S in CallStatus]?: CallStep } = { [Connecting]: 'stop_connecting' };

/** What is due after so many seconds of a status. */
const deadlines: Reaction = (call, now) => {
  const { status, isOver, isOutgoing, roomCall, outcome, terms } = call;
  const elapsed = wholeSeconds(call.since, now);
  if (elapsed <= call.elapsed) return [call];
  const next = { ...call, elapsed };
  if (status === Initial && isOutgoing && roomCall && !isOver && elapsed >= DIAL_SECONDS) {
    const getsText = isProCall(call) && terms.leavesTexts;
    const news: Effect[] = getsText
      ? []
      : [
          ['note', NoAnswer],
          ['explain', 'noAnswer'],
        ];
    return giveUp(next, now, 'callNoAnswer', ['tell', 'stop'], ...news);
  }
  // The last second is seen as zero.
  if (status === MatchDecide && !outcome && elapsed > DECIDE_SECONDS)
    return [turn(next, now, MatchEnd, 'noAnswer')];
  return [next];
};

/** What is due during the talk. */
const talk: Reaction = (call, now) => {
  if (call.connectedAt === undefined || !isRunning(call)) return [call];
  const callTime = wholeSeconds(call.connectedAt, now);
  const seconds = wholeSeconds(call.openedAt, now);
  const reports = Math.floor(seconds / REPORT_SECONDS);
  const isPublic = call.roomCall?.mode === 'peep_free';
  const talkSeconds = isPublic ? 0 : Math.ceil((now - (call.talkingSince ?? now)) / SECOND);
  if (callTime === call.callTime && talkSeconds === call.talkSeconds && reports === call.reports)
    return [call];
  const isBilled = (isHost: boolean) =>
    isPaid(call) && talkSeconds > call.talkSeconds && isDue(call.talkSeconds, talkSeconds, isHost);
  return [
    { ...call, callTime, talkSeconds, reports },
    ...when(reports > call.reports, ['reportTalk']),
    ...when(hasHost(call) && isBilled(false), ['charge']),
    ...when(call.terms.isHost && isBilled(true), ['askEarning', talkSeconds]),
  ];
};

const reactions: { readonly [H in Happening]: Reaction<Happenings[H]> } = {
  start: (call) =>
    call.isOutgoing ? [{ ...call, line: 'connecting' }, ['place']] : [call, ['record', 'incoming']],
  tick: (call, now) => andThen(deadlines(call, now), (next) => talk(next, now)),

  placed(call, now, roomCall, coin) {
    const isPlaced = !roomCall.success;
    if (call.isClosed) return [call, ...when(isPlaced, ['withdraw', roomCall])];
    if (!isPlaced) return [{ ...call, line: undefined }, ['explain', 'hostIsBusy']];
    const bill = openBill(roomCall, coin);
    return [{ ...turn(call, now, Initial, 'ringing'), roomCall, bill, isRinging: true }];
  },
  refused: (call, now, error) => giveUp(call, now, 'callEnded', ['explainFailure', error]),
  signal(call, now, type) {
    if (call.isOver || call.isEnding) return [call];
    const quiet = call.isRinging ? { ...call, isRinging: false } : call;
    return signals[type]?.(quiet, now) ?? [quiet];
  },
  connected(call, now) {
    if (!isRunning(call)) return [call];
    const isFirst = call.connectedAt === undefined;
    return [
      {
        ...(call.status === OnCall ? call : turn(call, now, OnCall)),
        ...(isFirst && { connectedAt: now, callTime: 0 }),
        reports: Math.floor(wholeSeconds(call.openedAt, now) / REPORT_SECONDS),
        talkingSince: now,
        talkSeconds: 0,
      },
      ...when(isFirst, ['record', 'connected'], ['reportConnected'], ['reportTalk']),
      ...when(call.terms.isHost, ['findCoupon']),
      ['vibrate'],
    ];
  },
  // In view, the app hears of it from the server.
  otherGone: (call, now, isAppInView) => (isAppInView ? [call] : lose(call, now)),

  charged(call, now, reply) {
    const charge = judgeCharge(call.bill, minutePrice(call.roomCall), reply);
    if (call.isOver || charge === call.bill.charge) return [call];
    const next = { ...call, bill: { ...call.bill, charge } };
    return andThen([next, ['guardCans']], () =>
      charge === 'stop'
        ? stopPaidCall(next, now, 'outOfCans')
        : [next, ...when(charge === 'low', ['vibrate'], ['explain', 'lowOnCans'])],
    );
  },
  earned(call, now, second, reply) {
    if (call.isOver) return [call];
    const [bill, mustEnd] = takeEarning(call.bill, second, reply);
    const next = { ...call, bill };
    return mustEnd ? stopPaidCall(next, now, 'ownCallEnded') : [next];
  },
  couponFound: (call) => [{ ...call, bill: { ...call.bill, isCouponCall: true } }],

  accept: (call, now) =>
    !call.isOutgoing && isOpen(call) && call.status === Initial
      ? [turn(call, now, AcceptCall), ['checkAnswer']]
      : [call],
  mayAnswer(call, now, isSo) {
    if (call.status !== AcceptCall || call.isOver) return [call];
    // The caller still waits, and the member may try again.
    if (!isSo) return [turn(call, now, Initial)];
    return [
      { ...turn(call, now, Connecting, 'connecting'), answeredAt: now },
      ['record', 'accept'],
      ['enterVoice'],
      ['tell', 'answer'],
    ];
  },
  decline(call) {
    if (call.isOutgoing || !isOpen(call)) return [call];
    const news: Effect[] = [
      ['note', Declined],
      ['record', 'decline'],
      ['count', 'hangup_v2'],
      ['tell', 'decline'],
    ];
    return andThen(andThen([call, ...news], leave), (left) => [left, ['tellDeclined']]);
  },
  hangup(call) {
    if (call.isEnding) return [call];
    if (!call.roomCall) return leave(call);
    if (call.isOver) return andThen([call, ['record', 'hanguped']], leave);
    const isDialing = answerIsAwaited(call);
    return [
      { ...call, isEnding: true, isRinging: false, talkingSince: undefined },
      ['record', isDialing ? 'stop_dail' : (endings[call.status] ?? 'hangup')],
      ...when(isRunning(call), ['mute']),
      ['tellAndEnd', isDialing ? 'stop' : 'hangup'],
    ];
  },
  ended(call, now) {
    if (!call.isEnding) return [call];
    return andThen(
      andThen(silence(call), (over) => [over, ['note', CallEnded]]),
      (over) => {
        if (call.terms.ratesCalls && call.connectedAt !== undefined && !isProCall(call))
          return [turn(over, now, End, 'callEnded'), ['rate']];
        return mayBefriend(call) ? [afterTalk(over, now)] : leave(over);
      },
    );
  },
  leave,
  reported: (call) => [{ ...call, hasReported: true }],

  decide(call, _, isYes) {
    if (call.status !== MatchDecide || call.hasAgreed) return [call];
    return isYes
      ? [{ ...call, hasAgreed: true }, ['sendDecision', true]]
      : andThen([call, ['sendDecision', false]], leave);
  },
  decided: (call, _, isFriend) =>
    call.status === MatchDecide || call.status === MatchEnd
      ? [{ ...call, outcome: isFriend ? 'friends' : 'strangers' }]
      : [call],
  outcomeSeen(call, now) {
    const next = { ...turn(call, now, MatchEnd), outcome: undefined };
    if (call.outcome === 'friends') return [next, ['explain', 'friends']];
    return [{ ...next, line: 'matchStatusMatchFail' }];
  },
  close: (call) => andThen(silence(call), (over) => [{ ...over, isClosed: true }, ['beFree']]),
};

/** The whole calling screen: what a happening makes of the call, and what the app has to do about it. */
export function step<H extends Happening>(
  call: Call,
  now: number,
  happening: H,
  ...payload: Payload<H>
): Outcome {
  // A call that is placed behind the member's back has to be taken back.
  if (call.isClosed && happening !== 'placed') return [call];
  return reactions[happening](call, now, ...payload);
}
