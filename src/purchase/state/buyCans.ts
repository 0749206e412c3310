import { ApiClient } from '@/api/ApiClient';
import type { ReceiptReply } from '@/api/routes/common';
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
import { takeReceipt } from './takeReceipt';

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

async function handOver(navigator: Navigator, reply: ReceiptReply, scenario: PurchaseScenario) {
  // Comes first, since the exchange for waves may fail.
  const { cans } = takeReceipt(reply);
  if (cans === 0) return alert(Strings.iapProductsIncreasingFailed);
  if (scenario === 'hello' || scenario === 'match_ticket') return buyHellos(cans);
  tellSuccess(Strings.formatString(Strings.iapProductsIncreasing, cans), '', () => {
    if (reply.display_popup) void inviteToGroup(navigator);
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
    const reply = await IAPManager.purchaseProduct(item);
    await handOver(navigator, reply, scenario);
    if (reply.increasing_coin) EventTracker.trackPurchaseCoinEvent(item);
    refreshLevel();
  } catch (error) {
    tellWhy(navigator, error);
  }
}
