/*
 * Maps the forum's two screen names to dynamic imports, so that reading this map loads neither
 * screen.
 */
import type { ScreenLoaders } from '@/platform/navigator/types';

/** The forum's lists, and their filter. */
export interface ListsScreens {
  'views.ForumListView': object;
  'filter.ForumlistFilter': object;
}

export const listsScreens: ScreenLoaders<ListsScreens> = {
  'views.ForumListView': () => import('./screens/PushedForum'),
  'filter.ForumlistFilter': () => import('./screens/ForumlistFilter'),
};
