import type { RankedMember } from '@/api/replies';
import { equalMe } from '@/core/session/member';

/** The least amount for a place. */
export const LEAST = 300;
const PLACES = 3;

interface Donors {
  topThree: readonly RankedMember[];
  /** The member's own place among them, or 0. */
  ownPlace: number;
}

/** The host's top three donors. */
export function donorsOf(users: readonly RankedMember[]): Donors {
  const topThree = users.slice(0, PLACES).filter(({ catnip = 0 }) => catnip >= LEAST);
  return { topThree, ownPlace: topThree.findIndex((user) => equalMe(user)) + 1 };
}
