import type { RankedMember } from '@/api/replies';
import type { User } from '@/models/User';
import type { ScreenLoaders } from '@/platform/navigator/types';

/** Followers and supporters. */
export interface PeopleScreens {
  /** The members followed by the member, and their followers. */
  'views.FollowListView': object;
  'views.KnightRankListView': {
    /** The supported member. */
    user: User;
    /** The opener's list; absent until it has loaded. */
    knightRank?: RankedMember[];
    /** The opener shows the first ones, too. */
    updateKnightRankList: (supporters: RankedMember[]) => void;
  };
}

export const peopleScreens: ScreenLoaders<PeopleScreens> = {
  'views.FollowListView': () => import('./screens/FollowListView'),
  'views.KnightRankListView': () => import('./screens/KnightRankListView'),
};
