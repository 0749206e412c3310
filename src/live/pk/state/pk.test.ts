/*
 * Checks the calculations of a contest: phase and countdown at a given time, the shares of the
 * bar, the reading of a record, the winner and a host's earnings. Time is passed in as a number,
 * so no clock has to be faked. The strings are loaded first, since the expected countdowns contain
 * English texts.
 */
import { loadStrings } from '@/i18n/Strings';
import { readContest } from './Contest';
import { countdownAt, LivePKState, phaseAt } from './phase';
import { earnedBy, resultOf, sharesOf } from './scores';

const { BeforeStart, Progressing, BeforeEnd, PKEnd, EndResult, AfterEnd } = LivePKState;
/**
 * In milliseconds: the contest lasts 180 seconds, so 190,000 leaves 90 of them and reads 01:30.
 */
const times = { startAt: 100_000, endAt: 280_000 };

beforeAll(() => loadStrings('en'));

// Several cases sit on a boundary: at 269,000 exactly 11 seconds remain, which is still
// Progressing, and one millisecond later is BeforeEnd.
it.each([
  ['5.4 s before it starts', 94_600, BeforeStart, '5'],
  ['in the second before', 99_200, Progressing, 'Start'],
  ['in the middle', 190_000, Progressing, '01:30'],
  ['11 s before the end', 269_000, Progressing, '00:11'],
  ['a moment later', 269_001, BeforeEnd, '00:10'],
  ['1 s before the end', 279_000, BeforeEnd, '00:01'],
  ['at the end', 279_001, PKEnd, 'Game Over'],
  ['after a long sleep', 285_000, EndResult, 'Game Over'],
  ['when the result goes', 293_000, AfterEnd, 'Ended countdown 01:00'],
  ['a second later', 294_100, AfterEnd, 'Ended countdown 00:59'],
])('knows %s how far a contest is', (_, now, phase, countdown) => {
  expect([phaseAt(now, times), countdownAt(now, times)]).toEqual([phase, countdown]);
});

it('is over when the hosts have parted', () => {
  expect(phaseAt(times.endAt + 73_000, times)).toBeUndefined();
});

// 999 against 1 would be 99.9 percent and is held at 95. Two zeros have no ratio and share the bar
// equally.
it.each([
  [0, 0, 50],
  [0, 10, 5],
  [999, 1, 95],
  [30, 10, 75],
])('gives %d against %d so much of the bar', (main, other, share) => {
  expect(sharesOf({ main, other })).toEqual({ main: share, other: 100 - share });
});

describe('a record', () => {
  // One id is a number and the other a string: host 2 below must still match '2'.
  const users = [{ user_id: 1 }, { user_id: '2' }];
  const record = {
    id: 9,
    start_at: '2027-01-01T20:00:00Z',
    end_at: '2027-01-01T20:03:00Z',
    users,
  };

  it('names the sides as this room sees them, and who has won', () => {
    const contest = readContest({ ...record, initialMainGift: 0, initialOtherGift: 5 }, 2);
    expect(contest).toMatchObject({ main: users[1], opponent: users[0] });
    expect(contest?.initial).toEqual({ main: 0, other: 5 });
    if (!contest) return;
    expect(resultOf({ main: 1, other: 2 }, contest)).toEqual({ winner: users[0] });
    // A draw is a result without a winner, while a negative score gives no result at all.
    expect(resultOf({ main: 2, other: 2 }, contest)).toEqual({});
    expect(resultOf({ main: -1, other: 2 }, contest)).toBeUndefined();
  });

  it.each([
    { ...record, users: undefined },
    { ...record, users: [users[0], null] },
    { ...record, end_at: 'soon' },
    { ...record, id: null },
  ])('that is damaged starts nothing', (damaged) => {
    expect(readContest(damaged, 1)).toBeUndefined();
  });
});

it('counts what a host was given, and not their guests', () => {
  const receivers = { 1: { id: 1, count: 30 } };
  expect(earnedBy(1, { catnip_earned: 50, gift_receivers: receivers })).toBe(30);
  expect(earnedBy(2, { catnip_earned: 50, gift_receivers: receivers })).toBe(0);
  expect(earnedBy(1, { catnip_earned: 50 })).toBe(50);
  expect(earnedBy(1)).toBe(0);
});
