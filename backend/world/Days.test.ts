/** @jest-environment node */
import { DAY, HOUR } from '@/core/time/units';
import type { Clock } from './Clock';
import { Days } from './Days';
import type { Member } from './Member';
import { Streaks } from './Streaks';

/** Somebody's days, at whatever time the test wants it to be. */
function open(country: string) {
  // The clock reads this variable on every call, so `at` moves time for `days` and `streaks`
  // together.
  let now = 0;
  const clock = { now: () => now, text: (at: number) => new Date(at).toISOString() } as Clock;
  const days = new Days(clock);
  const me = { id: 1, country } as Member & { country: string };
  const at = (time: string | number) => {
    now = new Date(time).getTime();
    return days.today(me);
  };
  return { at, days, me, streaks: new Streaks(clock, days) };
}

// Each row starts without an earlier day. The US day lasts 23 hours and the British one 25. In
// Lebanon the clocks skip from 00:00 to 01:00, so that day begins at the jump, 22:00Z, and lasts
// 23 hours.
it.each`
  country | now                    | begins                 | ends                   | where
  ${'TW'} | ${'2027-05-12T15:59Z'} | ${'2027-05-11T16:00Z'} | ${'2027-05-12T16:00Z'} | ${'in Taipei'}
  ${'TW'} | ${'2027-05-12T16:00Z'} | ${'2027-05-12T16:00Z'} | ${'2027-05-13T16:00Z'} | ${'there, a minute later'}
  ${'IN'} | ${'2027-05-12T18:29Z'} | ${'2027-05-11T18:30Z'} | ${'2027-05-12T18:30Z'} | ${'half an hour from the others'}
  ${'US'} | ${'2027-03-14T20:00Z'} | ${'2027-03-14T05:00Z'} | ${'2027-03-15T04:00Z'} | ${'with an hour less'}
  ${'GB'} | ${'2027-10-31T12:00Z'} | ${'2027-10-30T23:00Z'} | ${'2027-11-01T00:00Z'} | ${'with one more'}
  ${'LB'} | ${'2027-03-28T12:00Z'} | ${'2027-03-27T22:00Z'} | ${'2027-03-28T21:00Z'} | ${'without a midnight'}
  ${'??'} | ${'2027-05-12T15:59Z'} | ${'2027-05-11T16:00Z'} | ${'2027-05-12T16:00Z'} | ${'nowhere'}
`('begins a day at midnight where the member lives: $where', ({ country, now, begins, ends }) => {
  const { since, until } = open(country).at(now);
  expect([since, until]).toEqual([begins, ends].map((time) => Date.parse(time)));
});

it('gives nobody more days than there are, and ends each when the app was told', () => {
  const { at, me } = open('TW');
  const begin = Date.parse('2027-05-12T00:00Z');
  let last = at(begin);
  const names = new Set([last.name]);
  for (let hour = 1; hour < 60 * 24; hour += 1) {
    // Set directly instead of through `hear`, so the zone changes every hour without a week's
    // stay.
    me.country = ['TW', 'US', 'NZ', 'GB'][hour % 4] ?? '';
    const now = begin + hour * HOUR;
    const today = at(now);
    // Checks both directions: no new day before the last one's `until`, whatever the country, and
    // a higher name as soon as it is reached.
    expect(today.name > last.name).toBe(now >= last.until);
    names.add(today.name);
    last = today;
  }
  expect(names.size).toBeLessThanOrEqual(62);
});

// Going east, the names jump from May 12 in New York to May 14 in Taipei, so `before` is the
// beginning of May 13 in Taipei, 2027-05-12T16:00Z, and the first visit still falls after it.
// Going west, the names follow each other and `before` is the Taipei day's own `since`; midnight
// in New York, 04:00Z, would come after the visit at 01:00Z.
it.each([
  ['east, where a date is over already', 'US', '2027-05-13T00:00Z', 'TW', '2027-05-14T01:00Z'],
  ['west, where the date comes once more', 'TW', '2027-05-13T01:00Z', 'US', '2027-05-14T23:00Z'],
])('goes on with the days in a row of who travels %s', (_, from, first, to, next) => {
  const { at, me, streaks } = open(from);
  at(first);
  streaks.come(me, 'app');
  me.country = to;
  at(next);
  expect(streaks.today(me, 'app')).toEqual({ day: 2, isDone: false });
});

it('moves the days of whoever has been elsewhere for a week', () => {
  const { at, days, me } = open('TW');
  const begin = Date.parse('2027-05-12T00:00Z');
  // Steps are four days apart. Hearing TW on day 4 drops the first stay, so the one in Japan
  // counts from day 8: four days on day 12 are too few, eight on day 16 are enough. On day 20
  // Taiwan is a new stay, and Tokyo remains.
  const zones = ['JP', 'TW', 'JP', 'JP', 'JP', 'TW'].map((country, i) => {
    at(begin + i * 4 * DAY);
    days.hear(me, country);
    return days.zoneOf(me);
  });
  expect(zones).toEqual([...Array(4).fill('Asia/Taipei'), 'Asia/Tokyo', 'Asia/Tokyo']);
});
