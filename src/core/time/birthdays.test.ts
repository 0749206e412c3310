/*
 * Checks the span around a birthday with two days of lead, also across New Year.
 */
import { isBirthdayTime } from './birthdays';

// `Date` counts months from zero, so 3 is April. Exactly one day after still counts.
it.each([
  ['two days before', '1999-4-7', new Date(2027, 3, 5), true],
  ['earlier', '1999-4-7', new Date(2027, 3, 4, 23, 59), false],
  ['in the evening', '1999-4-7', new Date(2027, 3, 7, 20), true],
  ['the day after', '1999-4-7', new Date(2027, 3, 8, 0, 1), false],
  ['on New Year’s Eve', '1999-1-2', new Date(2026, 11, 31, 12), true],
  ['on New Year’s Day', '1999-12-31', new Date(2027, 0, 1), true],
  ['without a date', undefined, new Date(2027, 3, 7), false],
])('%s', (_, birthday, now, isNow) => {
  expect(isBirthdayTime(birthday, 2, now)).toBe(isNow);
});
