const SIX_HOURS = 6 * 3600 * 1000;
const DAY = 4 * SIX_HOURS;

/** Hosts' days run from six to six: who is on air at midnight is still in the evening before. */
export const workDay = (at: number): string =>
  new Date(at - SIX_HOURS).toISOString().slice(0, 10).replaceAll('-', '/');

export const workMonth = (at: number): string => workDay(at).slice(0, 7);

export const monthBefore = (at: number): string =>
  workMonth(at - Number(workDay(at).slice(8)) * DAY);
