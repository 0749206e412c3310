import { DAY, HOUR, MINUTE } from '@/core/time/units';
import type { Clock } from './Clock';
import { HOME, momentOf, wallClock } from './zones';

/** Hosts' days run from six to six, so that midnight cuts no evening in two. */
export const SIX = 6 * HOUR;

/** Somewhere a day may begin with each of these. */
export const QUARTER = 15 * MINUTE;

/** When the span of a moment began, or so many later, by the clocks of a place. */
const beginnings = {
  day: (wall: number, later: number) => (Math.floor(wall / DAY) + later) * DAY,
  /** On Monday. 1970 began on a Thursday. */
  week: (wall: number, later: number) => (7 * (Math.floor((wall / DAY + 3) / 7) + later) - 3) * DAY,
  month(wall: number, later: number) {
    const date = new Date(wall - SIX);
    return Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + later) + SIX;
  },
};

const begin =
  (span: keyof typeof beginnings) =>
  (at: number, later = 0, zone = HOME): number =>
    momentOf(beginnings[span](wallClock(at, zone), later), zone);

/**
 * When the hour, the day, the week or the month of a moment began, or so many later: what sums are asked for. Without a
 * zone those of the service are meant, which are the same for everybody.
 */
export const beginOf = {
  hour: (at: number) => at - (at % HOUR),
  day: begin('day'),
  week: begin('week'),
  month: begin('month'),
};

/** Does something when each month begins, also for each of several that have passed at once. */
export function everyMonth(clock: Clock, act: (month: number) => void): void {
  let next = beginOf.month(clock.now(), 1);
  const wait = () =>
    clock.after(next - clock.now(), () => {
      for (; next <= clock.now(); next = beginOf.month(next, 1)) act(next);
      wait();
    });
  wait();
}
