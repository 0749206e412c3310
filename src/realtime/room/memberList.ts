import type { Id } from '@/core/session/state';

/** Members in a list of the database, which comes back as a map once entries were removed from it. */
export type MemberList = Id[] | Record<string, Id>;

export const membersOf = (list?: MemberList | null): Id[] =>
  Object.values(list ?? {}).filter(Boolean);

/** Of those who have said that they like a room only the last are remembered: everybody there loads and follows the list. */
export const LIKERS = 50;
