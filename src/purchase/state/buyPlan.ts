import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { PurchaseUnderWay, RefusedPurchase } from './delivery';
import { IAPManager } from './IAPManager';
import type { IAPProductItem } from './IAPProductItem';
import type { PlanKind } from './kinds';
import { hasPlanFromElsewhere } from './openPaywalls';
import { tellFailure, tellSuccess, tellWhy, thankLater } from './outcomes';
import { type Presses, recordOf, rememberFirstPurchase } from './records';
import { newsOf } from './takeReceipt';

/** Buys a plan that is used up. Failures are told as for a pack of cans. */
export async function buyLitePlan(navigator: Navigator, item: IAPProductItem): Promise<void> {
  EventTracker.trackInitiatedCheckout('subscription', item);
  try {
    const { isUpgraded } = await IAPManager.purchaseProduct(item);
    if (isUpgraded) tellSuccess(Strings.buyPremiumSuccess);
    else tellFailure(navigator);
  } catch (error) {
    tellWhy(navigator, error);
  }
}

interface Options extends Presses {
  /** Tells that a payment brought nothing, with a text of the caller's. */
  tellFailure?: (navigator: Navigator) => void;
}

/**
 * Buys a membership. If the service rejects the payment, a restore is tried before the member is told. Returns whether
 * the member has it, or has paid for it and will get it.
 */
export async function buyPlan(
  navigator: Navigator,
  kind: PlanKind,
  item: IAPProductItem,
  { tellFailure: tellNothingCame = tellFailure, ...presses }: Options = {},
): Promise<boolean> {
  const record = recordOf(kind, item, presses);
  record.started();
  if (kind === 'premium' && session.user?.shouldBlockIAPPremium()) {
    (await catalog()).blockVIPSubscriptionDialog(navigator);
    return false;
  }
  if (await hasPlanFromElsewhere()) {
    record.notBought();
    tellSuccess(Strings.purchase_heldTitle, Strings.purchase_heldDesc);
    return false;
  }
  EventTracker.trackInitiatedCheckout('subscription', item);
  try {
    const brought = await IAPManager.purchaseProduct(item);
    record.bought();
    if (!brought.isUpgraded) return await recover();
    tellSuccess(Strings.buyPremiumSuccess, '', () => {
      rememberFirstPurchase(item.id);
      thankLater(navigator, brought);
    });
    return true;
  } catch (error) {
    if (error instanceof RefusedPurchase) return recover();
    record.notBought(error);
    tellWhy(navigator, error);
    return error instanceof PurchaseUnderWay;
  }

  async function recover(): Promise<boolean> {
    // A reply about the member's old plan does not confirm the new one.
    const lines = newsOf(...(await IAPManager.refreshPurchase().catch(() => [])));
    if (!lines) {
      record.notBought();
      tellNothingCame(navigator);
      return false;
    }
    record.bought();
    tellSuccess(lines, '', () => rememberFirstPurchase(item.id));
    return true;
  }
}

/** Buys a boost of the member's profile. The caller shows its effect. */
export async function buyBoost(
  navigator: Navigator,
  item: IAPProductItem,
  presses: Presses,
  done: () => void,
): Promise<void> {
  const record = recordOf('ol_spotlight', item, presses);
  record.started();
  try {
    await IAPManager.purchaseProduct(item);
    record.bought();
    done();
  } catch (error) {
    record.notBought(error);
    tellWhy(navigator, error);
  }
}
