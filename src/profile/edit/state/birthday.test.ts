/*
 * Checks that birthdays survive the way from text to date and back, and which years are accepted.
 */
import { birthdayOf, dateOf, inYear } from './birthday';

/**
 * The limits of age move with the calendar, so the years near them are computed from today's.
 */
const year = new Date().getFullYear();

it.each([
  ['1999-05-03', '1990', '1990-05-03'],
  ['1996-02-29', '1997', undefined],
  ['1999-05-03', '99', undefined],
  ['1999-05-03', '', undefined],
  ['1999-05-03', String(year - 16), undefined],
  ['1999-01-01', String(year - 17), `${year - 17}-01-01`],
  ['1999-05-03', String(year - 102), undefined],
])('takes %s into the year %s', (birthday, typed, moved) => {
  expect(inYear(birthday, typed)).toBe(moved);
});

it('keeps the day wherever the member is', () => {
  expect(birthdayOf(dateOf('1999-05-03') as Date)).toBe('1999-05-03');
  expect(dateOf(undefined)).toBeUndefined();
});
