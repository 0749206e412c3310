import type { EffectOf } from '@/core/effects';
import type { CallStateStep } from '@/core/session/callState';
import { type CallState, session } from '@/core/session/state';
import type { JoinAnswer } from '@/realtime/match/events';
import { FastLineupStatus, Reason } from './MatchTabEnums';
import type { MatchStep, SearchHint } from './matchSteps';

/** The member's place in the line, as long as there is one. */
export interface Line {
  phase:
    | 'idle'
    /** The app checks whether the member may search. */
    | 'starting'
    /** A simulated search, which leads to something other than a match. */
    | 'pretending'
    /** The server has not answered yet. */
    | 'joining'
    | 'waiting';
  isGroup: boolean;
  fastLineupStatus: FastLineupStatus;
  /** Milliseconds since the fast pass began. */
  fastLineupDuration: number;
  /** The place is kept while the app is away. */
  isBackgroundWaiting: boolean;
  /** The server's latest estimate of the wait. */
  hint?: SearchHint;
}

export const idle: Line = {
  phase: 'idle',
  isGroup: false,
  fastLineupStatus: FastLineupStatus.Initial,
  fastLineupDuration: 0,
  isBackgroundWaiting: false,
};

export const isSeeking = ({ phase }: Line) => phase !== 'idle' && phase !== 'starting';

/** For everybody but the first in line. The first hint comes a moment after joining, and may not tell the place. */
export const isBoostOfUse = ({ hint }: Line) => hint !== undefined && hint.number !== 1;

/** A match record as the server sent it. */
export type FoundMate = { id?: number | string } & Record<string, unknown>;

/** The screen after `pretending`. */
type Pretence = { to: 'onSMSVerification' } | { to: 'onFakeMatchSuccess'; mate: object };

export interface Happenings {
  start: [];
  /** The member may search, as this type. */
  join: [matchType?: string];
  joinGroup: [];
  pretend: [Pretence];
  pretended: [Pretence];
  /** A condition is missing. Refusals without a step are explained by the caller of `start`. */
  refused: [MatchStep?];
  joined: [{ canFast: boolean; isFastFree: boolean }];
  joinFailed: [JoinAnswer | Error];
  hinted: [SearchHint];
  found: [{ success?: boolean; mate?: FoundMate }];
  leave: [Reason?];
  refuse: [FoundMate | undefined, Reason];
  /** The match has ended, or the partner left before it began. */
  over: [];
  /** After a lost connection: the server still holds the place. */
  stillWaiting: [{ canFast: boolean; isFast: boolean }];
  /** The same, with a partner waiting. */
  stillMatched: [FoundMate];
  /** After a longer loss of connection: the server has dropped the place. */
  forgotten: [];
  hurry: [];
  hurried: [];
  notHurried: [];
  fastPassRuns: [{ ms: number; isOver: boolean }];
  waitInBackground: [];
  enterBackground: [];
}
export type Happening = keyof Happenings;

/** The manager's reactions, in this order. */
export interface Effects {
  announce: [MatchStep, unknown?];
  callStep: [CallStateStep];
  keepScreenOn: [boolean];
  vibrate: [];
  pretend: [Pretence];
  join: [matchType?: string];
  joinGroup: [];
  leave: [Reason?];
  leaveGroup: [];
  refuse: [FoundMate | undefined, Reason];
  /** Explains the error. */
  explain: [JoinAnswer | Error];
  /** Announces the partner. */
  meet: [MatchStep, FoundMate | undefined];
  hurry: [];
  timeFastPass: [];
  /** Joins the line again with the same type. */
  rejoin: [];
  waitInBackground: [];
  /** Restores the last choice to wait in the background. */
  recallBackgroundWaiting: [];
}
type Effect = EffectOf<Effects>;

export interface Around {
  callState: CallState;
  isConnected: boolean;
}
type Outcome = [Line, ...Effect[]];

const { None, Matching, Seeking } = session.CallState;
/** No call and no live room is in the way. */
const isFree = (callState: CallState) =>
  callState === None || callState === Matching || callState === Seeking;

/** The end of every search without a partner. */
const ending: Effect[] = [
  ['callStep', 'endMatching'],
  ['keepScreenOn', false],
  ['announce', 'onMatchStopped'],
];
/** The same after a found partner. Anything begun since goes on. */
const parting = (line: Line, { callState }: Around): Effect[] =>
  isSeeking(line) || !isFree(callState) ? [] : ending;
const beginning = (callStep: CallStateStep): Effect[] => [
  ['callStep', callStep],
  ['keepScreenOn', true],
  ['announce', 'onMatchStart'],
];
const isHurrying = ({ fastLineupStatus }: Line) =>
  fastLineupStatus === FastLineupStatus.Sending || fastLineupStatus === FastLineupStatus.Waiting;
const offer = (canFast: boolean) => (canFast ? FastLineupStatus.Show : FastLineupStatus.Initial);

