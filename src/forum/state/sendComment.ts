import { ApiClient } from '@/api/ApiClient';
import type { CommentDraft, CommentJson } from '@/api/routes/forum';
import { isRefusal } from '@/api/ServerError';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { forgetAtLogout } from '@/core/session/forget';
import { equalMe, updateUserCoin } from '@/core/session/member';
import type { ArticleJson } from '@/models/ArticleJson';
import { ForumUpdateStore } from '../ForumUpdateStore';

const client = () => ApiClient.sharedInstance();

/** By post: the connection broke before the service said whether it has this comment. */
const unsure = new Map<number, { content: string; offset: number }>();
forgetAtLogout(() => unsure.clear());

/** What makes a comment the same as a draft. */
const contentOf = ({ message, voice, present }: Omit<CommentJson, 'id'>) =>
  JSON.stringify([message || '', voice?.id, present?.name]);
const contentIn = ({ message, voice_id, present_name }: CommentDraft) =>
  contentOf({
    message,
    voice: voice_id ? { id: Number(voice_id) } : null,
    present: { name: present_name },
  });

async function findArrived(post: number, draft: CommentDraft): Promise<CommentJson | undefined> {
  const { content, offset } = unsure.get(post) ?? {};
  if (content !== contentIn(draft)) return undefined;
  const later = await client().fetchComments(post, { limit: 50, offset });
  return later.find((comment) => equalMe(comment.user) && contentOf(comment) === content);
}

async function send(post: ArticleJson, draft: CommentDraft): Promise<CommentJson> {
  const offset = ForumUpdateStore.newest(post).comments_count ?? 0;
  unsure.delete(post.id);
  try {
    return await client().createComment(post.id, draft);
  } catch (error) {
    if (!isRefusal(error)) unsure.set(post.id, { content: contentIn(draft), offset });
    throw error;
  }
}

/**
 * Writes a comment, and counts it wherever the post is shown. A draft that is sent again may have arrived before:
 * nothing is written, or paid, twice. Rejects when the service has not taken it.
 */
export async function sendComment(post: ArticleJson, draft: CommentDraft): Promise<CommentJson> {
  const arrived = await findArrived(post.id, draft);
  if (arrived) {
    unsure.delete(post.id);
    quietly(() => ForumUpdateStore.renew(post.id));
    quietly(refreshUserCoin);
    return arrived;
  }
  const comment = await send(post, draft);
  const { present, left_coins } = comment;
  const now = ForumUpdateStore.newest(post);
  ForumUpdateStore.addUpdateForum({
    ...now,
    comments_count: (now.comments_count ?? 0) + 1,
    ...(present && { catnip: (now.catnip ?? 0) + (present.catnip ?? 0) }),
  });
  if (left_coins !== undefined) updateUserCoin(left_coins);
  return comment;
}
