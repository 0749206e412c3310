/*
 * Picks at most one bar for a viewer and a member, where undefined means no bar. The checks run
 * from top to bottom and the first match wins, so moving one changes the result.
 */
import { hasRoom } from '@/core/hasRoom';
import { sameId } from '@/core/sameId';
import type { User } from '@/models/User';
import { type ViewFrom, wayIn } from './waysIn';

/** The buttons at the foot. */
export type Bar = 'like' | 'game' | 'hello' | 'chat' | 'calls' | 'onAir';

interface Circumstances {
  viewFrom?: ViewFrom;
  /** The first like has been given. */
  hasLiked: boolean;
  hasChat: boolean;
}

/** Whether one can join the member's live room from here. */
export const offersRoom = (member: User, viewFrom?: ViewFrom) =>
  hasRoom(member) && wayIn(viewFrom).offers !== 'noRoom';

export function barOf(
  viewer: User,
  member: User,
  { viewFrom, hasLiked, hasChat }: Circumstances,
): Bar | undefined {
  const { offers } = wayIn(viewFrom);
  const { isAngel, official, callable } = member;
  if (sameId(viewer.id, member.id) || offers === 'nothing') return undefined;
  // Until the first like, a host gets no bar here, not even for a game.
  if (offers === 'like' && !hasLiked) return isAngel ? undefined : 'like';
  if (member.gameConfig) return 'game';
  if (viewer.starLikeEnabled && !isAngel) {
    if (!official) return 'hello';
    return hasChat ? 'chat' : undefined;
  }
  if (isAngel && !viewer.premiumChatConfig?.enabled) return undefined;
  // A host who isn't `callable` but has a room gives 'onAir', except from 'live', where 'noRoom'
  // leaves nothing.
  if (!callable) return offersRoom(member, viewFrom) ? 'onAir' : undefined;
  return 'calls';
}
