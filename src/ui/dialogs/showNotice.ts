import type { Navigator } from '@/platform/navigator/types';
import { OLNotificationBuilder } from './OLNotificationBuilder';

/** Shows a success or an error at the upper edge. */
export function showNotice(
  navigator: Navigator,
  kind: 'success' | 'dangerous',
  message: string,
  seconds: number,
): void {
  new OLNotificationBuilder(navigator)
    .setType(kind)
    .setMessage(message)
    .setDuration(seconds)
    .show();
}
