import { rejectAfter } from '@/api/rejectAfter';
import { session } from '@/core/session/state';
import type { IntroBtnEvent } from '@/ui/requests';

/** The store's code comes with the first question, not with the app. */
const store = async () => (await import('./state/IAPManager')).IAPManager;

export const loadProducts = async () => (await store()).loadProducts();
export const isPurchaseReady = async () => (await store()).isPurchaseReady();

const PATIENCE_SECONDS = 3;

/** Whether the match membership is sold to the member. */
export async function checkMatchPremiumAvailable(): Promise<boolean> {
  const manager = await store();
  // Right after the start the products may still be on their way.
  if (manager.status() === 'initial')
    await rejectAfter(PATIENCE_SECONDS, manager.loadProducts()).catch(() => {});
  return manager.checkMatchPremiumAvailable();
}

/** Whether the member, or their store account, has had the free days of the membership. */
export async function isTrialUsed(kind: 'star_premium' | 'match_premium'): Promise<boolean> {
  const manager = await store();
  if (!manager.isPurchaseReady()) await manager.loadProducts();
  const { featuredOf, freeDaysOf } = await import('./state/choosePaywall');
  const { user } = session;
  if (!user) return false;
  const items = kind === 'star_premium' ? manager.starPremiumItems : manager.matchPremiumItems;
  const plan = featuredOf(user, kind, items());
  return plan !== undefined && freeDaysOf(user, plan, kind) === 0;
}

/** The time in the spotlight that is for sale, once the phone's store has told its price. */
export async function findSpotlight() {
  const manager = await store();
  if (!manager.isPurchaseReady()) await manager.loadProducts();
  return manager.spotlightItems()[0];
}

/** For the analysts: the member looks at that offer. */
export async function tellSpotlightOffered(press: IntroBtnEvent): Promise<void> {
  const { PaywallTracker } = await import('./state/PaywallTracker');
  PaywallTracker.paywallViewed('ol_spotlight', press);
}
