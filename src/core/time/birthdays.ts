import { DAY } from '@/core/time/units';

/** How many birthdays somebody has had since they were born. */
export function ageOn(now: Date, born: Date): number {
  const thisYear = new Date(now.getFullYear(), born.getMonth(), born.getDate());
  return now.getFullYear() - born.getFullYear() - (thisYear > now ? 1 : 0);
}

/** Whether somebody celebrates, from some days before to the end of the day. `birthday` reads "1999-4-7". */
export function isBirthdayTime(
  birthday: string | undefined,
  daysBefore: number,
  now = new Date(),
): boolean {
  const [, month, day] = birthday?.split('-').map(Number) ?? [];
  if (!month || !day) return false;
  // Around New Year it may be one of the year before or after.
  return [-1, 0, 1].some((years) => {
    const since = now.getTime() - new Date(now.getFullYear() + years, month - 1, day).getTime();
    return since >= -daysBefore * DAY && since <= DAY;
  });
}
