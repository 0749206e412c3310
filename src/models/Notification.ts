/*
 * Maps one notification and puts it into words. The event decides which part of the payload
 * counts: `getLatestUser` picks the member from it, and `getMessage` builds the sentence around
 * that member's name and the counts. Some events also depend on the session, since the member's
 * own comments are passed over.
 */
import { sameId } from '@/core/sameId';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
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

/**
 * Only the formatter is taken out when the module loads; the texts are read from `Strings` at each
 * call.
 */
const { formatString } = Strings;

const TypeV2 = {
  FollowNewArticle: 'follow_new_article',
  ArticleNewLike: 'article_new_like',
  ArticleNewComment: 'article_new_comment',
  ArticleNewPresentComment: 'article_new_present_comment',
  ArticleAutoFollowNewComment: 'article_auto_follow_new_comment',
} as const;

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
  /**
   * None of these values has a case in the methods below: an event with one of them has no latest
   * user and the message "Null".
   */
  static readonly Type = {
    Comment: 'new_comment',
    Like: 'new_like',
    Friend: 'friend',
    None: 'none',
    FollowComment: 'auto_follow_new_comment',
  } as const;

  static readonly TypeV2 = TypeV2;

  /** The member whom the entry shows. */
  getLatestUser(): MemberJson | undefined {
    const { author, latest_comment, recent_likers, recent_commenters } = this.payload ?? {};
    // There is no default: an event outside `TypeV2` gives undefined, as does a payload without
    // the needed part.
    switch (this.event) {
      case TypeV2.FollowNewArticle:
        return author;
      case TypeV2.ArticleNewComment:
        return latest_comment?.user;
      case TypeV2.ArticleNewLike:
        return recent_likers?.[0];
      case TypeV2.ArticleAutoFollowNewComment:
      case TypeV2.ArticleNewPresentComment:
        // The newest commenter other than the session member. When the member is the only one in
        // the list this is undefined, and `getMessage` turns to the author of the latest comment.
        return recent_commenters?.find(({ id }) => !sameId(id, session.user?.id));
    }
  }

  getMessage(): string {
    const { latest_comment, number_of_likes = 0, number_of_comments = 0 } = this.payload ?? {};
    // The name ends up empty rather than undefined when neither source has one, so the sentence
    // can still be formatted.
    const name = this.getLatestUser()?.name ?? latest_comment?.user?.name ?? '';
    const comment = latest_comment?.message ?? '';
    // The count without the member who is named: 3 comments give "2 others". With no count this is
    // -1, which takes the sentence for one member.
    const others = number_of_comments - 1;
    switch (this.event) {
      case TypeV2.FollowNewArticle:
        return formatString(Strings.notificationView_followNewArticle, name);
      case TypeV2.ArticleNewLike:
        // Two likes still name one member only.
        return number_of_likes > 2
          ? formatString(Strings.notifyGrouupLike, name, number_of_likes - 1)
          : formatString(Strings.notifySingleLike, name);
      // The two events share their sentences but not their member: a new comment names the author
      // of the latest comment, the auto-followed one the newest commenter who is not the session
      // member.
      case TypeV2.ArticleNewComment:
      case TypeV2.ArticleAutoFollowNewComment:
        return others > 0
          ? formatString(Strings.notifyGroupFollowComment, name, others, comment)
          : formatString(Strings.notifySingleFollowComment, name, comment);
      case TypeV2.ArticleNewPresentComment:
        return others > 0
          ? formatString(Strings.notifyGroupFollowPresentComment2, name, others, comment)
          : formatString(Strings.notifySingleFollowPresentComment, name, comment);
      default:
        return 'Null';
    }
  }
}
