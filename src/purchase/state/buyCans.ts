/*
 * Sells a pack of cans and passes what it brought on to the purpose it was bought for. `buyCans`
 * stops blocked members before the store is asked, then gives the result to `handOver`, which can
 * also be called alone for a pack that comes late. There the amount and the scenario decide
 * between a message that nothing came, an exchange for waves, and a success message with a
 * `CansBought` event.
 */
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { quietly } from '@/core/quietly';
import { updateVLevel } from '@/core/session/member';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { PurchaseScenario } from '@/ui/requests';
import { buyHellos } from './buyHellos';
import { IAPManager } from './IAPManager';
import type { IAPProductItem } from './IAPProductItem';
import { inviteToGroup, tellEnd, tellSuccess, tellWhy } from './outcomes';
import type { Awaited } from './receiptQueue';
import { newsOf, type Taken } from './takeReceipt';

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

/** Tells of a pack of cans, and spends them on what the member wanted, also when they have come late. */
export async function handOver(
  navigator: Navigator,
  brought: Taken,
  { cans, scenario = 'default' }: Awaited,
): Promise<void> {
  refreshLevel();
  // Zero means that the payment added nothing, so no exchange is tried and no `CansBought` goes
  // out.
  if (brought.cans === 0) return tellEnd(Strings.iapProductsIncreasingFailed);
  const bought = newsOf(brought);
  if (scenario === 'hello' || scenario === 'match_ticket') return buyHellos(cans, bought);
  tellSuccess(bought, '', () => {
    if (brought.isInvited) void inviteToGroup(navigator);
  });
  // Not reached for `hello` and `match_ticket`, whose cans are spent at once.
  EventBus.emit('CansBought', scenario);
}

/** Buys a pack of cans for this purpose. */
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
    const brought = await IAPManager.purchaseProduct(item, scenario);
    // Awaited inside the `try`, so that `tellWhy` also tells of what `handOver` throws.
    await handOver(navigator, brought, { cans: item.count, scenario });
  } catch (error) {
    tellWhy(navigator, error);
  }
}
