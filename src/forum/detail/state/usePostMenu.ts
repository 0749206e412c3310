import { useEffect, useEffectEvent, useState } from 'react';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { isSensitive } from '../../state/isSensitive';
import type { Discussion } from './createDiscussion';
import { openPostMenu } from './postMenu';

/** The button in the bar that offers what can be done with the post. */
export function usePostMenu(
  discussion: Discussion,
  post: ArticleJson | undefined,
  opened: ArticleJson | undefined,
  navigator: Navigator,
): void {
  const [isMarked, setMarked] = useState(opened !== undefined && isSensitive(opened));
  const share = useEffectEvent(() => {
    if (post) openPostMenu({ post, discussion, navigator, isMarked, setMarked });
  });
  const isThere = post !== undefined;
  useEffect(() => {
    // Links open it without a title.
    navigator.setTitle(Strings.forumDetailView_feed);
    const button = {
      id: 'share',
      component: 'button.ForumDetailShareButton',
      passProps: { share: () => share() },
    } as const;
    navigator.setButtons({ rightButtons: isThere ? [button] : [] });
  }, [navigator, isThere]);
}
