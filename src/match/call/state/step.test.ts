/*
 * Plays whole match calls against `step` on a simulated clock and compares the status reached and
 * the effects emitted, in their order. `play` opens a call at time zero, feeds it the events and a
 * tick every quarter of a second, and collects the results without running any effect. The first
 * table follows calls from waiting to their end, the second goes on from a talk that has led to a
 * decision, and the remaining tests cover being free for others, friends, counts and a sleeping
 * phone.
 */
import { openCall, type Terms } from './call';
import type { Happening } from './effects';
import { MatchStatus } from './MatchStatus';
import { step } from './step';

/**
 * Every test starts from these terms and overrides some of them. With a limit of 420 the reminders
 * come at 360 and 410 seconds of talk, and the talk ends at 421.
 */
const usual: Terms = {
  isContinued: false,
  needsApproval: false,
  hasVoice: true,
  limit: 420,
  isRestricted: false,
  autoApproves: false,
  rematches: false,
  punishes: false,
  asksForReport: false,
};

/**
 * Seconds count from the opening of the call. The payload is not checked against the happening, so
 * a wrong one compiles.
 */
type Event = readonly [second: number, happening: Happening, ...payload: unknown[]];

/** Frequent effects, which have tests of their own. */
const routine = ['checkOnline', 'reportTalk', 'useFilterTicket', 'unlockStarTab', 'beFree'];

/** Runs a call for some seconds with the given events, and returns its status and effects. */
function play(seconds: number, events: readonly Event[], terms: Partial<Terms> = {}) {
  let call = openCall({ ...usual, ...terms }, true, 0);
  const done: string[] = [];
  const happen = (now: number, happening: Happening, ...payload: unknown[]) => {
    // `step` returns a new call, which must replace the old one before the next event. Joining
    // turns `['useMatchTicket', false, 39]` into `useMatchTicket false 39`, the form used in the
    // tables.
    const [next, ...effects] = step(call, now, happening, ...(payload as []));
    call = next;
    done.push(...effects.map((effect) => effect.join(' ')));
  };
  // `shift` below empties the list, and `talked` is shared by several tests, hence the copy.
  const coming = [...events];
  for (let now = 0; now <= seconds * 1000; now += 250) {
    // Looks at the first event alone, so events must be listed by time; one placed too late in the
    // list would be delayed. Events of the same moment all run before its tick.
    while (coming[0] && coming[0][0] * 1000 <= now) {
      const [, happening, ...payload] = coming.shift() as Event;
      happen(now, happening, ...payload);
    }
    happen(now, 'tick');
  }
  // Finds the name for the status value, so that the tables and failures can be read.
  const status = Object.entries(MatchStatus).find(([, value]) => value === call.status)?.[0];
  return { call, done, status, did: done.filter((effect) => !routine.includes(effect)) };
}

/**
 * After an approval the screen is not cleared, so that row drops the first entry.
 */
const called = ['clearScreen', 'enterVoice', 'record call'];
const met = [...called, 'vibrate', 'record connected', 'confirmTalk'];
const abandoned = ['vibrate', 'record hanguped', 'leaveVoice'];
/**
 * The 0 stands even after a long talk: `hangUp` passes no talk time, unlike `partnerLeft`.
 */
const hungUp = ['useMatchTicket true 0', 'record hangup', 'hangup', 'leaveVoice'];
/**
 * Talk time is therefore one second less than the event's: a hang-up at 30 is a talk of 29 seconds
 * and needs no decision, one at 31 reaches the 30 that do.
 */
const meet: Event = [1, 'joined'];
/**
 * The mate is a plain string, so that the joined effect reads `goOn friend`.
 */
const friends = { success: true, mate: 'friend' };

type Row = [name: string, seconds: number, events: Event[], status: string, did: string[]];

