import { rejectAfter } from '@/api/rejectAfter';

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
