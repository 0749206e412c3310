import type { Navigator } from '@/platform/navigator/types';

/** Opens the posts with a tag, or with `category` those for adults. */
export const openTag = (navigator: Navigator, tagName?: string, category?: string): void =>
  navigator.push({
    screen: 'views.HashtagListView',
    title: category ? tagName : `#${tagName}`,
    navigatorStyle: { navBarNoBorder: true },
    passProps: { tagName, category },
  });
