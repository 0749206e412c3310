import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { IAPManager } from './IAPManager';
import { isBusy, openFeedback, whileBusy } from './openPaywalls';
import { tellSuccess } from './outcomes';
import { linesOf, takeReceipt } from './takeReceipt';

/** The text about restored purchases; empty when there were none. */
async function restored(): Promise<string> {
  const reply = await IAPManager.refreshPurchase();
  return reply ? linesOf(takeReceipt(reply)) : '';
}

/** The button "Restore Purchases". */
export const restorePurchases = (): Promise<void> =>
  whileBusy(async () => {
    try {
      const lines = await restored();
      if (lines) tellSuccess(lines);
      else alert(Strings.noRestore);
    } catch (error) {
      Alerts.failure(error);
    }
  });

/** Restores after a purchase that left the app, and whose outcome is unknown. A running one reports by itself. */
export async function restoreAfterReturn(navigator: Navigator): Promise<void> {
  if (isBusy()) return;
  await whileBusy(async () => {
    const lines = await restored().catch(() => '');
    if (lines) return tellSuccess(lines);
    alert(Strings.restore_iosTitle, Strings.restore_iosDesc, [
      { text: Strings.cancel, style: 'cancel' },
      { text: Strings.restore_iosCTA, onPress: () => openFeedback(navigator) },
    ]);
  });
}
