import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { ScreenLoaders } from '@/platform/navigator/types';

/** What others may do and see, and who may not. */
export interface SafetyScreens {
  /** The opener's page does the work: it may have to close. */
  'views.PrivateAndSafe': {
    setSafeMode: (isOn: boolean) => Promise<void>;
    logout: () => void;
    /** Asks first. */
    deleteAccount: () => void;
  };
  'views.NotificationSettings': object;
  'views.BlockList': object;
  /** Who may not write in the member's live rooms. */
  'views.LiveStreamCommentBlockList': {
    /** The member's room that is open. */
    roomId?: Id;
  };
  /** What is left to see of somebody on one of the two lists. */
  'views.BlockProfile': {
    item: User;
    viewFrom: 'block' | 'LiveStreamCommentBlockList';
  };
}

export const safetyScreens: ScreenLoaders<SafetyScreens> = {
  'views.PrivateAndSafe': () => import('./screens/PrivateAndSafe'),
  'views.NotificationSettings': () => import('./screens/NotificationSettings'),
  'views.BlockList': () => import('./screens/BlockList'),
  'views.LiveStreamCommentBlockList': () => import('./screens/LiveStreamCommentBlockList'),
  'views.BlockProfile': () => import('./screens/BlockProfile'),
};
