import { showModalDetect } from '@/core/navigation';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';

/** Lets the member choose which posts they read. */
export const openFilter = (navigator: Navigator): void =>
  showModalDetect(navigator, { screen: 'filter.ForumlistFilter', title: Strings.forumSetting });
