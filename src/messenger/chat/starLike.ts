import { session } from '@/core/session/state';
import type { Room } from '@/models/Room';

/** How far a member and a star have come with liking each other. */
export const StarLikeStatus = {
  /** Not a star's room, or likes don't matter there. */
  Disabled: 0,
  Default: 1,
  LikeSent: 2,
  LikeByOther: 3,
  LikeEachOtherButLocked: 4,
  LikeEachOtherAndUnlocked: 5,
} as const;
export type StarLikeStatus = (typeof StarLikeStatus)[keyof typeof StarLikeStatus];

type Likes = Pick<Room, 'mode' | 'liked' | 'likedByOther' | 'isPro' | 'isFree'>;

export function getStarLikeStatus(room?: Likes): StarLikeStatus {
  const { enableMessageAfterLiked, membership, starBuyWallConfig } = session.user ?? {};
  if (room?.mode !== 'professional' || !enableMessageAfterLiked) return StarLikeStatus.Disabled;
  if (!room.liked) return room.likedByOther ? StarLikeStatus.LikeByOther : StarLikeStatus.Default;
  if (!room.likedByOther) return StarLikeStatus.LikeSent;
  const isFree = !starBuyWallConfig?.pay_to_reply && (room.isPro || room.isFree);
  return membership?.is_star_premium || isFree
    ? StarLikeStatus.LikeEachOtherAndUnlocked
    : StarLikeStatus.LikeEachOtherButLocked;
}
