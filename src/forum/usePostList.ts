import { useEffect, useState } from 'react';
import type { ArticlePage } from '@/api/routes/forum';
import { createPagedList, type PagedList } from '@/core/createPagedList';
import { removeAll } from '@/core/EventBus';
import type { PageRequest } from '@/core/paging';
import { useEvent } from '@/core/useEvent';
import type { ArticleJson } from '@/models/ArticleJson';
import { ForumUpdateStore } from './state/ForumUpdateStore';
import { hearOfPosts } from './state/hearOfPosts';

interface PostListOptions {
  /** How many posts a page has. */
  limit?: number;
  /** Whether a post that the member has just written is added at the top. */
  welcomes?: (post: ArticleJson) => boolean;
}

/**
 * A list of posts, for `PagedListView`, with a `ForumCard` for each. Deleted posts leave it, and so do those of members
 * who get blocked.
 */
export function usePostList(
  ask: (page: PageRequest) => Promise<ArticlePage>,
  { limit, welcomes }: PostListOptions = {},
): PagedList<ArticleJson> {
  const [list] = useState(() =>
    createPagedList<ArticleJson>({
      fetch: (page) => ForumUpdateStore.load(() => ask(page)),
      keyOf: ({ id }) => id,
      limit,
    }),
  );
  useEffect(() => {
    const heard = hearOfPosts(list, (post) => post);
    return () => removeAll(heard);
  }, [list]);
  useEvent('PostPublished', ({ post }) => {
    if (welcomes?.(post)) list.put(post);
  });
  return list;
}
