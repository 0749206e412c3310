import { DAY } from '@/core/time/units';
import type { Member } from './Member';
import { beginOf, SIX } from './spans';
import { wallClock, zoneOf } from './zones';

/** Hosts' days and months begin at six o'clock in the country of their account. */
type Host = Pick<Member, 'country'>;

export const beginOfMonth = (at: number, host: Host, later = 0): number =>
  beginOf.month(at, later, zoneOf(host));

/** Each day's number is one more than that of the day before. */
export const workDayNumber = (at: number, host: Host): number =>
  Math.floor((wallClock(at, zoneOf(host)) - SIX) / DAY);

/** The name of a host's day. */
export const workDay = (at: number, host: Host): string =>
  new Date(workDayNumber(at, host) * DAY).toISOString().slice(0, 10).replaceAll('-', '/');

export const workMonth = (at: number, host: Host): string => workDay(at, host).slice(0, 7);

export const monthBefore = (at: number, host: Host): string =>
  workMonth(beginOfMonth(at, host) - 1, host);
