import { useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { ArticlePage } from '@/api/routes/forum';
import type { PageRequest } from '@/core/paging';
import { useUser } from '@/core/useUser';
import type { ArticleJson } from '@/models/ArticleJson';
import { useAdsAllowed } from '@/ui/useAdsAllowed';
import { forumLanguage } from '../../state/forumLanguage';
import { postsIn } from '../../state/postsIn';
import { usePostList } from '../../usePostList';

const client = () => ApiClient.sharedInstance();
const POSTS_BETWEEN_ADS = 10;
const PAGE = 50;

/** The posts before which an ad may stand: every tenth of a page, never its first. */
function useAdPlaces() {
  const [places] = useState(() => new Set<number>());
  const areAllowed = useAdsAllowed();
  const hasAds = useUser()?.shouldShowNativeAdAtForumList() && areAllowed;
  return {
    hasAdBefore: ({ id }: ArticleJson) => Boolean(hasAds) && places.has(id),
    async mark(asked: Promise<ArticlePage>): Promise<ArticlePage> {
      const page = await asked;
      const { data: posts = [] } = postsIn(page);
      for (const [place, post] of posts.entries()) {
        if (place % PAGE > 0 && place % POSTS_BETWEEN_ADS === 0) places.add(post.id);
      }
      return page;
    },
  };
}

/** The lists for one tag, or for adult posts. */
export function useTagLists(tag_name?: string, article_type?: string) {
  const { hasAdBefore, mark } = useAdPlaces();
  const filter = ({ limit, offset }: PageRequest) => ({
    limit,
    offset,
    article_type,
    enable_pic_and_no_voice: true,
  });
  const hot = usePostList(async (page) => {
    const favor_language = await forumLanguage();
    const tag = article_type ? {} : { tag_name };
    return mark(client().fetchArticles({ ...filter(page), ...tag, favor_language }, true));
  });
  const newest = usePostList(
    (page) => mark(client().fetchArticlesByHashtag({ ...filter(page), tag_name })),
    { welcomes: ({ tag_names }) => tag_names?.some((name) => name === tag_name) ?? false },
  );
  const followed = usePostList(async (page) => {
    const favor_language = await forumLanguage();
    return mark(client().fetchFollowArticlesFeed({ ...filter(page), favor_language }));
  });
  return { hot, newest, followed, hasAdBefore };
}
