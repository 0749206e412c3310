import { sameId } from '@/core/sameId';
import type { User } from '@/models/User';

/** The buttons at the end of a row. */
export type CellAction =
  | 'call'
  /** A host can write to a member. */
  | 'message'
  | 'hello'
  /** The same beside a call button. */
  | 'greet'
  /** Greeting this host needs a membership. */
  | 'unlock'
  | 'profile'
  | 'game';

/** Depends on both members. */
export function actionsOf(me: User, member: User): CellAction[] {
  const { isAngel, canCall, liked, gameConfig } = member;
  const isPremium = Boolean(me.membership?.is_premium);
  if (me.isAngel) return ['call', 'message'];
  if (me.enableStarListLikeCTA) return ['hello'];
  if (gameConfig) return ['game'];
  const isKnown = liked || isAngel || sameId(member.id, me.id);
  const next = isAngel && !isPremium ? 'unlock' : isKnown ? 'profile' : 'greet';
  return canCall && !(isPremium && isAngel) ? ['call', next] : [next];
}
