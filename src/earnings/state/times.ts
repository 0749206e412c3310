/*
 * Turns a time text into a short day and time, each part in two digits.
 */
import { twoDigitsFormatter } from '@/core/time/clockTexts';

const joined = (separator: string, ...values: number[]) =>
  values.map(twoDigitsFormatter).join(separator);

/** 04/01 21:05, on the clock of this device. */
export function dayAndTime(text: string): string {
  const date = new Date(text);
  // getMonth counts from 0.
  const day = joined('/', date.getMonth() + 1, date.getDate());
  return `${day} ${joined(':', date.getHours(), date.getMinutes())}`;
}
