import type { Navigator } from '@/platform/navigator/types';
import type { PictureLock } from './PictureLock';
import type { ProfilePicture } from './ProfilePicture';

export interface ShownPictures {
  pictures: readonly ProfilePicture[];
  lock?: PictureLock;
  /** The place of the picture to begin with. */
  start?: number;
}

/** Shows a member's pictures on the whole screen. */
export function showPictures(navigator: Navigator, shown: ShownPictures): void {
  const dismiss = navigator.showLightBox({
    screen: 'views.OLImageViewer',
    passProps: { ...shown, dismiss: () => dismiss() },
    style: { backgroundColor: 'black', tapBackgroundToDismiss: true },
  });
}
