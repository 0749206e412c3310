import { useState } from 'react';
import type { ArticlePage } from '@/api/routes/forum';
import { createPagedList, type PagedList } from '@/core/createPagedList';
import type { PageRequest } from '@/core/paging';
import { sameId } from '@/core/sameId';
import { useEvent } from '@/core/useEvent';
import type { ArticleJson } from '@/models/ArticleJson';
import { ForumUpdateStore } from './ForumUpdateStore';

declare module '@/core/EventBus' {
  interface Events {
    /** A post is gone for the member: they have deleted or reported it. */
    PostDeleted: number;
  }
}

/**
 * A list of posts, for `PagedListView`, with a `ForumCard` for each. Deleted posts leave it, and so do those of members
 * who get blocked.
 */
export function usePostList(
  ask: (page: PageRequest) => Promise<ArticlePage>,
  limit?: number,
): PagedList<ArticleJson> {
  const [list] = useState(() =>
    createPagedList<ArticleJson>({
      fetch: (page) => ForumUpdateStore.load(() => ask(page)),
      keyOf: ({ id }) => id,
      limit,
    }),
  );
  useEvent('PostDeleted', list.remove);
  useEvent('blockUserChanged', (id) =>
    list.change((rows) => rows.filter(({ user }) => !sameId(user?.id, id))),
  );
  useEvent('UserUnblocked', () => void list.refetch());
  return list;
}
