/*
 * Works the notices out from the forum's posts on each call, with the times of reading and
 * silencing kept elsewhere in the world. A post takes one of three paths: the member's own gives
 * up to three notices, one they commented at most one, and another one only if they follow its
 * author. Posts and people whom the member may not meet are left out.
 */
import type { Comment, Post } from '../world/Forum';
import type { Member } from '../world/Member';
import { mayMeet } from '../world/meeting';
import type { World } from '../world/World';
import { senderRecord } from './entry';

/** Each post gives at most one notice of a kind, so the post's id and the kind make the notice's id. */
const kinds = [
  'article_new_comment',
  'article_new_present_comment',
  'article_new_like',
  'article_auto_follow_new_comment',
  'follow_new_article',
] as const;

/**
 * Turns its argument around in place, so it must be given a fresh list. The set keeps first
 * occurrences: A, B, C, A becomes A, C, B, each person once at their latest act.
 */
const latestFirst = (members: Member[]) => [...new Set(members.reverse())].map(senderRecord);

/** News of the posts that a member wrote, commented or follows; the latest first. */
export function notificationRecords(world: World, me: Member) {
  const { forum, relations, clock, readNotices } = world;

  const notice = (post: Post, event: (typeof kinds)[number], at: number, payload: object) => {
    // Post 12 with the third kind gives 122. Ten kinds at most fit before ids of neighbouring
    // posts collide, and reordering them would attach stored reading times to other notices.
    const id = post.id * 10 + kinds.indexOf(event);
    // Reading is stored as a time for the id, so a later event makes the same notice unread again.
    return {
      id,
      topic: `article:${post.id}:${event}`,
      event,
      article_id: post.id,
      payload,
      at,
      latest_notification_created_at: clock.text(at),
      last_pushed_at: clock.text(at),
      read: (readNotices.get(me)?.get(id) ?? 0) >= at,
      enable: !post.silent.has(me),
    };
  };

  const aboutComments = (post: Post, event: (typeof kinds)[number], comments: Comment[]) => {
    // Relies on comments standing oldest first.
    const latest = comments.at(-1);
    if (!latest) return [];
    const payload = {
      number_of_comments: comments.length,
      latest_comment: { message: latest.message, user: senderRecord(latest.author) },
      recent_commenters: latestFirst(comments.map(({ author }) => author)),
    };
    return [notice(post, event, latest.at, payload)];
  };

  const isOther = (member: Member) => member !== me && mayMeet(world, me, member);

  return forum.posts
    .filter(({ author }) => mayMeet(world, me, author))
    .flatMap((post) => {
      // Whoever wants no more notices keeps those from before.
      const isHeard = (at: number) => at <= (post.silent.get(me) ?? Number.POSITIVE_INFINITY);
      const others = post.comments.filter(({ author, at }) => isOther(author) && isHeard(at));
      if (post.author === me) {
        const likes = [...post.likers].filter(([liker, at]) => isOther(liker) && isHeard(at));
        const likers = latestFirst(likes.map(([liker]) => liker));
        return [
          ...aboutComments(
            post,
            'article_new_comment',
            others.filter(({ present }) => !present),
          ),
          ...aboutComments(
            post,
            'article_new_present_comment',
            others.filter(({ present }) => present),
          ),
          ...(likers.length > 0
            ? [
                notice(post, 'article_new_like', likes.at(-1)?.[1] ?? post.at, {
                  number_of_likes: likers.length,
                  recent_likers: likers,
                }),
              ]
            : []),
        ];
      }
      // Counts from the member's first comment: with A, me, B, me, C the notice tells of B and C.
      const mine = post.comments.findIndex(({ author }) => author === me);
      if (mine >= 0) {
        const later = others.filter((comment) => post.comments.indexOf(comment) > mine);
        return aboutComments(post, 'article_auto_follow_new_comment', later);
      }
      // Reached only without a comment of one's own; the first one ends this notice.
      if (!relations.has('follow', me, post.author)) return [];
      return [notice(post, 'follow_new_article', post.at, { author: senderRecord(post.author) })];
    })
    .sort((a, b) => b.at - a.at);
}
