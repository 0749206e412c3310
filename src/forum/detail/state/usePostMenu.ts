/*
 * Puts the title and the share button on a post's navigation bar. The effect sets up the bar, and
 * a press on the button goes through `share` to `openPostMenu` with the post of the latest render.
 */
import { useEffect, useEffectEvent } from 'react';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import type { Discussion } from './createDiscussion';
import { openPostMenu } from './postMenu';

/** The bar above a post, with the button for its menu. */
export function usePostMenu(
  discussion: Discussion,
  post: ArticleJson | undefined,
  navigator: Navigator,
): void {
  // Kept out of the effect's dependencies, so a changed post object does not set the bar again.
  const share = useEffectEvent(() => {
    if (post) openPostMenu({ post, discussion, navigator });
  });
  // Only presence counts: the button appears once the post is loaded and goes if it becomes
  // undefined.
  const isThere = post !== undefined;
  useEffect(() => {
    navigator.setTitle(Strings.forumDetailView_feed);
    const button = {
      id: 'share',
      component: 'button.ForumDetailShareButton',
      passProps: { share: () => share() },
    } as const;
    navigator.setButtons({ rightButtons: isThere ? [button] : [] });
  }, [navigator, isThere]);
}
