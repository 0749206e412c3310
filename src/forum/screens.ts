import type { ScreenLoaders } from '@/platform/navigator/types';
import { type ComposerScreens, composerScreens } from './composer/screens';
import { type DetailScreens, detailScreens } from './detail/screens';
import { type ListsScreens, listsScreens } from './lists/screens';
import { type MoreScreens, moreScreens } from './more/screens';

export interface ForumScreens extends ComposerScreens, DetailScreens, ListsScreens, MoreScreens {}

export const forumScreens: ScreenLoaders<ForumScreens> = {
  ...composerScreens,
  ...detailScreens,
  ...listsScreens,
  ...moreScreens,
};
