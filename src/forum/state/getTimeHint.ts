import { clockText, dayText } from '@/core/time/dates';
import { Strings } from '@/i18n/Strings';

/** The time for today, else the day. */
export function getTimeHint(time?: string): string {
  if (!time) return '';
  const day = dayText(time);
  return day === Strings.today ? clockText(new Date(time)) : day;
}
