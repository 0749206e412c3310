import { momentText } from '@/core/time/dates';
import { serviceNow } from '@/core/time/serviceClock';
import { DAY } from '@/core/time/units';
import { Strings } from '@/i18n/Strings';

/** More than a hundred years count as for ever. */
const FOR_EVER_MS = 100 * 365 * DAY;

/** Until when the member has a decoration. */
export function expiryText(clearAt?: string): string {
  const date = new Date(clearAt ?? '');
  // An unreadable date is no number, and no comparison with it is true.
  if (!(date.getTime() - serviceNow() < FOR_EVER_MS)) return Strings.userDecorate_indefinitePeriod;
  return Strings.formatString(Strings.userDecorate_expiresTime, momentText(date));
}
