import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { watchCallState } from '@/core/session/callState';
import { isInLiveRoom } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { onAppReturn } from '@/platform/appState';
import { phoneStore } from '@/platform/store';
import { handOver } from '../state/buyCans';
import { deliverLate } from '../state/delivery';
import { IAPManager } from '../state/IAPManager';
import { endNews, inviteToGroup, tellFailure, tellNews, tellSuccess } from '../state/outcomes';
import { rememberFirstPurchase } from '../state/records';
import { deliverAfterReturn } from '../state/restore';
import { newsOf } from '../state/takeReceipt';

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

/** Loads the products, delivers whatever is due, and tells what has come of purchases that took their time. */
export function followPurchases(screen: MainScreen): void {
  const { navigator } = screen;
  screen.listen('LatePurchase', ({ productId, brought, awaited }) =>
    afterCall(screen, () => {
      if (!brought) return tellFailure(navigator);
      if (awaited?.scenario) return void handOver(navigator, brought, awaited);
      if (brought.hasMore) return tellNews(navigator, newsOf(brought));
      tellSuccess(newsOf(brought), '', () => {
        rememberFirstPurchase(productId);
        if (brought.isInvited) void inviteToGroup(navigator);
      });
    }),
  );
  // The spotlight tells by itself that it is there.
  screen.listen('SpotlightBegins', endNews);
  // A used trial or discount is no longer offered to the store account.
  screen.listen('PurchaseDelivered', () => void IAPManager.loadProducts());
  IAPManager.initInAppPurchase();
  screen.keep(phoneStore.onPurchase((purchase) => void deliverLate(purchase)));
  screen.keep(onAppReturn(() => void deliverAfterReturn(navigator)));
}
