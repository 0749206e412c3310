import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { onAppReturn } from '@/platform/appState';
import { phoneStore } from '@/platform/store';
import { PurchaseController } from '../PurchaseController';
import { deliver, resendReceipts } from '../state/delivery';
import { IAPManager } from '../state/IAPManager';
import { tellSuccess } from '../state/outcomes';
import { linesOf, takeReceipt } from '../state/takeReceipt';
import { isMine } from '../state/uploads';

/** Loads what is on offer, and brings what was paid for and has not come. */
export function followPurchases(screen: MainScreen): void {
  IAPManager.initInAppPurchase();
  screen.keep(
    phoneStore.onPurchase(async (purchase) => {
      if (!isMine(purchase.buyer)) return;
      // Should it fail, the receipt waits like any other.
      const reply = await deliver(purchase).catch(() => undefined);
      if (!reply) return;
      const { cans, isUpgraded } = takeReceipt(reply);
      // The reply also tells of a plan that the member had before.
      const isPack = purchase.type === 'consumable' && cans > 0;
      const lines = linesOf({ cans, isUpgraded: isUpgraded && !isPack });
      if (lines) tellSuccess(lines);
    }),
  );
  screen.keep(
    onAppReturn(() => {
      void resendReceipts();
      void new PurchaseController(screen.navigator).restoreIOSFromBackground();
    }),
  );
}
