import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { watchCallState } from '@/core/session/callState';
import { isInLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { onAppReturn } from '@/platform/appState';
import { phoneStore } from '@/platform/store';
import { PurchaseController } from '../PurchaseController';
import { deliver, resendReceipts } from '../state/delivery';
import { IAPManager } from '../state/IAPManager';
import { tellSuccess } from '../state/outcomes';
import { linesOf, type Taken, takeReceipt } from '../state/takeReceipt';
import { isMine } from '../state/uploads';

/** Waits for the end of a call, also of one that rings. */
function afterCall(screen: MainScreen, tell: () => void): void {
  const { None, Seeking } = session.CallState;
  const isInCall = () =>
    !isInLiveRoom() && session.callState !== None && session.callState !== Seeking;
  function look() {
    if (isInCall()) return;
    stop();
    tell();
  }
  const stop = watchCallState(look);
  screen.keep({ remove: stop });
  look();
}

/** Loads the products, and delivers earlier purchases that are still due. */
export function followPurchases(screen: MainScreen): void {
  const tell = ({ cans, isNewPlan }: Taken) => {
    const lines = linesOf({ cans, isUpgraded: isNewPlan });
    if (lines) afterCall(screen, () => tellSuccess(lines));
  };
  IAPManager.initInAppPurchase(tell);
  screen.keep(
    phoneStore.onPurchase(async (purchase) => {
      if (!isMine(purchase.buyer)) return;
      // If this fails, the receipt waits like any other.
      const reply = await deliver(purchase).catch(() => undefined);
      if (!reply) return;
      const brought = takeReceipt(reply);
      if (!purchase.isRenewal) tell(brought);
    }),
  );
  // A used trial or discount is no longer offered to the store account.
  screen.listen('PurchaseDelivered', () => void IAPManager.loadProducts());
  screen.keep(
    onAppReturn(() => {
      void resendReceipts(tell);
      void new PurchaseController(screen.navigator).restoreIOSFromBackground();
    }),
  );
}
