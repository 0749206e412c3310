import type { ScreenLoaders } from '@/platform/navigator/types';

export interface RankingsScreens {
  /** Who leads: streamers, supporters, clans and couples. */
  'views.LeaderboardView': { viewFrom?: 'clan' };
}

export const rankingsScreens: ScreenLoaders<RankingsScreens> = {
  'views.LeaderboardView': () => import('./screens/LeaderboardView'),
};
