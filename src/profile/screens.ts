import type { ScreenLoaders } from '@/platform/navigator/types';

export interface ProfileScreens {
  /** The member's own page; see `openSettings`. */
  'views.StarPersonalView': {
    logout?: () => void;
    deleteAccount?: (reason: unknown, done?: () => void) => void;
  };
}

export const profileScreens: ScreenLoaders<ProfileScreens> = {
  'views.StarPersonalView': () => import('./screens/StarPersonalView'),
};
