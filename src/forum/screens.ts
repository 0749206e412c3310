import type { ScreenLoaders } from '@/platform/navigator/types';
import { type DetailScreens, detailScreens } from './detail/screens';

export interface ForumScreens extends DetailScreens {}

export const forumScreens: ScreenLoaders<ForumScreens> = {
  ...detailScreens,
};
