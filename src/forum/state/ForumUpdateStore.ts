import { useSyncExternalStore } from 'react';
import { ApiClient } from '@/api/ApiClient';
import type { ArticlePage } from '@/api/routes/forum';
import { createStore } from '@/core/createStore';
import type { PageAnswer } from '@/core/paging';
import { forgetAtLogout } from '@/core/session/forget';
import type { Id } from '@/core/session/state';
import type { ArticleJson } from '@/models/ArticleJson';
import { postsIn } from './postsIn';

interface Entry {
  readonly post: ArticleJson;
  /** The number of the last change that it includes. */
  readonly number: number;
}

const posts = createStore<ReadonlyMap<number, Entry>>(new Map());
let changes = 0;

const newest = (post: ArticleJson) => posts.get().get(post.id)?.post ?? post;

/** Drops the fields that are null. */
const read = (post: ArticleJson) =>
  Object.fromEntries(
    Object.entries(post).filter(([, value]) => value !== null),
  ) as object as ArticleJson;

/** Takes over posts of the service, unless the member has changed them since the request. */
function learn(fresh: readonly ArticleJson[], number: number) {
  const known = new Map(posts.get());
  for (const post of fresh) {
    const isNews = (known.get(post.id)?.number ?? number) <= number;
    if (post.id !== undefined && isNews) known.set(post.id, { post, number });
  }
  posts.set(known);
}

/**
 * The newest known state of every post. Components read posts here, so a like, a comment or a purchase shows in every
 * list at once.
 */
export const ForumUpdateStore = {
  newest,

  usePost: (post: ArticleJson): ArticleJson =>
    // Renders again only when this post changes.
    useSyncExternalStore(posts.watch, () => newest(post)),

  /** Replaces the post wherever it is shown. */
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
    // An empty page is the last one, even if it comes with a cursor.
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
