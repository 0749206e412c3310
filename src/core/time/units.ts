/** Times are counted in milliseconds. */
export const SECOND = 1_000;
export const MINUTE = 60 * SECOND;
export const HOUR = 60 * MINUTE;
export const DAY = 24 * HOUR;

/** Some of what the service counts is in seconds. */
export const MINUTE_S = MINUTE / SECOND;
export const HOUR_S = HOUR / SECOND;
export const DAY_S = DAY / SECOND;
