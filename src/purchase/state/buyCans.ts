import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { updateVLevel } from '@/core/session/member';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { PurchaseScenario } from '@/ui/requests';
import { buyHellos } from './buyHellos';
import { IAPManager } from './IAPManager';
import type { IAPProductItem } from './IAPProductItem';
import { inviteToGroup, tellSuccess, tellWhy } from './outcomes';
import type { Taken } from './takeReceipt';

declare module '@/core/EventBus' {
  interface Events {
    /** Cans were bought, for this purpose. */
    CansBought: PurchaseScenario;
  }
}

const refreshLevel = () =>
  quietly(async () => {
    if (!session.user?.enableVLevel) return;
    const { vipBadgeLevel } = (await ApiClient.sharedInstance().fetchVIPInfoV2()) ?? {};
    if (vipBadgeLevel) updateVLevel(vipBadgeLevel);
  });

async function handOver(
  navigator: Navigator,
  item: IAPProductItem,
  { cans, isInvited }: Taken,
  scenario: PurchaseScenario,
) {
  if (cans === 0) return alert(Strings.iapProductsIncreasingFailed);
  const bought = Strings.formatString(Strings.iapProductsIncreasing, cans);
  if (scenario === 'hello' || scenario === 'match_ticket') return buyHellos(item.count, bought);
  tellSuccess(bought, '', () => {
    if (isInvited) void inviteToGroup(navigator);
  });
  EventBus.emit('CansBought', scenario);
}

/** Buys a pack of cans, and spends them on what the member wanted. */
export async function buyCans(
  navigator: Navigator,
  item: IAPProductItem,
  scenario: PurchaseScenario,
): Promise<void> {
  if (session.user?.shouldBlockCans()) {
    (await catalog()).purchaseBlockDialog(navigator);
    return;
  }
  EventTracker.trackInitiatedCheckout('cans', item);
  try {
    const brought = await IAPManager.purchaseProduct(item);
    await handOver(navigator, item, brought, scenario);
    if (brought.cans) EventTracker.trackPurchaseCoinEvent(item);
    refreshLevel();
  } catch (error) {
    tellWhy(navigator, error);
  }
}
