/*
 * Returns true if the offer was shown and false if not. Checks that need no loading come first;
 * the rest follow once the products are there.
 */
import { shouldShowRadioStreamerRecommendPromotion as isStreamerRecommended } from '@/core/config/campaigns';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { session } from '@/core/session/state';

/**
 * Keyed by screen, so a new main screen may show the offer again.
 */
const introduced = new WeakSet<MainScreen>();

/** Shows the discount on the first month after each sign-in, while it runs. */
export const introduceMembership: Occasion = async (screen) => {
  const isDue = session.user?.shouldShowIntroductorySell() && !isStreamerRecommended();
  if (!isDue || introduced.has(screen)) return false;
  const { IAPManager } = await import('../state/IAPManager');
  const { isIntroduced } = await import('../state/choosePaywall');
  await IAPManager.loadProducts();
  // Read again because the member may have changed or left during the loading.
  const { user } = session;
  if (!user || !isMemberFree() || !isIntroduced(user, IAPManager.introVipItems())) return false;
  const { PurchaseController } = await import('../PurchaseController');
  await new PurchaseController(screen.navigator).showIntro('premium');
  // Reached only when showIntro has not failed.
  introduced.add(screen);
  return true;
};
