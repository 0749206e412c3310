import { randomInt } from 'node:crypto';
import type { Member } from './Member';
import { tooFewPearls } from './refusals';

/** In pearls. */
export const CAPSULE_PRICE = 10;
/** The cans in the capsules. */
const capsules = [5, 5, 5, 10, 10, 20, 50, 100];

/**
 * Opens a capsule for a member who pays, and tells what was in it and what is left. It stays closed when they have seen
 * another number of pearls: then it was opened already, or they have earned some since.
 */
export function openCapsule(
  member: Member,
  seen = member.pearl,
): { cans?: number; pearls: number } {
  if (seen !== member.pearl) return { pearls: member.pearl };
  if (member.pearl < CAPSULE_PRICE) throw tooFewPearls();
  const cans = capsules[randomInt(capsules.length)] ?? 5;
  member.pearl -= CAPSULE_PRICE;
  member.coin += cans;
  return { cans, pearls: member.pearl };
}
