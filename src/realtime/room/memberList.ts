import type { Id } from '@/core/session/state';

/** A list of members, which the database returns as a map once entries were removed. */
export type MemberList = Id[] | Record<string, Id>;

export const membersOf = (list?: MemberList | null): Id[] =>
  Object.values(list ?? {}).filter(Boolean);

/** Only the latest members who like a room are stored, since everybody there loads the list. */
export const MOST_LIKERS = 50;
