import { shouldShowRadioStreamerRecommendPromotion as isStreamerRecommended } from '@/core/config/campaigns';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { session } from '@/core/session/state';

const introduced = new WeakSet<MainScreen>();

/** While the first month costs less, members hear of it after each sign-in. */
export const introduceMembership: Occasion = async (screen) => {
  const isDue = session.user?.shouldShowIntroductorySell() && !isStreamerRecommended();
  if (!isDue || introduced.has(screen)) return false;
  const { IAPManager } = await import('../state/IAPManager');
  const { readHistory } = await import('../state/redeemed');
  await Promise.all([IAPManager.loadProducts(), readHistory()]);
  if (!isMemberFree() || !IAPManager.isPurchaseReady() || IAPManager.redeemed().introductory)
    return false;
  const { PurchaseController } = await import('../PurchaseController');
  await new PurchaseController(screen.navigator).showIntro('premium');
  introduced.add(screen);
  return true;
};
