import { session } from '@/core/session/state';

/** The product id of the member's plan; empty when it is unknown. */
export function ownPlan(): string | undefined {
  const { user } = session;
  return user?.isAnyPremium() ? (user.membership?.product_id ?? '') : undefined;
}