// Closing leaves the status as it was: a member who meets at 1 and hangs up at 8 ends with
// `Talking`, because a talk of 7 seconds closes without a decision. Doubled events check that
// nothing is ended or paid for twice. Where a reaction comes later, the play must last long
// enough: a rematch follows 3 seconds after the hang-up at 30, so that row runs to 35.
it.each<[...Row, Partial<Terms>?]>([
  ['waits', 10, [], 'WaitConnecting', called],
  ['meets', 2, [meet], 'Talking', met],
  [
    'is left before it begins, and the partner hears of it',
    9,
    [[2, 'leave']],
    'WaitApprove',
    ['hangup', 'leaveVoice', 'backToTab false', 'endMatch 1'],
    { needsApproval: true },
  ],
  ['meets once', 9, [meet, [5, 'joined']], 'Talking', met],
  [
    'nobody comes',
    60,
    [],
    'BeHangup',
    [...called, 'leaveRoom', 'useMatchTicket false 0', ...abandoned],
  ],
  [
    'the partner hangs up before meeting',
    60,
    [[8, 'partnerHungUp']],
    'BeHangup',
    [...called, 'useMatchTicket false 0', ...abandoned],
  ],
  [
    'somebody who has left comes after all',
    60,
    [
      [6, 'partnerGone'],
      [9, 'joined'],
    ],
    'Talking',
    met,
  ],
  ['a late answer about the partner', 9, [meet, [6, 'partnerGone']], 'Talking', met],
  [
    'a match that the service has forgotten ends once',
    50,
    [meet, [40, 'forgotten'], [45, 'forgotten']],
    'Decide',
    [...met, 'useMatchTicket false 39', ...abandoned, 'clearHangupRecord'],
  ],
  ['no voice service', 32, [], 'WaitTooLong', called, { hasVoice: false }],

  ['approval', 4, [], 'WaitApprove', [], { needsApproval: true }],
  ['approved', 6, [], 'WaitConnecting', called.slice(1), { needsApproval: true }],
  [
    'a partner who does not approve',
    30,
    [[2, 'partnerHungUp']],
    'BeHangup',
    ['useMatchTicket false 0', ...abandoned],
    { needsApproval: true },
  ],

  ['the partner is called', 5, [meet, [3, 'busy', true]], 'OtherIsBusy', met],
  ['and comes back', 5, [meet, [3, 'busy', true], [4, 'busy', false]], 'Talking', met],

  [
    'the partner hangs up after 29 seconds',
    40,
    [meet, [30, 'partnerHungUp']],
    'BeHangup',
    [...met, 'useMatchTicket false 29', ...abandoned],
  ],
  [
    'a search that goes on by itself',
    35,
    [meet, [30, 'partnerHungUp']],
    'BeHangupAndMatchAgain',
    [...met, 'useMatchTicket false 29', ...abandoned, 'backToTab false', 'endMatch 29', 'rematch'],
    { rematches: true },
  ],
  [
    'and is called off',
    60,
    [meet, [30, 'partnerHungUp'], [31, 'leave'], [31, 'leave']],
    'BeHangupAndMatchAgain',
    [
      ...met,
      'useMatchTicket false 29',
      ...abandoned,
      'cancelRematch',
      'backToTab false',
      'endMatch 29',
    ],
    { rematches: true },
  ],
  [
    'the partner hangs up after 30 seconds, and once more',
    32,
    [meet, [31, 'partnerHungUp'], [31.5, 'partnerHungUp']],
    'Decide',
    [
      ...met,
      'useMatchTicket false 30',
      ...abandoned,
      'clearHangupRecord',
      'vibrate',
      'record hanguped',
    ],
  ],
  [
    'the time is up',
    422,
    [meet],
    'Decide',
    [...met, 'vibrate', 'vibrate', 'vibrate', 'leaveVoice', 'clearHangupRecord'],
  ],
  [
    'the shorter time of a restricted match',
    300,
    [meet],
    'Decide',
    [
      ...met,
      'vibrate',
      'vibrate',
      'vibrate',
      'record hangup',
      'hangup',
      'leaveVoice',
      'clearHangupRecord',
    ],
    { isRestricted: true, limit: 180 },
  ],
  [
    'a yes that the app says, also without connection',
    100,
    [meet, [39, 'connection', false], [40, 'partnerHungUp']],
    'AutoApprove',
    [...met, 'useMatchTicket false 39', ...abandoned, 'clearHangupRecord', 'record yes', 'approve'],
    { isRestricted: true, autoApproves: true },
  ],

  [
    'the member hangs up at once',
    9,
    [meet, [8, 'hangup'], [8, 'hangup']],
    'Talking',
    [...met, ...hungUp, 'backToTab false'],
  ],
  [
    'hanging up early is not welcome',
    9,
    [meet, [8, 'hangup']],
    'Talking',
    [...met, ...hungUp, 'backToTab false', 'endMatch 7', 'warn'],
    { punishes: true, asksForReport: true },
  ],
  [
    'somebody who was reported may be left at once',
    9,
    [meet, [7, 'report'], [8, 'hangup']],
    'Talking',
    [...met, ...hungUp, 'backToTab false'],
    { punishes: true },
  ],
  [
    'the app befriends nobody who was reported',
    60,
    [meet, [30, 'report'], [40, 'partnerHungUp']],
    'WithoutDecide',
    [...met, 'useMatchTicket false 39', ...abandoned, 'clearHangupRecord'],
    { isRestricted: true, autoApproves: true },
  ],
  [
    'a short talk may have had a reason',
    22,
    [meet, [21, 'hangup']],
    'Talking',
    [...met, ...hungUp, 'backToTab false', 'endMatch 20', 'askForReport'],
    { asksForReport: true },
  ],
  [
    'a talk just long enough has both',
    32,
    [meet, [31, 'hangup']],
    'Decide',
    [...met, ...hungUp, 'clearHangupRecord', 'askForReport'],
    { asksForReport: true },
  ],
  [
    'the member blocks the partner',
    47,
    [meet, [46, 'block'], [46, 'block']],
    'Talking',
    [...met, ...hungUp, 'backToTab false', 'clearHangupRecord'],
  ],
  [
    'blocking the partner while deciding',
    47,
    [meet, [40, 'hangup'], [46, 'block']],
    'Decide',
    [...met, ...hungUp, 'clearHangupRecord', 'backToTab false'],
  ],
  [
    'the partner blocks the member and hangs up',
    60,
    [meet, [40, 'blocked'], [41, 'partnerHungUp'], [60, 'joined']],
    'BeBlocked',
    [...met, 'useMatchTicket false 40', ...abandoned, 'backToTab false', 'endMatch 40', 'rematch'],
  ],
])('%s', (...[, seconds, events, status, did, terms]) => {
  // One comparison for both, so a surplus, absent or misplaced effect fails too, apart from the
  // routine ones.
  const { status: reached, did: done } = play(seconds, events, terms);
  expect([reached, ...done]).toEqual([status, ...did]);
});

