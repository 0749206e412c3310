import type { Id } from '@/core/session/state';
import type { ScreenLoaders } from '@/platform/navigator/types';

export interface DiscoverScreens {
  /** People to follow or to call, or the conversations into which a live room can be shared. */
  'views.ListView':
    | { type: 'StreamerRecommend' | 'MostPopular' }
    | { type: 'ShareStreaming'; roomHistoryId: Id };
  /** Finds members by what they are called, or clans. */
  'views.SearchKeywordView': { viewFrom?: 'clan' };
}

export const discoverScreens: ScreenLoaders<DiscoverScreens> = {
  'views.ListView': () => import('./lists/screens/ListView'),
  'views.SearchKeywordView': () => import('./search/screens/SearchKeywordView'),
};
