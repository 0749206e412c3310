/*
 * Decides what a press in the store leads to: a reward screen, a detail page, a paywall, a hint or
 * the purchase itself. `pressRow` handles the main buttons and hands single memberships to
 * `choosePlan`, which also serves the sheet of other lengths. All of them respect the shared busy
 * state, so a press during running work is dropped.
 */
import { showModalDetect } from '@/core/navigation';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { buyCans } from '../../state/buyCans';
import { hasOtherHalf } from '../../state/choosePaywall';
import { IAPManager } from '../../state/IAPManager';
import type { IAPProductItem } from '../../state/IAPProductItem';
import type { Purchase } from '../../state/kinds';
import { isBusy, whileBusy } from '../../state/openPaywalls';
import { isStoreReady, openPaywall } from '../../state/showPaywall';
import { buyStorePlan } from './buyStorePlan';
import { isPlan, monthOf, plansOf, type StorePlan } from './plans';
import type { StoreRow } from './storeRows';

/**
 * Binds navigator and kind, so a paywall can start the purchase knowing only the item.
 */
const buying =
  (navigator: Navigator, kind: StorePlan): Purchase =>
  (item) =>
    whileBusy(() => buyStorePlan(navigator, kind, item));

/** Android's payment window explains the plan. On an iPhone a paywall comes first. */
export function choosePlan(navigator: Navigator, kind: StorePlan, item?: IAPProductItem): void {
  const { user } = session;
  // `item` is missing when a membership has no plan of one month; the press then does nothing.
  if (!user || !item || isBusy()) return;
  const purchase = buying(navigator, kind);
  if (hasOtherHalf(user, kind)) alert(Strings.upgradeHintTitle, Strings.upgradeHint);
  else if (isIOS) {
    const passProps = { type: kind, item, purchase };
    openPaywall(navigator, { screen: 'views.PurchaseIntroView', passProps });
  } else void purchase(item);
}

/** The button of a row. */
export async function pressRow(navigator: Navigator, type: StoreRow['type']): Promise<void> {
  if (isPlan(type)) EventTracker.trackEvent(`purchase_store_get_${type}`);
  if (type === 'reward') return showModalDetect(navigator, { screen: 'views.RewardView' });
  // The wait must be over before `choosePlan` is called, since that returns at once while the
  // store is busy.
  if (isBusy() || !(await whileBusy(isStoreReady))) return;

  const screen = 'views.PurchaseDetailView';
  if (type === 'cans') {
    const purchase: Purchase = (item) => whileBusy(() => buyCans(navigator, item, 'default'));
    openPaywall(navigator, {
      screen,
      passProps: { type, items: IAPManager.coinItems(), purchase },
    });
  } else if (type === 'premium' && isIOS)
    openPaywall(navigator, {
      screen,
      passProps: { type, items: plansOf(type), purchase: buying(navigator, type) },
    });
  else choosePlan(navigator, type, monthOf(type));
}

/** Loads the other lengths of a membership. Returns whether there are any. */
export async function findMore(kind: StorePlan): Promise<boolean> {
  EventTracker.trackEvent(`purchase_store_more_${kind}`);
  // Checked from left to right: a busy store is not asked to load again, and the plans are counted
  // only once loaded.
  return !isBusy() && (await whileBusy(isStoreReady)) && plansOf(kind).length > 0;
}
