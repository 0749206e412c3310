import { DAY, HOUR } from '@/core/time/units';
import type { Clock } from './Clock';

/** Hosts' days run from six to six, so that midnight cuts no evening in two. */
export const SIX = 6 * HOUR;

/** When the month of a moment began, or so many months later. */
function monthOf(at: number, later = 0): number {
  const date = new Date(at - SIX);
  return Date.UTC(date.getUTCFullYear(), date.getUTCMonth() + later) + SIX;
}

const dayOf = (at: number): number => at - (at % DAY);
/** Weeks begin on Monday. */
const weekOf = (at: number): number => dayOf(at) - ((new Date(at).getUTCDay() + 6) % 7) * DAY;

/** When the hour, the day, the week or the month of a moment began: what sums are asked for. */
export const beginOf = {
  hour: (at: number) => at - (at % HOUR),
  day: dayOf,
  week: weekOf,
  month: monthOf,
};

/** Does something so long after each month has begun, also for each of several that have passed at once. */
export function everyMonth(clock: Clock, delay: number, act: (month: number) => void): void {
  let next = monthOf(clock.now() - delay, 1);
  const wait = () =>
    clock.after(next + delay - clock.now(), () => {
      for (; next + delay <= clock.now(); next = monthOf(next, 1)) act(next);
      wait();
    });
  wait();
}
