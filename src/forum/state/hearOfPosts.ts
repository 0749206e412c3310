import type { PagedList } from '@/core/createPagedList';
import { EventBus, type Subscription } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import type { ArticleJson } from '@/models/ArticleJson';

declare module '@/core/EventBus' {
  interface Events {
    /** The member has written a new post, in this language. */
    PostPublished: { post: ArticleJson; language?: number };
    /** A post that the member has deleted or reported, or that was found deleted. */
    PostDeleted: number;
  }
}

/**
 * Removes deleted posts from a list, and those of blocked members. Changes within a post are up to `ForumUpdateStore`.
 */
export function hearOfPosts<T>(
  list: Pick<PagedList<T>, 'get' | 'change' | 'refetch'>,
  postIn: (row: T) => ArticleJson | undefined,
): Subscription[] {
  const leaveOut = (isGone: (post: ArticleJson) => boolean) =>
    list.change((rows) =>
      rows.filter((row) => {
        const post = postIn(row);
        return !post || !isGone(post);
      }),
    );
  return [
    EventBus.addListener('PostDeleted', (gone) => leaveOut(({ id }) => sameId(id, gone))),
    EventBus.addListener('blockUserChanged', (id) => leaveOut(({ user }) => sameId(user?.id, id))),
    EventBus.addListener('UserUnblocked', () => {
      if (list.get().status === 'ready') void list.refetch();
    }),
  ];
}
