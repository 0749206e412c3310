import type { ScreenLoaders } from '@/platform/navigator/types';
import type { FontSize, FontSizeItem } from './state/fontSizes';

export interface OwnScreens {
  /** The member's own page; see `openSettings`. */
  'views.StarPersonalView': {
    /** Runs when the match filter has changed. */
    unmount?: () => void;
  };
  'views.LiveStreamFontSizeView': {
    items: readonly FontSizeItem[];
    selected: FontSize;
    /** Calls back when the size is stored. */
    onValueChange: (size: FontSize, done: () => void) => void;
  };
  /** Lets administrators try features out on their own device. */
  'views.AdminAppConfigView': object;
}

export const ownScreens: ScreenLoaders<OwnScreens> = {
  'views.StarPersonalView': () => import('./screens/StarPersonalView'),
  'views.LiveStreamFontSizeView': () => import('./screens/LiveStreamFontSizeView'),
  'views.AdminAppConfigView': () => import('./screens/AdminAppConfigView'),
};
