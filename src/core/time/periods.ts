import { serviceNow } from './serviceClock';
/** Milliseconds since 1970, a date, or a text that reads as one. */
export type Time = number | string | Date;
type MaybeTime = Time | null | undefined;

/** No number for a time that is missing or unreadable, so that every comparison with it is false. */
const msOf = (time: MaybeTime) => (time == null ? Number.NaN : new Date(time).getTime());

const secondsBetween = (start: MaybeTime, end: MaybeTime) =>
  Math.ceil(Math.abs(msOf(end) - msOf(start)) / 1000);

/** Whole seconds between now and the time, in either direction. */
export const getTimePeriodFromNow = (time: MaybeTime) => secondsBetween(time, serviceNow());

/** Whole seconds between two times, in either direction. */
export const getTimePeriod = (start: MaybeTime, end: MaybeTime) =>
  start && end ? secondsBetween(start, end) : 0;

/** Whole seconds from now until the time; below 0 once it has passed. */
export const getCompareTime = (time: MaybeTime) => Math.ceil((msOf(time) - serviceNow()) / 1000);

/** Whether the time has passed. What has not started yet counts as expired too. */
export const checkIsExpired = (expiry: MaybeTime, start?: MaybeTime) =>
  msOf(expiry) < serviceNow() || msOf(start) > serviceNow();
