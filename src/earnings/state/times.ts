import { twoDigitsFormatter } from '@/core/time/clockTexts';

const joined = (separator: string, ...values: number[]) =>
  values.map(twoDigitsFormatter).join(separator);

const monthAndDay = (date: Date) => joined('/', date.getMonth() + 1, date.getDate());

/** 04/01 21:05, on the clock of this device. */
export function dayAndTime(text: string): string {
  const date = new Date(text);
  return `${monthAndDay(date)} ${joined(':', date.getHours(), date.getMinutes())}`;
}

/** 2024/04/01 21:05:00 */
export function fullTime(text: string): string {
  const date = new Date(text);
  const time = joined(':', date.getHours(), date.getMinutes(), date.getSeconds());
  return `${date.getFullYear()}/${monthAndDay(date)} ${time}`;
}

/** As the reports name it: "2026/01". */
export const monthName = (date: Date) =>
  `${date.getFullYear()}/${twoDigitsFormatter(date.getMonth() + 1)}`;
