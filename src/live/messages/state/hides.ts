import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import type { RoomMessage } from '../ChatLine';

/** Whom this member is not to see in the room. */
export interface Hidden {
  /** Only their own messages are hidden. */
  readonly reported: readonly Id[];
  /** By id. Messages about them are hidden, too. */
  readonly blocked: ReadonlyMap<string, string>;
}

/** What tells whom a message is from, to and about. */
export type People = Pick<RoomMessage, 'user' | 'receiveUser' | 'named'>;

/** Whether a message is hidden from this member. */
export const hides = (
  { reported, blocked }: Hidden,
  { user, receiveUser, named }: People,
): boolean =>
  reported.some((id) => sameId(id, user?.id)) ||
  (blocked.size > 0 &&
    [user?.id, receiveUser?.id, ...Object.values(Object(named))].some((id) =>
      blocked.has(String(id)),
    ));
