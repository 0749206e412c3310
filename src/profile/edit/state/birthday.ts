import { twoDigitsFormatter } from '@/core/time/clockTexts';
import { isOfAge } from '@/ui/birthdayBounds';

/** The minimum age after a correction. */
export const YOUNGEST = 17;

/** Birthdays are texts, since a date could shift in other time zones. Undefined for an invalid day. */
export function dateOf(birthday = ''): Date | undefined {
  const [year = 0, month = 0, day = 0] = birthday.split('-').map(Number);
  const date = new Date(year, month - 1, day);
  // Refuses 29 February in other years, and years with two digits.
  return date.getFullYear() === year && date.getMonth() === month - 1 ? date : undefined;
}

export const birthdayOf = (date: Date): string =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigitsFormatter).join('-');

/** The same day in another year; undefined when it is invalid, or the age is out of range. */
export function inYear(birthday: string, year: string): string | undefined {
  const next = [year, ...birthday.split('-').slice(1)].join('-');
  const date = dateOf(next);
  return date && isOfAge(date, YOUNGEST) ? next : undefined;
}
