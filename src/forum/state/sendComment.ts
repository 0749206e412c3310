import { ApiClient } from '@/api/ApiClient';
import type { CommentDraft, CommentJson } from '@/api/routes/forum';
import { draftFor, keepDraft } from '@/core/drafts';
import { payOnce } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { isUnanswered } from '@/core/sendOnce';
import { updateUserCoin } from '@/core/session/member';
import type { ArticleJson } from '@/models/ArticleJson';
import { ForumUpdateStore } from './ForumUpdateStore';

const client = () => ApiClient.sharedInstance();

/** The name of what the member writes under a post, for `useDraft`. */
export const commentPlace = ({ id }: Pick<ArticleJson, 'id'>): string => `post ${id}`;

export interface CommentTerms {
  /** The price of the present. */
  readonly cans?: number;
  /** Shows a comment that has arrived after the member had read that there is no connection. */
  readonly arrive?: (comment: CommentJson) => void;
}

/** Writes a comment, and counts it wherever the post is shown. Rejects when the service has not taken it. */
export async function sendComment(
  post: ArticleJson,
  draft: CommentDraft,
  { cans, arrive }: CommentTerms = {},
): Promise<CommentJson> {
  const { message, voice_id, present_name } = draft;
  // Other words correct those that were told as failed. A voice or a present is a comment by itself.
  const which = [post.id, voice_id || undefined, present_name];
  const isAgain = isUnanswered(client().createComment, which);
  /** The post may have been loaded since the comment arrived, and count it already. */
  const recount = () => quietly(() => ForumUpdateStore.renew(post.id));

  function count({ present, left_coins }: CommentJson) {
    const now = ForumUpdateStore.newest(post);
    ForumUpdateStore.addUpdateForum({
      ...now,
      comments_count: (now.comments_count ?? 0) + 1,
      ...(present && { catnip: (now.catnip ?? 0) + (present.catnip ?? 0) }),
    });
    if (left_coins !== undefined) updateUserCoin(left_coins);
  }

  const comment = await payOnce(client().createComment, [post.id, draft], {
    cans,
    which,
    async amend(earlier) {
      await client().editComment(earlier.id, { message });
      return { ...earlier, message, user_edited: true };
    },
    arrive(late) {
      recount();
      const place = commentPlace(post);
      if (draftFor(place).trim() === message) keepDraft(place, '');
      arrive?.(late);
    },
  });
  if (isAgain) recount();
  else count(comment);
  return comment;
}
