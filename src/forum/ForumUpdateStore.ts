import { useSyncExternalStore } from 'react';
import type { ArticlePage } from '@/api/routes/forum';
import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import type { PageAnswer } from '@/core/paging';
import { forgetAtLogout } from '@/core/session/forget';
import type { Id } from '@/core/session/state';
import type { ArticleJson } from '@/models/ArticleJson';

interface Entry {
  readonly post: ArticleJson;
  /** How many changes there had been with this one. */
  readonly number: number;
}

const posts = createStore<ReadonlyMap<number, Entry>>(new Map());
const follows = createStore<ReadonlyMap<string, boolean>>(new Map());
let changes = 0;

const postsIn = (page: ArticlePage) => (Array.isArray(page) ? { data: page } : page);
const newest = (post: ArticleJson) => posts.get().get(post.id)?.post ?? post;

/**
 * Posts that the member has changed, as they are now. Whoever draws a post asks here first: so a like, a comment or a
 * purchase shows in every list that has the post, and no list needs to be told.
 */
export const ForumUpdateStore = {
  newest,

  usePost: (post: ArticleJson): ArticleJson =>
    // Only a change of this very post draws it anew.
    useSyncExternalStore(posts.watch, () => newest(post)),

  /** From now on the post is like this, wherever it is shown. */
  addUpdateForum(post: ArticleJson): void {
    changes += 1;
    posts.set(new Map(posts.get()).set(post.id, { post, number: changes }));
  },

  /**
   * Asks the service for posts. What it says is newer than what was known when it was asked, but not than what the
   * member did meanwhile.
   */
  async load(ask: () => Promise<ArticlePage>): Promise<PageAnswer<ArticleJson>> {
    const before = changes;
    const { data = [], meta } = postsIn(await ask());
    const rows = data.filter((post) => post != null);
    const known = new Map(posts.get());
    for (const post of rows) {
      const { number = Number.POSITIVE_INFINITY } = known.get(post.id) ?? {};
      if (number <= before) known.set(post.id, { post, number });
    }
    posts.set(known);
    // Nothing comes after an empty page, whatever word stands with it.
    return meta?.cursor && rows.length > 0 ? { rows, cursor: meta.cursor } : rows;
  },

  /** Whether the member follows somebody, if that has changed since the app was started. */
  useFollowed: (id?: Id): boolean | undefined => follows.use().get(String(id)),
};

EventBus.addListener('FollowChanged', ({ id, isFollowed }) =>
  follows.set(new Map(follows.get()).set(String(id), isFollowed)),
);

forgetAtLogout(() => {
  posts.set(new Map());
  follows.set(new Map());
});