/**
 * A talk of 40 seconds, long enough for `Decide`, which begins at 41.
 */
const talked: Event[] = [meet, [41, 'hangup']];

// These events are appended to `talked`, so they must come after 41. The time to decide counts
// from there: the first row stops at 72.5, which is 31.5 seconds later.
it.each<Row>([
  ['no answer of the member', 72.5, [], 'WithoutDecide', []],
  [
    'no',
    50,
    [
      [45, 'no'],
      [45, 'no'],
    ],
    'End',
    ['record no', 'decide no', 'backToTab false', 'endMatch 40'],
  ],
  [
    'two presses',
    50,
    [
      [45, 'yes'],
      [45, 'yes'],
    ],
    'DecideResponse',
    ['record yes', 'decide yes'],
  ],
  [
    'no after yes',
    50,
    [
      [45, 'yes'],
      [46, 'no'],
    ],
    'DecideResponse',
    ['record yes', 'decide yes'],
  ],
  ['no answer of the partner', 72, [[45, 'yes']], 'DecideNoResponse', ['record yes', 'decide yes']],
  [
    'a yes without connection is said again',
    50,
    [
      [43, 'connection', false],
      [45, 'yes'],
      [46, 'connection', true],
      [47, 'yes'],
    ],
    'DecideResponse',
    ['record yes', 'explain isOffline', 'record yes', 'decide yes'],
  ],
  [
    'a yes that gets lost ends with the time',
    72,
    [
      [45, 'yes'],
      [66, 'unsent'],
    ],
    'DecideNoResponse',
    ['record yes', 'decide yes', 'explain isUnsent'],
  ],
  ['the partner says no first', 50, [[43, 'decided', { success: false }]], 'DecideFailed', []],
  [
    'both said yes',
    51,
    [
      [45, 'yes'],
      [46, 'decided', friends],
      [50, 'decided', friends],
    ],
    'WillPlay',
    ['record yes', 'decide yes'],
  ],
  [
    'both said yes, but the partner is gone',
    99,
    [
      [45, 'yes'],
      [46, 'decided', friends],
      [47, 'partnerHungUp'],
      [48, 'decided', friends],
    ],
    'FriendAway',
    ['record yes', 'decide yes', 'vibrate', 'record hanguped'],
  ],
  [
    'also late, and from then on this screen hears nothing',
    99,
    [
      [45, 'yes'],
      [80, 'decided', friends],
      [90, 'blocked'],
      [91, 'partnerHungUp'],
      [92, 'close'],
    ],
    'End',
    ['record yes', 'decide yes', 'goOn friend'],
  ],
])('deciding: %s', (_, seconds, events, status, did) => {
  // The effects up to the decision are taken from a play of their own, so the rows list just what
  // follows it.
  const before = play(41, talked).did;
  const { status: reached, did: done } = play(seconds, [...talked, ...events]);
  expect([reached, ...done]).toEqual([status, ...before, ...did]);
});

