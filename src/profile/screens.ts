import type { ScreenLoaders } from '@/platform/navigator/types';
import type { DeletionReason } from '@/ui/requests';
import { type EditScreens, editScreens } from './edit/screens';

export interface ProfileScreens extends EditScreens {
  /** The member's own page; see `openSettings`. */
  'views.StarPersonalView': {
    logout?: () => void;
    deleteAccount?: (reason: DeletionReason, done?: () => void) => void;
    /** Runs when the match filter has changed. */
    unmount?: () => void;
  };
}

export const profileScreens: ScreenLoaders<ProfileScreens> = {
  ...editScreens,
  'views.StarPersonalView': () => import('./screens/StarPersonalView'),
};
