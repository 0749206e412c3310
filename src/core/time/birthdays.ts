import { DAY } from '@/core/time/units';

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
