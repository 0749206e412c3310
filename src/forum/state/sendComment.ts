import { ApiClient } from '@/api/ApiClient';
import type { CommentDraft, CommentJson } from '@/api/routes/forum';
import { payOnce } from '@/core/payOnce';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { equalMe, updateUserCoin } from '@/core/session/member';
import type { ArticleJson } from '@/models/ArticleJson';
import { ForumUpdateStore } from '../ForumUpdateStore';

const client = () => ApiClient.sharedInstance();

/** What makes a comment the same as a draft. */
const contentOf = ({ message, voice, present }: Omit<CommentJson, 'id'>) =>
  JSON.stringify([message || '', voice?.id, present?.name]);
const contentIn = ({ message, voice_id, present_name }: CommentDraft) =>
  contentOf({
    message,
    voice: voice_id ? { id: Number(voice_id) } : null,
    present: { name: present_name },
  });

/** Writes a comment, and counts it wherever the post is shown. Rejects when the service has not taken it. */
export function sendComment(post: ArticleJson, draft: CommentDraft): Promise<CommentJson> {
  const content = contentIn(draft);
  const { comments_count: offset = 0 } = ForumUpdateStore.newest(post);
  return payOnce(
    `a comment on ${post.id}: ${content}`,
    async (once) => {
      const comment = await client().createComment(post.id, { ...draft, ...once });
      const { present, left_coins } = comment;
      const now = ForumUpdateStore.newest(post);
      ForumUpdateStore.addUpdateForum({
        ...now,
        comments_count: (now.comments_count ?? 0) + 1,
        ...(present && { catnip: (now.catnip ?? 0) + (present.catnip ?? 0) }),
      });
      if (left_coins !== undefined) updateUserCoin(left_coins);
      return comment;
    },
    async () => {
      const later = await client().fetchComments(post.id, { limit: 50, offset });
      const arrived = later.find(
        (comment) => equalMe(comment.user) && contentOf(comment) === content,
      );
      if (!arrived) return undefined;
      quietly(() => ForumUpdateStore.renew(post.id));
      quietly(refreshUserCoin);
      return arrived;
    },
  );
}
