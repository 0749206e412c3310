import type { Id } from '@/core/session/state';

/** Members in a list of the database, which comes back as a map once entries were removed from it. */
export type MemberList = Id[] | Record<string, Id>;

export const membersOf = (list?: MemberList | null): Id[] =>
  Object.values(list ?? {}).filter(Boolean);