it.each<[string, number, Event[], Partial<Terms>?]>([
  ['the partner has left', 9, [meet, [8, 'partnerHungUp']]],
  ['the time to decide is over', 73, talked],
  ['the partner has not answered', 80, [...talked, [45, 'yes']]],
  ['the partner has said no', 50, [...talked, [43, 'decided', { success: false }]]],
  [
    'a new friend is gone',
    50,
    [...talked, [45, 'yes'], [46, 'decided', friends], [47, 'partnerHungUp']],
  ],
  ['there is no hurry to decide', 50, talked, { isRestricted: true }],
  ['the screen has gone', 9, [meet, [8, 'close']]],
])('lets others call as soon as %s', (...[, seconds, events, terms]) => {
  // `beFree` is among the routine effects, so it has to be sought in `done`, not in `did`. Exactly
  // one is expected, although ticks go on after it.
  const { done } = play(seconds, events, terms);
  expect(done.filter((effect) => effect === 'beFree')).toHaveLength(1);
});

// By 90 the usual call has passed from `Decide` to `WithoutDecide`, and another call may close it.
// A restricted one has no deadline there and still waits for the member.
it('makes room for another call, unless the member still decides', () => {
  const called: Event[] = [...talked, [90, 'called']];
  expect(play(90, called).call.isClosed).toBe(true);
  expect(play(90, called, { isRestricted: true }).call.isClosed).toBe(false);
});

// Neither `DecideResponse` nor `BeHangupAndMatchAgain` is a final status. The second play stops at
// 9, before the rematch that is due at 11.
it('keeps the line free for the partner while something may follow', () => {
  expect(play(50, [...talked, [45, 'yes']]).done).not.toContain('beFree');
  expect(play(9, [meet, [8, 'partnerHungUp']], { rematches: true }).done).not.toContain('beFree');
});

