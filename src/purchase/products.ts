import { rejectAfter } from '@/api/rejectAfter';
import { session } from '@/core/session/state';
import type { IntroBtnEvent } from '@/ui/requests';

/** Loaded when it is first needed, not with the app. */
const store = async () => (await import('./state/IAPManager')).IAPManager;

export const loadProducts = async () => (await store()).loadProducts();
export const isPurchaseReady = async () => (await store()).isPurchaseReady();

const PATIENCE_SECONDS = 3;

/** Whether the match membership is sold to the member. */
export async function checkMatchPremiumAvailable(): Promise<boolean> {
  const manager = await store();
  // Right after the start the products may still be loading.
  if (manager.status() === 'initial')
    await rejectAfter(PATIENCE_SECONDS, manager.loadProducts()).catch(() => {});
  return manager.checkMatchPremiumAvailable();
}

/** Whether the member, or their store account, has used the free days of the membership. */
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

/** The spotlight product, once the phone's store has sent its price. */
export async function findSpotlight() {
  const manager = await store();
  if (!manager.isPurchaseReady()) await manager.loadProducts();
  return manager.spotlightItems()[0];
}

/** Tracks that the member has seen the offer. */
export async function tellSpotlightOffered(press: IntroBtnEvent): Promise<void> {
  const { PaywallTracker } = await import('./state/PaywallTracker');
  PaywallTracker.paywallViewed('ol_spotlight', press);
}
