import { Strings } from '@/i18n/Strings';
import { twoDigitsFormatter } from './clockTexts';
import type { Time } from './periods';

const partsOf = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()];

const dateFormat = (separator: string) => (date?: Date | null) =>
  date ? partsOf(date).join(separator) : 'YYYY / MM / DD';

/** 2024 / 3 / 5 */
export const onlyDateFormat = dateFormat(' / ');
/** 2024/3/5 */
export const onlyDateFormat2 = dateFormat('/');

/** 2024/3/5 9:05 */
export const completeDateFormat = (date: Date) =>
  `${onlyDateFormat2(date)} ${date.getHours()}:${twoDigitsFormatter(date.getMinutes())}`;

/** 03:07 PM */
export function clockText(date: Date) {
  const hours = date.getHours();
  const time = [hours % 12 || 12, date.getMinutes()].map(twoDigitsFormatter).join(':');
  return `${time} ${hours < 12 ? 'AM' : 'PM'}`;
}

/** "Today", "Yesterday", or the date as 2024/03/05. */
export function dayText(time: Time): string {
  const date = new Date(time);
  const now = new Date();
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  const isOn = (day: Date) => day.toDateString() === date.toDateString();
  if (isOn(now)) return Strings.today;
  if (isOn(yesterday)) return Strings.yesterday;
  return partsOf(date)
    .map((part) => String(part).padStart(2, '0'))
    .join('/');
}

/** The time with its day in front. */
export const getDayStamp = (time: Time) => `${dayText(time)} ${clockText(new Date(time))}`;
