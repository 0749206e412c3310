import { ApiClient } from '@/api/ApiClient';
import type { CommentDraft, CommentJson } from '@/api/routes/forum';
import { payOnce } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { equalMe, updateUserCoin } from '@/core/session/member';
import type { ArticleJson } from '@/models/ArticleJson';
import { ForumUpdateStore } from '../ForumUpdateStore';
import { isSince } from './isSince';

const client = () => ApiClient.sharedInstance();

/** The content that identifies a comment. */
const contentOf = ({ message, voice, present }: Omit<CommentJson, 'id'>) =>
  JSON.stringify([message || '', voice?.id, present?.name]);
const contentIn = ({ message, voice_id, present_name }: CommentDraft) =>
  contentOf({
    message,
    voice: voice_id ? { id: Number(voice_id) } : null,
    present: { name: present_name },
  });

/** Writes a comment, and counts it wherever the post is shown. Rejects when the service refuses it. */
export async function sendComment(
  post: ArticleJson,
  draft: CommentDraft,
  cans?: number,
): Promise<CommentJson> {
  const content = contentIn(draft);
  const { comments_count: offset = 0 } = ForumUpdateStore.newest(post);
  const answer = await payOnce(client().createComment, [post.id, draft], {
    cans,
    async find(since) {
      const later = await client().fetchComments(post.id, { limit: 50, offset });
      const arrived = later.find(
        (comment) =>
          equalMe(comment.user) && isSince(comment, since) && contentOf(comment) === content,
      );
      return arrived && { arrived };
    },
  });
  if ('arrived' in answer) {
    quietly(() => ForumUpdateStore.renew(post.id));
    return answer.arrived;
  }
  const { present, left_coins } = answer;
  const now = ForumUpdateStore.newest(post);
  ForumUpdateStore.addUpdateForum({
    ...now,
    comments_count: (now.comments_count ?? 0) + 1,
    ...(present && { catnip: (now.catnip ?? 0) + (present.catnip ?? 0) }),
  });
  if (left_coins !== undefined) updateUserCoin(left_coins);
  return answer;
}
