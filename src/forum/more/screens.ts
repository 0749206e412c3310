import type { ScreenLoaders } from '@/platform/navigator/types';

/** Lists around the forum, each on a screen of its own. */
export interface MoreScreens {
  /** Events around the member's posts. */
  'views.NotificationView': object;
  /** The posts with a tag, or with `category` those for adults. */
  'views.HashtagListView': { tagName?: string; category?: string };
  'views.ForumBroadcastView': {
    /** Refreshes the broadcasts that are on air. */
    loadForumBroadcastOnAir?: () => void;
  };
  /** The pictures that cost something. */
  'views.ForumPrivateGridView': object;
}

export const moreScreens: ScreenLoaders<MoreScreens> = {
  'views.NotificationView': () => import('./screens/NotificationView'),
  'views.HashtagListView': () => import('./screens/HashtagListView'),
  'views.ForumBroadcastView': () => import('./screens/ForumBroadcastView'),
  'views.ForumPrivateGridView': () => import('./screens/ForumPrivateGridView'),
};
