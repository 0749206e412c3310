/** @jest-environment node */
import { Clock } from './Clock';
import { Days } from './Days';
import { Members } from './Members';
import { Streaks } from './Streaks';

it('counts the days in a row, each once, and begins anew after a day without a visit', () => {
  jest.useFakeTimers({ now: Date.parse('2027-03-30T23:00:00Z') });
  const clock = new Clock();
  const streaks = new Streaks(clock, new Days(clock));
  const me = new Members(clock).add({ country: 'IS' });
  const comeAfter = (hours: number) => {
    clock.move(hours * 3_600_000);
    // The day is read before the visit is counted; the second visit must then answer false.
    return [streaks.today(me, 'app').day, streaks.come(me, 'app'), streaks.come(me, 'app')];
  };
  // Iceland keeps UTC, so the visits fall on 30 March at 23:00, 31 March at 01:00, 1 April at
  // 01:00 and 02:00, and 3 April at 01:00, with 2 April missed.
  expect([0, 2, 24, 1, 47].map(comeAfter)).toEqual([
    [1, true, false],
    [2, true, false],
    [3, true, false],
    [3, false, false],
    [1, true, false],
  ]);
  expect(streaks.today(me, 'room')).toEqual({ day: 1, isDone: false });
  jest.useRealTimers();
});
