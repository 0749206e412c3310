import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { IAPManager } from './IAPManager';
import { isBusy, openFeedback, whileBusy } from './openPaywalls';
import { tellSuccess } from './outcomes';
import { linesOf, takeReceipt } from './takeReceipt';

/** What a restore has brought, in lines; empty when there was nothing. */
async function restored(): Promise<string> {
  const reply = await IAPManager.refreshPurchase();
  return reply ? linesOf(takeReceipt(reply)) : '';
}

/** The button "Restore Purchases", wherever it stands. */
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

/** After a purchase that led out of the app, whose end nobody has heard. One that still runs tells it itself. */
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
