import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { onAppState } from '@/platform/appState';
import { phoneStore } from '@/platform/store';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PurchaseController } from '../PurchaseController';
import { deliver, resendReceipts } from '../state/delivery';
import { IAPManager } from '../state/IAPManager';
import { tellSuccess } from '../state/outcomes';
import { linesOf, takeReceipt } from '../state/takeReceipt';
import { isMine } from '../state/uploads';

/** Loads what is on offer, and brings what was paid for and has not come. */
function followStore(screen: MainScreen): void {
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
  let before = 'active';
  screen.keep(
    onAppState((state) => {
      const isBack = state === 'active' && before === 'background';
      before = state;
      if (!isBack) return;
      void resendReceipts();
      void new PurchaseController(screen.navigator).restoreIOSFromBackground();
    }),
  );
}

/** The places after which cans are offered more often than every few days. */
async function isTimeForCans(place: string): Promise<boolean> {
  const isOften = /Purchase|Marquee/.test(place);
  const isDue = isOften || (await session.user?.shouldShowCansRewardHint());
  // The member may have called somebody meanwhile.
  return Boolean(isDue) && session.callState === session.CallState.None;
}

/** A partner gives cans away to whoever has just thought of buying some. */
function offerRewards(screen: MainScreen): void {
  const { navigator } = screen;
  if (!session.user?.premiumChatConfig?.enabled) return;
  screen.listen('getCoinRewardDialog', async (place) => {
    const { lineGetCoinRewardDialog } = await catalog();
    if (!(await isTimeForCans(place))) return;
    const report = () => new EventTracker().buttonOnClick(`LineCansReward_${place}`);
    lineGetCoinRewardDialog(report, navigator);
  });
}

/** What the store has to do with the main screen. */
export function followPurchases(screen: MainScreen): void {
  followStore(screen);
  offerRewards(screen);
}
