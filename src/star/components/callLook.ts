import type { User } from '@/models/User';

export interface CallLook {
  isBusy: boolean;
  /** It can't be pressed now. */
  isOff: boolean;
  /** What a minute costs, in cans. */
  price?: number;
  isFree?: boolean;
}

type Caller = Pick<User, 'membership'> | undefined;
type Called = Pick<User, 'isAngel' | 'angelPricePerMin' | 'callable' | 'busy' | 'isFree'>;

/** How the button looks that calls a member. */
export function callLook(me: Caller, member: Called): CallLook {
  const { isAngel, angelPricePerMin, callable, busy, isFree } = member;
  const isStarPremium = Boolean(me?.membership?.is_star_premium);
  const isBusy = Boolean(busy);
  if (callable === false && isStarPremium) return { isBusy: false, isOff: true };
  if (isAngel && isBusy && isStarPremium) return { isBusy, isOff: true, price: angelPricePerMin };
  return {
    isBusy,
    isOff: isBusy,
    isFree: Boolean(!isAngel && !isBusy && isFree && !isStarPremium),
  };
}
