import type { MemberJson } from './MemberJson';
import { flag, number, raw, serverRecord, text } from './serverRecord';

interface Payload {
  /** Of a new post. */
  author?: MemberJson;
  latest_comment?: { message?: string; user?: MemberJson };
  /** The latest first, as are the likers. */
  recent_commenters?: MemberJson[];
  recent_likers?: MemberJson[];
  number_of_comments?: number;
  number_of_likes?: number;
}

/** An entry of the list of what happened around the member's posts. */
export class Notification extends serverRecord({
  id: number('id'),
  /** Parts joined by ":". */
  topic: text('topic'),
  payload: raw<Payload>('payload'),
  latestTime: text('latest_notification_created_at'),
  read: flag('read'),
  /** Whether the member still hears about this post. The list leaves out entries without it. */
  enable: flag('enable'),
  /** One of `Notification.TypeV2`, or "friend". */
  event: text('event'),
  articleId: number('article_id'),
  lastPushedAt: text('last_pushed_at'),
  present: raw<Record<string, unknown>>('present'),
}) {
  static readonly Type = {
    Comment: 'new_comment',
    Like: 'new_like',
    Friend: 'friend',
    None: 'none',
    FollowComment: 'auto_follow_new_comment',
  } as const;

  static readonly TypeV2 = {
    FollowNewArticle: 'follow_new_article',
    ArticleNewLike: 'article_new_like',
    ArticleNewComment: 'article_new_comment',
    ArticleNewPresentComment: 'article_new_present_comment',
    ArticleAutoFollowNewComment: 'article_auto_follow_new_comment',
  } as const;
}