const reactions: {
  [H in Happening]: (line: Line, around: Around, ...payload: Happenings[H]) => Outcome;
} = {
  start: (line) => (line.phase === 'idle' ? [{ ...idle, phase: 'starting' }] : [line]),

  join(line, { callState, isConnected }, matchType) {
    if (isSeeking(line)) return [line];
    if (!isFree(callState)) return [idle];
    if (!isConnected) return [idle, ['explain', new Error('No connection')]];
    return [{ ...idle, phase: 'joining' }, ...beginning('joinLine'), ['join', matchType]];
  },
  joinGroup: (line) =>
    isSeeking(line)
      ? [line]
      : [{ ...idle, phase: 'joining', isGroup: true }, ...beginning('wait'), ['joinGroup']],

  pretend: (line, _, pretence) =>
    line.phase === 'starting'
      ? [
          { ...idle, phase: 'pretending' },
          ...beginning('wait'),
          ['announce', 'onMatchJoinSuccess'],
          ['pretend', pretence],
        ]
      : [line],
  pretended(line, _, pretence) {
    if (line.phase !== 'pretending') return [line];
    return pretence.to === 'onSMSVerification'
      ? [idle, ['vibrate'], ['announce', pretence.to], ...ending]
      : [idle, ['vibrate'], ['callStep', 'meetPartner'], ['announce', pretence.to, pretence.mate]];
  },
  refused(line, _, refusal) {
    if (line.phase !== 'starting') return [line];
    return refusal ? [idle, ...ending, ['announce', refusal]] : [idle];
  },

  joined(line, _, { canFast, isFastFree }) {
    if (line.phase !== 'joining') return [line];
    const waiting: Line = { ...line, phase: 'waiting' };
    if (line.isGroup) return [waiting, ['announce', 'onMatchJoinSuccess']];
    const isServedFirst = canFast && isFastFree;
    return [
      { ...waiting, fastLineupStatus: isServedFirst ? FastLineupStatus.Sending : offer(canFast) },
      ['recallBackgroundWaiting'],
      ['announce', 'onMatchJoinSuccess'],
      isServedFirst ? ['hurry'] : ['announce', 'onMatchFastLineUpEnabled', canFast],
    ];
  },
  joinFailed: (line, _, why) =>
    line.phase === 'joining'
      ? [idle, ['announce', 'onMatchJoinFailed'], ...ending, ['explain', why]]
      : [line],

  hinted: (line, _, hint) =>
    isSeeking(line) ? [{ ...line, hint }, ['announce', 'onMatchSearchHint', hint]] : [line],

  found(line, around, { success, mate }) {
    if (isSeeking(line))
      return success && mate
        ? [idle, ['vibrate'], ['callStep', 'meetPartner'], ['meet', 'onMatchSuccess', mate]]
        : [idle, ['vibrate'], ['announce', 'onMatchFailed'], ...ending];
    // Already in this match: a repeated message.
    if (around.callState === Matching) return [line];
    return reactions.refuse(line, around, mate, Reason.AlreadyLeft);
  },

  leave(line, _, reason) {
    if (line.phase === 'starting') return [idle];
    if (!isSeeking(line)) return [line];
    return line.isGroup ? [idle, ...ending, ['leaveGroup']] : [idle, ['leave', reason], ...ending];
  },
  refuse: (line, around, mate, reason) => [
    line,
    ['refuse', mate, reason],
    ...parting(line, around),
  ],
  over: (line, around) => [line, ...parting(line, around)],

  stillWaiting(line, around, { canFast, isFast }) {
    const isLost = line.fastLineupStatus === FastLineupStatus.Sending;
    // The search never stopped. Only the answer about a boost can be lost.
    if (isSeeking(line) && isLost && isFast) return reactions.hurried(line, around);
    const fastLineupStatus = isFast ? FastLineupStatus.Waiting : offer(canFast);
    if (isSeeking(line)) return isLost ? [{ ...line, fastLineupStatus }] : [line];
    if (around.callState !== None && around.callState !== Seeking) return [line];
    return [
      { ...idle, phase: 'waiting', isBackgroundWaiting: true, fastLineupStatus },
      ...beginning('wait'),
      ['announce', 'onMatchJoinSuccess'],
      ...(isFast ? [] : ([['announce', 'onMatchFastLineUpEnabled', canFast]] as Effect[])),
    ];
  },
  forgotten: (line) =>
    line.phase === 'waiting' && !line.isGroup
      ? [{ ...idle, phase: 'joining' }, ['rejoin']]
      : [line],
  stillMatched: (line, { callState }, mate) =>
    callState === None || callState === Seeking
      ? [idle, ['callStep', 'meetPartner'], ['meet', 'onMatchSuccessRestore', mate]]
      : [line],

  // Each boost costs a ticket or cans.
  hurry: (line) =>
    isSeeking(line) && !isHurrying(line)
      ? [{ ...line, fastLineupStatus: FastLineupStatus.Sending }, ['hurry']]
      : [line],
  hurried: (line) =>
    line.fastLineupStatus === FastLineupStatus.Sending
      ? [
          { ...line, fastLineupStatus: FastLineupStatus.Waiting, fastLineupDuration: 0 },
          ['announce', 'onMatchFastLineupSuccess'],
          ['timeFastPass'],
        ]
      : [line],
  notHurried: (line) =>
    line.fastLineupStatus === FastLineupStatus.Sending
      ? [{ ...line, fastLineupStatus: FastLineupStatus.Show }]
      : [line],
  fastPassRuns: (line, _, { ms, isOver }) =>
    isOver
      ? [
          { ...line, fastLineupStatus: FastLineupStatus.Timeout },
          ['announce', 'onMatchFastLineupTimeOut'],
        ]
      : [{ ...line, fastLineupDuration: ms }, ['announce', 'onMatchFastLineupDuration', ms]],

  waitInBackground: (line) =>
    isSeeking(line)
      ? [
          { ...line, isBackgroundWaiting: true },
          ['waitInBackground'],
          ['announce', 'onBGWaitingSuccess'],
        ]
      : [line],
  enterBackground(line, around) {
    if (line.isBackgroundWaiting) return [line];
    const outcome = reactions.leave(line, around, Reason.EnterBackground);
    return isSeeking(line) ? [...outcome, ['announce', 'onPlaceLost']] : outcome;
  },
};

/** The only place where the member's place in the line changes. */
export const step = <H extends Happening>(
  line: Line,
  around: Around,
  happening: H,
  ...payload: Happenings[H]
): Outcome => reactions[happening](line, around, ...payload);

export type Payload<H extends Happening> = Happenings[H];
