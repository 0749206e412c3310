import { isRefusal } from '@/api/ServerError';
import { isIAPHighlight } from '@/core/session/marks';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { Alerts } from '@/ui/dialogs/Alerts';
import { keepDelivering } from './delivery';
import { IAPManager } from './IAPManager';
import { isBusy, openFeedback, whileBusy } from './openPaywalls';
import { tellSuccess } from './outcomes';
import { newsOf } from './takeReceipt';

/** The button "Restore Purchases". */
export const restorePurchases = (): Promise<void> =>
  whileBusy(async () => {
    try {
      const all = await IAPManager.refreshPurchase();
      const hasPlan = all.some(({ isUpgraded }) => isUpgraded);
      const lines = newsOf(...all) || (hasPlan && Strings.buyPremiumSuccess);
      if (lines) tellSuccess(lines);
      else alert(Strings.noRestore);
    } catch (error) {
      Alerts.failure(error);
    }
  });

/**
 * Delivers what is due after a return to the app. On an iPhone a purchase may have ended outside of it, with an unknown
 * outcome: then all purchases are checked. A running one reports by itself.
 */
export async function deliverAfterReturn(navigator: Navigator): Promise<void> {
  if (!isIOS || !isIAPHighlight() || isBusy()) return keepDelivering();
  await whileBusy(async () => {
    try {
      const news = newsOf(...(await IAPManager.refreshPurchase()));
      if (news) return tellSuccess(news);
    } catch (error) {
      // Without a connection nobody knows. The next return asks again.
      if (!isRefusal(error)) return;
    }
    alert(Strings.restore_iosTitle, Strings.restore_iosDesc, [
      { text: Strings.cancel, style: 'cancel' },
      { text: Strings.restore_iosCTA, onPress: () => openFeedback(navigator) },
    ]);
  });
}
