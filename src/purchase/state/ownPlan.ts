import { session } from '@/core/session/state';

/** Which plan the member has, in the store's words; empty when nobody says which. */
export function ownPlan(): string | undefined {
  const { user } = session;
  return user?.isAnyPremium() ? (user.membership?.product_id ?? '') : undefined;
}
