import type { Navigator } from '@/platform/navigator/types';

/** The kinds of plain notice that `views.OLNotification` draws. */
const kinds = { success: 0, dangerous: 6 } as const;

/** Tells the member at the upper edge of the screen how something went. */
export function showNotice(
  navigator: Navigator,
  kind: keyof typeof kinds,
  message: string,
  seconds: number,
): void {
  const dismiss = navigator.showInAppNotification({
    screen: 'views.OLNotification',
    passProps: { type: kinds[kind], message, dismiss: () => dismiss() },
    position: 'top',
    dismissWithSwipe: true,
    autoDismissTimerSec: seconds,
  });
}
