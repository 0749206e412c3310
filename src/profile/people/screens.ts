import type { RankedMember } from '@/api/replies';
import type { User } from '@/models/User';
import type { ScreenLoaders } from '@/platform/navigator/types';

/** Lists of members around somebody. */
export interface PeopleScreens {
  /** Whom the member follows, and by whom they are followed. */
  'views.FollowListView': object;
  'views.KnightRankListView': {
    /** Whose supporters they are. */
    user: User;
    /** As the opener knows them; nothing until they have come. */
    knightRank?: RankedMember[];
    /** The opener shows the first of them, too. */
    updateKnightRankList: (supporters: RankedMember[]) => void;
  };
}

export const peopleScreens: ScreenLoaders<PeopleScreens> = {
  'views.FollowListView': () => import('./screens/FollowListView'),
  'views.KnightRankListView': () => import('./screens/KnightRankListView'),
};
