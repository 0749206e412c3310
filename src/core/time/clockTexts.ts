import { serviceNow } from './serviceClock';

/** What is left of a time, as a text and as the numbers it shows. */
type TimeLeft = [text: string, minutes: number, seconds: number];

const toHMS = (time: number): [hours: number, minutes: number, seconds: number] => {
  const hours = Math.floor(time / 3600);
  const minutes = Math.floor((time - 3600 * hours) / 60);
  return [hours, minutes, time - 3600 * hours - 60 * minutes];
};

/** At least two digits. */
export const twoDigitsFormatter = (value: number) => String(value).padStart(2, '0');

const joined = (...values: number[]) => values.map(twoDigitsFormatter).join(':');

/** hh:mm:ss */
export const secondToHourFormatter = (seconds: number) => joined(...toHMS(Math.floor(seconds)));

/** mm:ss, with the hours in front from one hour on. */
export const secondFormatter = (seconds: number) =>
  secondToHourFormatter(seconds).slice(seconds < 3600 ? 3 : 0);

/** m:ss */
export const formatCountdownTimeFrom = (seconds: number) =>
  `${Math.floor(seconds / 60)}:${twoDigitsFormatter(seconds % 60)}`;

/** mm:ss of what lies below the full hour. */
export const monsterCountdown = (ms: number) =>
  joined(Math.floor((ms % 3_600_000) / 60_000), Math.floor((ms % 60_000) / 1000));

/** Until the end time in milliseconds; without one it is over. */
export function pkCountDown(end = 0): TimeLeft {
  const remaining = Math.max(0, (end - serviceNow()) / 1000);
  const minutes = Math.floor(remaining / 60);
  const seconds = Math.floor(remaining % 60);
  return [joined(minutes, seconds), minutes, seconds];
}

/** Until the next full hour. */
export function hourCountDown(): TimeLeft {
  const now = new Date(serviceNow());
  return pkCountDown(now.setHours(now.getHours() + 1, 0, 0));
}
