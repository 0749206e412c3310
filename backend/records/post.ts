/*
 * Shapes forum posts and comments for one viewer. Who wrote, liked or commented is told through
 * memberRecord, and comments and likes from people whom the viewer may not meet are neither shown
 * nor counted.
 */
import type { Comment, Post } from '../world/Forum';
import type { Member } from '../world/Member';
import { mayMeet } from '../world/meeting';
import { worthOf } from '../world/presents';
import type { World } from '../world/World';
import { memberRecord } from './member';

export function postRecord(world: World, post: Post, viewer: Member) {
  // Whatever isn't named here goes out unchanged with the other fields. A new field of Post that
  // should stay inside, as the buyers do, must be taken out in this line.
  const { at, author, likers, buyers, comments, silent, edited, language, ...fields } = post;
  const likedBy = likersFor(world, post, viewer);
  // Free posts are never locked, nor is one's own. The veiled picture has to come after the spread
  // fields to replace the real one.
  const locked = post.price > 0 && author !== viewer && !buyers.has(viewer);
  return {
    ...fields,
    user: memberRecord(world, viewer, author),
    favor_language: language,
    locked,
    picture: locked ? world.files.veiled : post.picture,
    purchases_count: buyers.size,
    liked: likers.has(viewer),
    likes_count: likedBy.length,
    recent_likers: likedBy.slice(-3).map((liker) => memberRecord(world, viewer, liker)),
    comments_count: commentsFor(world, post, viewer).length,
    catnip: world.book.all.about(post).of(author).earned,
    enable_notif: !silent.has(viewer),
    created_at: world.clock.text(at),
    user_edited: edited,
  };
}

/** The comments that the viewer may see: none across a block. */
export const commentsFor = (world: World, { comments }: Post, viewer: Member) =>
  comments.filter(({ author }) => mayMeet(world, viewer, author));

/**
 * Keeps the order in which the likes were entered, so the last three are the most recent.
 */
export const likersFor = (world: World, { likers }: Post, viewer: Member) =>
  [...likers.keys()].filter((liker) => mayMeet(world, viewer, liker));

export const commentRecord = (world: World, comment: Comment, viewer: Member) => ({
  id: comment.id,
  user: memberRecord(world, viewer, comment.author),
  message: comment.message,
  voice: comment.voice,
  present: comment.present && {
    ...comment.present,
    image_url: world.files.address(`/pictures/emoji/${comment.present.emoji}.webp`),
    catnip: worthOf(comment.present),
  },
  created_at: world.clock.text(comment.at),
  user_edited: comment.edited,
});
