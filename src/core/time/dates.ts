import { Strings } from '@/i18n/Strings';
import { twoDigitsFormatter } from './clockTexts';
import type { Time } from './periods';
import { serviceNow } from './serviceClock';
import { HOUR } from './units';

const partsOf = (date: Date) => [date.getFullYear(), date.getMonth() + 1, date.getDate()];

const dateFormat = (separator: string) => (date?: Date | null) =>
  date ? partsOf(date).join(separator) : 'YYYY / MM / DD';

/** 2024 / 3 / 5 */
export const onlyDateFormat = dateFormat(' / ');
/** 2024/3/5 */
export const onlyDateFormat2 = dateFormat('/');

const formats = new Map<string, Intl.DateTimeFormat>();

/** Writes as the member's language does, with the digits of all other numbers here. A damaged date says nothing. */
function written(date: Date, options: Intl.DateTimeFormatOptions): string {
  if (Number.isNaN(date.getTime())) return '';
  const key = `${Strings.getLanguage()} ${Object.keys(options)}`;
  const format =
    formats.get(key) ?? new Intl.DateTimeFormat(`${Strings.getLanguage()}-u-nu-latn`, options);
  formats.set(key, format);
  // Newer systems put a narrow space before "PM", which not every font has.
  return format.format(date).replace(/\u202f/g, ' ');
}

/** Tells one day from the next, as the service does: at midnight where the member is, whatever their clock is set to. */
export const today = () => new Date(serviceNow()).toDateString();

/** 3:07 PM */
export const clockText = (date: Date) => written(date, { hour: 'numeric', minute: '2-digit' });

/** "Today", "Yesterday", or the date as Mar 5, 2024. */
export function dayText(time: Time): string {
  const date = new Date(time);
  const now = new Date(serviceNow());
  const yesterday = new Date(now.getFullYear(), now.getMonth(), now.getDate() - 1);
  const isOn = (day: Date) => day.toDateString() === date.toDateString();
  if (isOn(now)) return Strings.today;
  if (isOn(yesterday)) return Strings.yesterday;
  return written(date, { year: 'numeric', month: 'short', day: 'numeric' });
}

/** Mar 5, 2024, 3:07 PM: until when something holds. */
export const momentText = (time: Time) =>
  written(new Date(time), {
    year: 'numeric',
    month: 'short',
    day: 'numeric',
    hour: 'numeric',
    minute: '2-digit',
  });

/** Apr 7, 1999, by the calendar in which members choose it. */
export const birthdayText = (date: Date) =>
  written(date, { calendar: 'gregory', year: 'numeric', month: 'short', day: 'numeric' });

/** Apr 7: the day without its year. */
export const yearlessText = (date: Date) =>
  written(date, { calendar: 'gregory', month: 'short', day: 'numeric' });

/** The time with its day in front. */
export const getDayStamp = (time: Time) => `${dayText(time)} ${clockText(new Date(time))}`;

/** This month as the reports of hosts name it: "2026/01". Their days begin at six. */
export function monthOfHosts(): string {
  const date = new Date(serviceNow() - 6 * HOUR);
  return `${date.getFullYear()}/${twoDigitsFormatter(date.getMonth() + 1)}`;
}
