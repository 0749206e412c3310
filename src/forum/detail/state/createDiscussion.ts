import { ApiClient } from '@/api/ApiClient';
import type { CommentDraft, CommentJson } from '@/api/routes/forum';
import { isRefusal } from '@/api/ServerError';
import { createPagedList } from '@/core/createPagedList';
import { createStore } from '@/core/createStore';
import { sendOnce } from '@/core/sendOnce';
import type { ArticleJson } from '@/models/ArticleJson';
import { ForumUpdateStore } from '../../ForumUpdateStore';
import { sendComment } from '../../state/sendComment';

const client = () => ApiClient.sharedInstance();

/** A post and the comments under it, the newest last. What the member adds stays where they see it come. */
export function createDiscussion(id: number, opened?: ArticleJson) {
  const unknown: ArticleJson = { id };
  const post = createStore(opened);
  const gone = createStore(false);
  /** The member's own, while there are others between them and the rows that have come. */
  const early = new Set<number>();

  const newest = () => ForumUpdateStore.newest(post.get() ?? unknown);
  const change = (fields: Partial<ArticleJson>) =>
    ForumUpdateStore.addUpdateForum({ ...newest(), ...fields });
  const count = (more: number) =>
    change({ comments_count: Math.max(0, (newest().comments_count ?? 0) + more) });

  async function loadPost() {
    try {
      post.set(await ForumUpdateStore.renew(id));
    } catch (error) {
      if (isRefusal(error)) gone.set(true);
      else if (!post.get()) throw error;
    }
  }

  const comments = createPagedList<CommentJson>({
    async fetch(page) {
      const [rows] = await Promise.all([
        client().fetchComments(id, page),
        page.offset === 0 && loadPost(),
      ]);
      return rows;
    },
    keyOf: (comment) => comment.id,
    isAdded: (comment) => early.has(comment.id),
  });

  function append(comment: CommentJson) {
    if (!comments.get().isAtEnd) early.add(comment.id);
    comments.change((rows) => [...rows.filter((row) => row.id !== comment.id), comment]);
  }

  return {
    id,
    comments,
    isGone: gone.use,

    /** The post as it is after all that the member did; nothing until it has come. */
    usePost(): ArticleJson | undefined {
      const known = post.use();
      const now = ForumUpdateStore.usePost(known ?? unknown);
      return known && now;
    },

    change,

    /** Rejects when the service has not taken it. */
    async create(draft: CommentDraft, cans?: number): Promise<CommentJson> {
      const comment = await sendComment(newest(), draft, cans);
      append(comment);
      return comment;
    },

    async edit(comment: number, message: string): Promise<void> {
      await client().editComment(comment, { message });
      comments.update(comment, { message, user_edited: true });
    },

    async remove(comment: number): Promise<void> {
      await sendOnce(client().deleteComment, [comment]);
      comments.remove(comment);
      count(-1);
    },
  };
}

export type Discussion = ReturnType<typeof createDiscussion>;
