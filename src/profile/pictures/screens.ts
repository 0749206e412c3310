import type { ScreenLoaders } from '@/platform/navigator/types';
import type { ShownPictures } from './showPictures';

/** A member's pictures on the whole screen; see `showPictures`. */
export interface PictureScreens {
  'views.OLImageViewer': ShownPictures & { dismiss: () => void };
}

export const pictureScreens: ScreenLoaders<PictureScreens> = {
  'views.OLImageViewer': () => import('./screens/OLImageViewer'),
};
