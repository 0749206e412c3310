import { DAY, HOUR } from '@/core/time/units';

/** Hosts' days run from six to six, so that midnight cuts no evening in two. */
export const workDay = (at: number): string =>
  new Date(at - 6 * HOUR).toISOString().slice(0, 10).replaceAll('-', '/');

export const workMonth = (at: number): string => workDay(at).slice(0, 7);

export const monthBefore = (at: number): string =>
  workMonth(at - Number(workDay(at).slice(8)) * DAY);
