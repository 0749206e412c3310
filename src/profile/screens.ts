import type { ScreenLoaders } from '@/platform/navigator/types';
import type { DeletionReason } from '@/ui/requests';
import { type AccountScreens, accountScreens } from './account/screens';
import { type EditScreens, editScreens } from './edit/screens';
import { type PeopleScreens, peopleScreens } from './people/screens';
import { type SafetyScreens, safetyScreens } from './safety/screens';

export interface ProfileScreens
  extends AccountScreens,
    EditScreens,
    PeopleScreens,
    SafetyScreens {
  /** The member's own page; see `openSettings`. */
  'views.StarPersonalView': {
    logout?: () => void;
    deleteAccount?: (reason: DeletionReason, done?: () => void) => void;
    /** Runs when the match filter has changed. */
    unmount?: () => void;
  };
}

export const profileScreens: ScreenLoaders<ProfileScreens> = {
  ...accountScreens,
  ...editScreens,
  ...peopleScreens,
  ...safetyScreens,
  'views.StarPersonalView': () => import('./screens/StarPersonalView'),
};
