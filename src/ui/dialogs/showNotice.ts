import type { Navigator } from '@/platform/navigator/types';
import { OLNotificationBuilder } from './OLNotificationBuilder';

/** Tells the member at the upper edge of the screen how something went. */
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
