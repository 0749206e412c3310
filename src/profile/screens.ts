import type { ScreenLoaders } from '@/platform/navigator/types';
import type { DeletionReason } from '@/ui/requests';

export interface ProfileScreens {
  /** The member's own page; see `openSettings`. */
  'views.StarPersonalView': {
    logout?: () => void;
    deleteAccount?: (reason: DeletionReason, done?: () => void) => void;
    /** Runs when the match filter has changed. */
    unmount?: () => void;
  };
}

export const profileScreens: ScreenLoaders<ProfileScreens> = {
  'views.StarPersonalView': () => import('./screens/StarPersonalView'),
};
