import { useSyncExternalStore } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { ArticlePage } from '@/api/routes/forum';
import { createStore } from '@/core/createStore';
import type { PageAnswer } from '@/core/paging';
import { forgetAtLogout } from '@/core/session/forget';
import type { Id } from '@/core/session/state';
import type { ArticleJson } from '@/models/ArticleJson';
import { postsIn } from './state/postsIn';

interface Entry {
  readonly post: ArticleJson;
  /** How many changes by the member it knows of. */
  readonly number: number;
}

const posts = createStore<ReadonlyMap<number, Entry>>(new Map());
let changes = 0;

const newest = (post: ArticleJson) => posts.get().get(post.id)?.post ?? post;

/** What the service leaves empty is not there. */
const read = (post: ArticleJson) =>
  Object.fromEntries(
    Object.entries(post).filter(([, value]) => value !== null),
  ) as object as ArticleJson;

/** The service's word counts from the moment when it was asked: what the member has done since is newer. */
function learn(fresh: readonly ArticleJson[], number: number) {
  const known = new Map(posts.get());
  for (const post of fresh) {
    const isNews = (known.get(post.id)?.number ?? number) <= number;
    if (post.id !== undefined && isNews) known.set(post.id, { post, number });
  }
  posts.set(known);
}

/**
 * Every post as it was last heard of. Whoever draws one asks here first: so a like, a comment or a purchase shows in
 * every list that has the post, and no list needs to be told.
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

  /** Asks the service for posts. */
  async load(ask: () => Promise<ArticlePage>): Promise<PageAnswer<ArticleJson>> {
    const before = changes;
    const { data = [], meta } = postsIn(await ask());
    const rows = data.filter((post) => post != null).map(read);
    learn(rows, before);
    // Nothing comes after an empty page, whatever word stands with it.
    return meta?.cursor && rows.length > 0 ? { rows, cursor: meta.cursor } : rows;
  },

  /** The same for one post. */
  async renew(id: Id): Promise<ArticleJson> {
    const before = changes;
    const post = read(await ApiClient.sharedInstance().fetchArticleById(id));
    if (post.id === undefined) throw new Error('The service has sent no post');
    learn([post], before);
    return newest(post);
  },
};

forgetAtLogout(() => posts.set(new Map()));
