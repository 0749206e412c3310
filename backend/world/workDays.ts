import { DAY } from '@/core/time/units';
import { SIX } from './spans';

/** The name of a host's day. */
export const workDay = (at: number): string =>
  new Date(at - SIX).toISOString().slice(0, 10).replaceAll('-', '/');

export const workMonth = (at: number): string => workDay(at).slice(0, 7);

export const monthBefore = (at: number): string =>
  workMonth(at - Number(workDay(at).slice(8)) * DAY);
