import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { StoreFailure } from '@/platform/store/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { IAPManager } from './IAPManager';
import type { IAPProductItem } from './IAPProductItem';
import type { PlanKind } from './kinds';
import { tellFailure, tellSuccess, tellWhy, thankLater } from './outcomes';
import { type Presses, recordOf, rememberFirstPurchase } from './records';
import { isUpgradePremium, linesOf, takeReceipt } from './takeReceipt';

/** Buys a plan that is used up. Where nothing came of it, the member is told as after a pack of cans. */
export async function buyLitePlan(navigator: Navigator, item: IAPProductItem): Promise<void> {
  EventTracker.trackInitiatedCheckout('subscription', item);
  try {
    const reply = await IAPManager.purchaseProduct(item);
    const { isUpgraded } = takeReceipt(reply);
    if (isUpgraded) tellSuccess(Strings.buyPremiumSuccess);
    else tellFailure(navigator);
  } catch (error) {
    tellWhy(navigator, error);
  }
}

/** Buys a membership. When the service does not accept what was paid, a restore looks for it before anybody worries. */
export async function buyPlan(
  navigator: Navigator,
  kind: PlanKind,
  item: IAPProductItem,
  presses: Presses = {},
): Promise<void> {
  const record = recordOf(kind, item, presses);
  record.started();
  if (kind === 'premium' && session.user?.shouldBlockIAPPremium()) {
    (await catalog()).blockVIPSubscriptionDialog(navigator);
    return;
  }
  EventTracker.trackInitiatedCheckout('subscription', item);
  try {
    const reply = await IAPManager.purchaseProduct(item);
    record.bought();
    if (!isUpgradePremium(reply)) return await recover();
    takeReceipt(reply);
    EventTracker.trackPurchaseEvent(item);
    tellSuccess(Strings.buyPremiumSuccess, '', () => {
      rememberFirstPurchase(item.id);
      thankLater(navigator, reply);
    });
  } catch (error) {
    if (!(error instanceof StoreFailure)) return recover();
    record.notBought(error);
    tellWhy(navigator, error);
  }

  async function recover() {
    const reply = await IAPManager.refreshPurchase().catch(() => undefined);
    const lines = reply?.success ? linesOf(takeReceipt(reply)) : '';
    if (!lines) {
      record.notBought();
      tellFailure(navigator);
      return;
    }
    record.bought();
    tellSuccess(Strings.buyPremiumSuccess, lines, () => rememberFirstPurchase(item.id));
  }
}

/** Buys a boost of the member's profile. Whoever asked for it shows what it does. */
export async function buyBoost(
  navigator: Navigator,
  item: IAPProductItem,
  presses: Presses,
  done: () => void,
): Promise<void> {
  const record = recordOf('ol_spotlight', item, presses);
  record.started();
  try {
    takeReceipt(await IAPManager.purchaseProduct(item));
    record.bought();
    done();
  } catch (error) {
    record.notBought(error);
    tellWhy(navigator, error);
  }
}
