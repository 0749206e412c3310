import type { MemberJson } from '@/models/MemberJson';
import type { ScreenLoaders } from '@/platform/navigator/types';
import type { WinkTopic } from './state/topics';

export interface PicksScreens {
  /** Who has liked the member. */
  'views.WhoLikesMeView': object;
  /** One of a few may be greeted for nothing. */
  'views.DailyLike': { list: readonly MemberJson[]; unmount: () => void };
  /** A hello to somebody whom the service chooses. */
  'views.WinkHelloView': object;
  'views.WinkHelloRecommandListView': {
    selectIndex: number;
    selectItems: readonly WinkTopic[];
    setSelectIndex: (index: number) => void;
  };
  /** The service asks the member something, to find partners who suit. */
  'views.WinkAnswerDialog': { name: string };
}

export const picksScreens: ScreenLoaders<PicksScreens> = {
  'views.WhoLikesMeView': () => import('./screens/WhoLikesMeView'),
  'views.DailyLike': () => import('./screens/DailyLikeView'),
  'views.WinkHelloView': () => import('./screens/WinkHelloView'),
  'views.WinkHelloRecommandListView': () => import('./screens/WinkHelloRecommandListView'),
  'views.WinkAnswerDialog': () => import('./screens/WinkAnswerDialog'),
};
