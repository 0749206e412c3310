import { twoDigitsFormatter } from '@/core/time/clockTexts';
import { isOfAge } from '@/ui/birthdayBounds';

/** Members may correct their birthday so far. */
export const YOUNGEST = 17;

/** A birthday is a text: a date would be another day elsewhere. Nothing when there is no such day. */
export function dateOf(birthday = ''): Date | undefined {
  const [year = 0, month = 0, day = 0] = birthday.split('-').map(Number);
  const date = new Date(year, month - 1, day);
  // 29 February becomes 1 March, and the year 99 becomes 1999.
  return date.getFullYear() === year && date.getMonth() === month - 1 ? date : undefined;
}

export const birthdayOf = (date: Date): string =>
  [date.getFullYear(), date.getMonth() + 1, date.getDate()].map(twoDigitsFormatter).join('-');

/** The same day of another year, unless there was none or the member would be too young or too old. */
export function inYear(birthday: string, year: string): string | undefined {
  const next = [year, ...birthday.split('-').slice(1)].join('-');
  const date = dateOf(next);
  return date && isOfAge(date, YOUNGEST) ? next : undefined;
}
