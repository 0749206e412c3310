import { ApiClient } from '@/api/ApiClient';
import type { CommentDraft, CommentJson } from '@/api/routes/forum';
import { isRefusal } from '@/api/ServerError';
import { changeOnce } from '@/core/changeOnce';
import { createPagedList } from '@/core/createPagedList';
import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { sendOnce } from '@/core/sendOnce';
import type { ArticleJson } from '@/models/ArticleJson';
import { ForumUpdateStore } from '../../state/ForumUpdateStore';
import { type CommentTerms, sendComment } from '../../state/sendComment';

const client = () => ApiClient.sharedInstance();

/** Early: the member's new comment, while pages between it and the loaded rows are missing. */
type Row = CommentJson & { isEarly?: boolean };

/** A post and its comments, the newest last. The member's own are added at once. */
export function createDiscussion(id: number, opened?: ArticleJson) {
  const unknown: ArticleJson = { id };
  const post = createStore(opened);
  const gone = createStore(false);

  const newest = () => ForumUpdateStore.newest(post.get() ?? unknown);
  const change = (fields: Partial<ArticleJson>) =>
    ForumUpdateStore.addUpdateForum({ ...newest(), ...fields });

  async function loadPost() {
    try {
      post.set(await ForumUpdateStore.renew(id));
    } catch (error) {
      if (isRefusal(error)) {
        gone.set(true);
        EventBus.emit('PostDeleted', id);
      } else if (!post.get()) throw error;
    }
  }

  const comments = createPagedList<Row>({
    async fetch(page) {
      const [rows] = await Promise.all([
        client().fetchComments(id, page),
        page.offset === 0 && loadPost(),
      ]);
      return rows;
    },
    keyOf: (comment) => comment.id,
    isEarly: ({ isEarly = false }) => isEarly,
  });

  function append(comment: CommentJson) {
    const own = { ...comment, isEarly: !comments.get().isAtEnd };
    comments.change((rows) =>
      rows.some(({ id }) => id === own.id)
        ? // It may have come with a page, in the words of an earlier try.
          rows.map((row) => (row.id === own.id ? { ...row, ...comment } : row))
        : [...rows, own],
    );
    // Others may have written since the list was complete, above this one.
    if (!own.isEarly) void comments.refetch();
  }

  return {
    id,
    comments,
    isGone: gone.use,

    /** The newest state of the post; undefined until it has loaded. */
    usePost(): ArticleJson | undefined {
      const known = post.use();
      const now = ForumUpdateStore.usePost(known ?? unknown);
      return known && now;
    },

    change,

    /** Rejects when the service has not taken it. */
    async create(draft: CommentDraft, { cans, arrive }: CommentTerms = {}): Promise<CommentJson> {
      const comment = await sendComment(newest(), draft, {
        cans,
        arrive(late) {
          append(late);
          arrive?.(late);
        },
      });
      append(comment);
      return comment;
    },

    /** `done` runs when it is known to be changed, even if the member has read that there is no connection. */
    async edit(comment: number, message: string, done = () => {}): Promise<void> {
      function show() {
        comments.update(comment, { message, user_edited: true });
        done();
      }
      await changeOnce(client().editComment, [comment, { message }], { which: comment, show });
    },

    async remove(comment: number): Promise<void> {
      function show() {
        comments.remove(comment);
        // Nobody here knows whether the post counts it still.
        quietly(() => ForumUpdateStore.renew(id));
      }
      await sendOnce(client().deleteComment, [comment], { arrive: show });
      show();
    },
  };
}

export type Discussion = ReturnType<typeof createDiscussion>;
