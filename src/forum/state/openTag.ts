import { isOpen } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';

/** Opens the posts with a tag, or with `category` those for adults, unless that list is open already. */
export function openTag(navigator: Navigator, tagName?: string, category?: string): void {
  const isSame = (shown: { tagName?: string; category?: string }) =>
    shown.tagName === tagName && shown.category === category;
  if (isOpen('views.HashtagListView', isSame)) return;
  navigator.push({
    screen: 'views.HashtagListView',
    title: category ? tagName : `#${tagName}`,
    navigatorStyle: { navBarNoBorder: true },
    passProps: { tagName, category },
  });
}
