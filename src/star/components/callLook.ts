/*
 * Derives the look of a call button from the caller's plan and the member's state, without side
 * effects.
 */
import type { User } from '@/models/User';

interface CallLook {
  isBusy: boolean;
  /** Disabled. */
  isOff: boolean;
  /** The price of a minute in cans. */
  price?: number;
  isFree: boolean;
}

/**
 * A missing caller counts as one without the plan.
 */
type Caller = Pick<User, 'membership'> | undefined;
type Called = Pick<User, 'isAngel' | 'angelPricePerMin' | 'callable' | 'busy' | 'isFree'>;

/** The state of the button that calls a member. */
export function callLook(me: Caller, member: Called): CallLook {
  const { isAngel, angelPricePerMin, callable, busy, isFree } = member;
  const isStarPremium = Boolean(me?.membership?.is_star_premium);
  const isBusy = Boolean(busy);
  const look = { isBusy, isOff: isBusy, isFree: false };
  // Must come before the busy cases: somebody unreachable and busy is shown as off, not as busy.
  // An undefined callable counts as reachable.
  if (callable === false && isStarPremium) return { ...look, isBusy: false, isOff: true };
  if (isAngel) return isBusy && isStarPremium ? { ...look, price: angelPricePerMin } : look;
  return { ...look, isFree: Boolean(!isBusy && isFree && !isStarPremium) };
}
