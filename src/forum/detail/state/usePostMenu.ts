import { useEffect, useEffectEvent, useState } from 'react';
import { Strings } from '@/i18n/Strings';
import type { ArticleJson } from '@/models/ArticleJson';
import type { Navigator } from '@/platform/navigator/types';
import { isSensitive } from '../../state/isSensitive';
import type { Discussion } from './createDiscussion';
import { openPostMenu } from './postMenu';

/** The bar above a post, with the button that offers what can be done with it. */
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
    navigator.setTitle(Strings.forumDetailView_feed);
    const button = {
      id: 'share',
      component: 'button.ForumDetailShareButton',
      passProps: { share: () => share() },
    } as const;
    navigator.setButtons({ rightButtons: isThere ? [button] : [] });
  }, [navigator, isThere]);
}
