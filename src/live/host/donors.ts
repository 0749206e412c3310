import type { RankedMember } from '@/api/replies';
import { equalMe } from '@/core/session/member';

/** Whoever has given less has no place. */
export const LEAST = 300;
const PLACES = 3;

interface Donors {
  topThree: readonly RankedMember[];
  /** The member's own place among them, or 0. */
  ownPlace: number;
}

/** The first three of those who have given the host most. */
export function donorsOf(users: readonly RankedMember[]): Donors {
  const topThree = users.slice(0, PLACES).filter(({ catnip = 0 }) => catnip >= LEAST);
  return { topThree, ownPlace: topThree.findIndex((user) => equalMe(user)) + 1 };
}
