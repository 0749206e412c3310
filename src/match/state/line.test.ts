import { session } from '@/core/session/state';
import { type Happening, idle, type Line, type Payload, step } from './line';
import { FastLineupStatus } from './MatchTabEnums';

const { None, Matching, Calling, Seeking } = session.CallState;
const { Initial, Show, Sending, Waiting, Timeout } = FastLineupStatus;

const starting: Line = { ...idle, phase: 'starting' };
const joining: Line = { ...idle, phase: 'joining' };
const waiting: Line = { ...idle, phase: 'waiting' };
const away: Line = { ...waiting, isBackgroundWaiting: true };
const group: Line = { ...waiting, isGroup: true };
const hurrying: Line = { ...waiting, fastLineupStatus: Sending };
const pretending: Line = { ...idle, phase: 'pretending' };
const mate = { id: 7 };
const hint = { second: 125, number: 12 };
const verify = { to: 'onSMSVerification' } as const;

/** Runs a happening, and returns its effects in words. */
const happening = <H extends Happening>(name: H, ...payload: Payload<H>) => ({
  in: (line: Line, callState: number = None, isConnected = true) => {
    const around = { callState: callState as typeof None, isConnected };
    const [next, ...effects] = step(line, around, name, ...payload);
    return { next, does: effects.map((effect) => effect.slice(0, 2).join(' ')) };
  },
});

const begins = (callStep: string) => [
  `callStep ${callStep}`,
  'keepScreenOn true',
  'announce onMatchStart',
];
const ends = ['callStep endMatching', 'keepScreenOn false', 'announce onMatchStopped'];

