import { twoDigitsFormatter } from '@/core/time/clockTexts';
import { Strings } from '@/i18n/Strings';

/** What lasts longer than a hundred years lasts for ever. */
const FOR_EVER_MS = 100 * 365 * 86_400_000;

/** Until when the member has a decoration. */
export function expiryText(clearAt?: string): string {
  const date = new Date(clearAt ?? '');
  // An unreadable date is no number, and no comparison with it is true.
  if (!(date.getTime() - Date.now() < FOR_EVER_MS)) return Strings.userDecorate_indefinitePeriod;
  const joined = (separator: string, ...parts: number[]) =>
    parts.map(twoDigitsFormatter).join(separator);
  const day = joined('/', date.getFullYear(), date.getMonth() + 1, date.getDate());
  const time = joined(':', date.getHours(), date.getMinutes(), date.getSeconds());
  return Strings.formatString(Strings.userDecorate_expiresTime, `${day} ${time}`);
}
