import { MINUTE } from '@/core/time/units';
import type { Mate } from './Mates';
import type { Member } from './Member';
import { refuseApart } from './meeting';
import { INVITATION_PRICE } from './prices';
import type { World } from './World';

/** Enough for the longest talk, the decision after it, and a connection that was lost meanwhile. */
const TALK_MS = 10 * MINUTE;

/**
 * The cans that a yes costs, whatever the device says. At the end of a talk members are asked for free, unless their
 * friendships have a price; then only the yes that some apps say by themselves is free. Later, women and members with a
 * plan for matches still answer for free.
 */
function priceOf({ gender, membership, match_restriction_config }: Member, isLate: boolean) {
  const { enabled, enable_auto_approve, invitation_price } = match_restriction_config ?? {};
  const answersFreely = gender === false || membership.is_match_premium;
  const isFree = isLate ? !enabled && answersFreely : !enabled || enable_auto_approve;
  return isFree ? 0 : (invitation_price ?? INVITATION_PRICE);
}

/** A member says whether they want to be friends with the partner of a match. */
export function answerMatch(
  world: World,
  mate: Mate,
  { by, isYes, isLate = false }: { by: Member; isYes: boolean; isLate?: boolean },
): void {
  const { clock, mates, wallet } = world;
  if (isYes) refuseApart(world, by, mates.other(mate, by));
  // A repeated yes costs nothing, nor does one after the other's no.
  const isOpen = !mate.decisions.has(by) && mates.success(mate) === undefined;
  const isOver = clock.now() > mate.at + TALK_MS;
  if (isYes && isOpen) wallet.pay(by, priceOf(by, isLate || isOver));
  mates.decide(mate, by, isYes);
}
