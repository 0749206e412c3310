import { Constants } from '../Constants';
import { session } from '../session/state';

/** The last answer of the server's clock, and when it arrived here. */
export interface TimeRecord {
  time: string | number;
  record: string | number;
}

/** The phases of a day at the match tab. */
export const TimeStatus = { Dawn: 0, Morning: 1, Afternoon: 2, Evening: 3, Night: 4 } as const;
export type TimeStatus = (typeof TimeStatus)[keyof typeof TimeStatus];

const HOUR = 3600;
const DAY = 24 * HOUR;

/** The server's time now, as far as the device's own clock has gone on since. */
export const transferTime = ({ time, record }: TimeRecord) =>
  new Date(new Date(time).getTime() + Date.now() - new Date(record).getTime());

/** Seconds since midnight, as the corrected time is written. */
export const toSecond = (date: Date) =>
  date.getUTCHours() * HOUR + date.getUTCMinutes() * 60 + date.getUTCSeconds();

/** Whether the match tab is in its night mode, which always runs over midnight. */
export function isNighttime(seconds: number): boolean {
  const open = session.user?.openPeriod;
  if (typeof open === 'string') return true;
  const { start, end } = open ?? {
    start: Constants.PARTY_START_HOUR,
    end: Constants.PARTY_END_HOUR,
  };
  return seconds >= HOUR * start || seconds < HOUR * end;
}

/** The first hour of each phase. What lies before the first belongs to the night. */
const phases: readonly [hour: number, phase: TimeStatus][] = [
  [2, TimeStatus.Dawn],
  [6, TimeStatus.Morning],
  [11, TimeStatus.Afternoon],
  [18, TimeStatus.Evening],
  [21, TimeStatus.Night],
];

export const timeStatusFrom = (seconds: number): TimeStatus =>
  phases.findLast(([hour]) => seconds >= hour * HOUR)?.[1] ?? TimeStatus.Night;

const DAY_ARC = { start: 6 * HOUR, length: 14 * HOUR };
const NIGHT_ARC = { start: 21 * HOUR, length: 9 * HOUR };

/** Where sun or moon stand on the match tab's arc, in degrees: from 135 where they rise to 45 where they set. */
export function degreeFrom(seconds: number): number {
  const isDay = seconds >= DAY_ARC.start && seconds < NIGHT_ARC.start;
  const { start, length } = isDay ? DAY_ARC : NIGHT_ARC;
  const passed = seconds < start ? seconds + DAY - start : seconds - start;
  return 135 - (90 * passed) / length;
}
