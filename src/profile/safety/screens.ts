import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import type { ScreenLoaders } from '@/platform/navigator/types';

/** Privacy, notifications, and blocked members. */
export interface SafetyScreens {
  /** The opener's page runs these: it may have to close. */
  'views.PrivateAndSafe': {
    setSafeMode: (isOn: boolean) => Promise<void>;
    logout: () => void;
    deleteAccount: () => void;
  };
  'views.NotificationSettings': object;
  'views.BlockList': object;
  /** Members barred from writing in live rooms. */
  'views.LiveStreamCommentBlockList': {
    /** The member's open room. */
    roomId?: Id;
  };
  /** The reduced profile of a blocked or barred member. */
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