// `isContinued` goes before the other terms: 899 seconds of talk pass the limit of 420 without a
// reminder, and `rematches` starts no new search. The ad is due after just 3 seconds of talk, and
// a report takes away `goodMatch`.
it('lets friends talk on without a limit', () => {
  const terms = { isContinued: true, rematches: true, punishes: true };
  expect(play(900, [meet], terms)).toMatchObject({ status: 'Talking', did: met });
  expect(play(900, [meet], terms).call.talkingTime).toBe(899);
  expect(play(5, [meet, [4, 'partnerHungUp']], terms).status).toBe('BeHangup');
  expect(play(5, [meet, [4, 'hangup']], terms).did).toEqual([
    ...met,
    ...hungUp,
    'backToTab true',
    'goodMatch',
  ]);
  const reported: Event[] = [meet, [3, 'report'], [4, 'hangup']];
  expect(play(5, reported, terms).did).not.toContain('goodMatch');
});

// The status `AutoApprove` alone does not set `isApproved`.
it('counts as a friendship only after the service’s answer', () => {
  const ended: Event[] = [meet, [40, 'partnerHungUp']];
  const terms = { isRestricted: true, autoApproves: true };
  expect(play(50, ended, terms).call.isApproved).toBe(false);
  expect(play(50, [...ended, [45, 'approved']], terms).call.isApproved).toBe(true);
});

// For friends a second `partnerGone` ends the attempt, unless they joined in between. The plays
// stop at 9, well before the 20 seconds after which an empty room is given up anyway. The slice
// cuts off the opening effects and the final `leaveVoice`.
it('does not wait long for a friend who was there a moment ago', () => {
  const gone = (...seconds: number[]) => seconds.map((second): Event => [second, 'partnerGone']);
  const terms = { isContinued: true };
  expect(play(9, gone(1), terms).status).toBe('MatcherLeave');
  expect(play(9, [...gone(1), [3, 'joined'], ...gone(6)], terms).status).toBe('Talking');
  const { status, did } = play(9, gone(1, 6), terms);
  expect([status, ...did.slice(called.length, -1)]).toEqual([
    'BeHangup',
    'leaveRoom',
    'useMatchTicket false 0',
    'vibrate',
    'record hanguped',
  ]);
  expect(play(9, gone(1, 6)).status).toBe('MatcherLeave');
});

// The online check comes every 5 seconds, 20 times in 100. From joining at 2, the talk lasts 98
// seconds, and the filter ticket is emitted at each second from 60 to 98, which makes 39.
it('reports what goes on while the screen is open', () => {
  const { done } = play(100, [[2, 'joined']]);
  const times = (effect: string) => done.filter((one) => one === effect).length;
  expect(times('checkOnline')).toBe(20);
  expect(times('reportTalk')).toBe(4);
  expect(times('unlockStarTab')).toBe(1);
  expect(times('useFilterTicket')).toBe(39);
});

// A single tick jumps from 299 to 499 seconds of talk, past both reminders and the limit. The call
// still ends in `Decide`, not beyond it.
it('loses nothing when the phone slept', () => {
  const before = play(300, [meet]).call;
  const [after, ...effects] = step(before, 500_000, 'tick');
  expect(after.status).toBe(MatchStatus.Decide);
  expect(effects).toContainEqual(['vibrate']);
});

// No `backToTab` here, as the screen is gone already, and the later `leave` adds nothing.
it('leaves the voice channel when the screen is taken away', () => {
  expect(play(9, [meet, [5, 'close'], [6, 'leave']]).did).toEqual([...met, 'hangup', 'leaveVoice']);
});

// The clock says 60 seconds, more than the 30 that call for a decision, but `end` counts 0 for a
// voice call in which nobody was met.
it('asks for no decision about a partner who was not met before the phone fell asleep', () => {
  const { call } = play(2, []);
  expect(step(call, 60_000, 'tick')[0].status).toBe(MatchStatus.BeHangup);
});