it.each([
  ['a second press joins only once', happening('start').in(starting), starting, []],
  ['a passed start', happening('join').in(starting), joining, [...begins('joinLine'), 'join ']],
  ['a search from a match call', happening('join').in(idle, Matching), joining],
  ['a call taken meanwhile', happening('join').in(starting, Calling), idle, []],
  [
    'no connection',
    happening('join').in(starting, None, false),
    idle,
    ['explain Error: No connection'],
  ],
  ['a member in line', happening('join').in(waiting, Seeking), waiting, []],
  ['no ticket', happening('refused').in(starting), idle, []],
  [
    'no cans',
    happening('refused', 'onCoinNotSufficient').in(starting),
    idle,
    [...ends, 'announce onCoinNotSufficient'],
  ],
  ['stop before the join', happening('leave').in(starting), idle, []],
  ['a verdict after stop', happening('refused', 'onCoinNotSufficient').in(idle), idle, []],

  [
    'a place in line',
    happening('joined', { canFast: true, isFastFree: false }).in(joining),
    { ...waiting, fastLineupStatus: Show },
    ['recallBackgroundWaiting', 'announce onMatchJoinSuccess', 'announce onMatchFastLineUpEnabled'],
  ],
  [
    'the match plan is served first',
    happening('joined', { canFast: true, isFastFree: true }).in(joining),
    { ...waiting, fastLineupStatus: Sending },
    ['recallBackgroundWaiting', 'announce onMatchJoinSuccess', 'hurry'],
  ],
  [
    'an answer after stop',
    happening('joined', { canFast: true, isFastFree: false }).in(idle),
    idle,
    [],
  ],
  [
    'a refused join',
    happening('joinFailed', { type: 2 }).in(joining),
    idle,
    ['announce onMatchJoinFailed', ...ends, 'explain [object Object]'],
  ],
  ['a hint', happening('hinted', hint).in(waiting), { ...waiting, hint }],
  ['a hint after stop', happening('hinted', hint).in(idle), idle, []],
  ['stop', happening('leave').in(waiting), idle, ['leave ', ...ends]],
  ['stop of a group', happening('leave').in(group), idle, [...ends, 'leaveGroup']],
  [
    'another app',
    happening('enterBackground').in(waiting),
    idle,
    ['leave enter_background', ...ends, 'announce onPlaceLost'],
  ],
  ['another app, place kept', happening('enterBackground').in(away), away, []],

  [
    'a partner',
    happening('found', { success: true, mate }).in(waiting, Seeking),
    idle,
    ['vibrate', 'callStep meetPartner', 'meet onMatchSuccess'],
  ],
  [
    'no partner',
    happening('found', {}).in(waiting),
    idle,
    ['vibrate', 'announce onMatchFailed', ...ends],
  ],
  [
    'a partner whom the news do not name',
    happening('found', { success: true }).in(waiting),
    idle,
    ['vibrate', 'announce onMatchFailed', ...ends],
  ],
  [
    'a partner after stop',
    happening('found', { success: true, mate }).in(idle),
    idle,
    ['refuse [object Object]', ...ends],
  ],
  [
    'a partner during a friend’s call',
    happening('found', { success: true, mate }).in(idle, Calling),
    idle,
    ['refuse [object Object]'],
  ],
  [
    'a partner told twice',
    happening('found', { success: true, mate }).in(idle, Matching),
    idle,
    [],
  ],
  [
    'a partner skipped',
    happening('refuse', mate, 'skip').in(idle, Matching),
    idle,
    ['refuse [object Object]', ...ends],
  ],
  ['the end of a match', happening('over').in(idle, Matching), idle, ends],
  ['but a call goes on', happening('over').in(idle, Calling), idle, []],
  ['and so does the next search', happening('over').in(waiting, Seeking), waiting, []],

  [
    'a wait goes on',
    happening('stillWaiting', { canFast: true, isFast: false }).in(idle),
    { ...away, fastLineupStatus: Show },
    [...begins('wait'), 'announce onMatchJoinSuccess', 'announce onMatchFastLineUpEnabled'],
  ],
  [
    'but not into a call',
    happening('stillWaiting', { canFast: true, isFast: false }).in(idle, Calling),
    idle,
    [],
  ],
  [
    'a wait that never stopped',
    happening('stillWaiting', { canFast: true, isFast: false }).in({ ...waiting, hint }, Seeking),
    { ...waiting, hint },
    [],
  ],
  [
    'a fast pass whose answer was lost',
    happening('stillWaiting', { canFast: false, isFast: true }).in(hurrying, Seeking),
    { ...waiting, fastLineupStatus: Waiting },
    ['announce onMatchFastLineupSuccess', 'timeFastPass'],
  ],
  ['a place given away', happening('forgotten').in({ ...away, hint }), joining, ['rejoin']],
  ['a group’s place, which others keep', happening('forgotten').in(group), group, []],
  ['no place at all', happening('forgotten').in(idle), idle, []],
  ['a match goes on', happening('stillMatched', mate).in(waiting, Seeking), idle],
  ['but not into another', happening('stillMatched', mate).in(idle, Matching), idle, []],

  ['hurry', happening('hurry').in(waiting), hurrying, ['hurry']],
  ['a second press on hurry', happening('hurry').in(hurrying), hurrying, []],
  [
    'a boost that is refused',
    happening('notHurried').in(hurrying),
    { ...waiting, fastLineupStatus: Show },
    [],
  ],
  [
    'served first',
    happening('hurried').in(hurrying),
    { ...waiting, fastLineupStatus: Waiting },
    ['announce onMatchFastLineupSuccess', 'timeFastPass'],
  ],
  [
    'served first after stop',
    happening('hurried').in(idle),
    { ...idle, fastLineupStatus: Initial },
    [],
  ],
  [
    'the fast pass is over',
    happening('fastPassRuns', { ms: 60_000, isOver: true }).in(waiting),
    { ...waiting, fastLineupStatus: Timeout },
  ],

  [
    'a pretended wait',
    happening('pretend', verify).in(starting),
    pretending,
    [...begins('wait'), 'announce onMatchJoinSuccess', 'pretend [object Object]'],
  ],
  [
    'its end',
    happening('pretended', verify).in(pretending),
    idle,
    ['vibrate', 'announce onSMSVerification', ...ends],
  ],
  ['its end after stop', happening('pretended', verify).in(idle), idle, []],
] satisfies [string, { next: Line; does: string[] }, Line, string[]?][])(
  '%s',
  (_, { next, does }, line, effects = does) => {
    expect(next).toEqual(line);
    expect(does).toEqual(effects);
  },
);
