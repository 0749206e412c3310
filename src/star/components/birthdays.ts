const HOUR = 3_600_000;
const BEFORE = 48 * HOUR;
const AFTER = 24 * HOUR;

/** Whether somebody celebrates these days. `birthday` reads "1999-4-7". */
export function isBirthdayNow(birthday: string | undefined, now = new Date()): boolean {
  const [, month, day] = birthday?.split('-').map(Number) ?? [];
  if (!month || !day) return false;
  // Around New Year it may be one of the year before or after.
  return [-1, 0, 1].some((years) => {
    const since = now.getTime() - new Date(now.getFullYear() + years, month - 1, day).getTime();
    return since >= -BEFORE && since <= AFTER;
  });
}
