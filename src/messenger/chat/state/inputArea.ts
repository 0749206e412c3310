import type { User } from '@/models/User';
import { StarLikeStatus } from '../starLike';

/** The kinds of area under a conversation's entries. */
export type InputArea =
  /** A payment reveals the partner of a random text chat. */
  | 'unlock'
  | 'bar'
  /** The partner is not loaded yet. */
  | 'nothing'
  | 'blocked'
  | 'callHost'
  | 'hello'
  | 'call';

interface Situation {
  me: Pick<User, 'gender' | 'isAngel' | 'membership' | 'premiumChatConfig' | 'starLikeEnabled'>;
  other?: Pick<User, 'isAngel'>;
  isClan?: boolean;
  isStar?: boolean;
  /** The random text chat that the room came from is not paid for. */
  isLocked?: boolean;
  isBlocked?: boolean;
  starLikeStatus: StarLikeStatus;
}

/** The first match decides. */
export function inputArea(room: Situation): InputArea {
  const { me, other, starLikeStatus } = room;
  if (me.gender && room.isLocked) return 'unlock';
  if (room.isClan) return 'bar';
  if (!other) return 'nothing';
  if (room.isBlocked) return 'blocked';
  if (room.isStar && other.isAngel)
    return me.premiumChatConfig?.enable_message ? 'bar' : 'callHost';
  const isFreeMan = me.gender && !me.membership?.is_premium;
  const isOpen = starLikeStatus === StarLikeStatus.LikeEachOtherAndUnlocked;
  if (isFreeMan || me.isAngel || !room.isStar || isOpen) return 'bar';
  return me.starLikeEnabled ? 'hello' : 'call';
}
