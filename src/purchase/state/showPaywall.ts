/*
 * Opens the paywalls for cans and for plans. Both ways first divert the old Android edition, then
 * wait for the products, and only then pick a screen and hand it its items and a purchase
 * callback. That callback runs inside whileBusy, which keeps a return to the app from checking all
 * purchases in the middle of a running one. The screens themselves never choose how to buy: that
 * is settled here by the kind of product.
 */
import { showModalDetect } from '@/core/navigation';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { getTheme } from '@/core/Theme';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import { appId } from '@/platform/device';
import { openUrl } from '@/platform/links';
import { visibleEntry } from '@/platform/navigator/layers';
import { getLayers } from '@/platform/navigator/navigator';
import type {
  Navigator,
  NavigatorStyle,
  ScreenOptions,
  ViewName,
} from '@/platform/navigator/types';
import { isAndroid } from '@/platform/os';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { IntroBtnEvent, PurchaseScenario } from '@/ui/requests';
import { offerCansReward } from '../offerCansReward';
import type { IntroPager } from '../PurchaseController';
import { buyCans } from './buyCans';
import { buyHellos } from './buyHellos';
import { buyLitePlan, buyPlan } from './buyPlan';
import { type Asked, choosePaywall } from './choosePaywall';
import { IAPManager } from './IAPManager';
import type { PlanKind, Purchase } from './kinds';
import { whileBusy } from './openPaywalls';
import { recordOf } from './records';

/** The old Android edition sells nothing: it leads to the current one. */
export function leadsElsewhere(navigator: Navigator): boolean {
  if (!isAndroid || appId() !== settings.OLD_ANDROID_PACKAGE) return false;
  const leave = () => openUrl(settings.ANDROID_APP_URL);
  // The dialog is loaded in the background, while the caller gets its answer at once and stops.
  void catalog().then(({ diversionDialog }) => diversionDialog(leave, navigator));
  return true;
}

/** The screen below a sheet stays visible. */
const overTheApp: NavigatorStyle = {
  navBarHidden: true,
  screenBackgroundColor: getTheme().surface.veil,
  modalPresentationStyle: 'overCurrentContext',
};

/**
 * Only the V2 sheet is laid over the visible screen. The style is set after the spread, so a
 * navigatorStyle in the options is overwritten.
 */
export function openPaywall<N extends ViewName>(navigator: Navigator, options: ScreenOptions<N>) {
  if (options.screen === 'views.PurchaseIntroViewV2')
    navigator.showModal({ ...options, navigatorStyle: overTheApp });
  else showModalDetect(navigator, { ...options, navigatorStyle: { navBarHidden: true } });
}

/** Loads the products again if an earlier attempt has failed. */
export async function isStoreReady(): Promise<boolean> {
  // Readiness is read anew after loading, so a load that ends without products leads to the alert
  // and to false.
  if (!IAPManager.isPurchaseReady()) await IAPManager.loadProducts();
  if (!IAPManager.isPurchaseReady()) alert(Strings.iapProductsNotLoad);
  return IAPManager.isPurchaseReady();
}

/** Prevents a second store after a double press, or after a warning above the open one. */
const isSellingCans = () => Object(visibleEntry(getLayers())?.options.passProps).type === 'cans';

export async function showCans(navigator: Navigator, scenario: PurchaseScenario): Promise<void> {
  // The order matters. The old edition leaves before any products are loaded. The check for an
  // open store comes after the wait, because two quick presses both get through the wait; from
  // there to openPaywall nothing is awaited, so the second press finds the first one's store.
  if (leadsElsewhere(navigator) || !(await isStoreReady()) || isSellingCans()) return;
  const items = IAPManager.coinItems();
  // The list may be empty: then no view is tracked, but the store still opens.
  if (items[0]) EventTracker.trackPurchaseContentView('cans', items[0]);
  // Hellos need the sheet even when its config is off, since only the sheet is given
  // purchaseHello. With the config off, 'from_calling' opens the detail view and 'hello' the
  // sheet.
  const hasSheet = session.user?.cansIntroV2Config?.enabled || scenario === 'hello';
  const screen = hasSheet ? 'views.PurchaseIntroViewV2' : 'views.PurchaseDetailView';
  const shared = {
    type: 'cans' as const,
    purchase: ((item) => whileBusy(() => buyCans(navigator, item, scenario))) as Purchase,
    // The reward is told the screen without its prefix, such as 'PurchaseDetailView'.
    showCansRewardDialog: () => offerCansReward(screen.replace('views.', ''), navigator),
  };
  if (screen === 'views.PurchaseDetailView') {
    openPaywall(navigator, { screen, passProps: { ...shared, items } });
    return;
  }
  const purchaseHello = (cans: number) => whileBusy(() => buyHellos(cans));
  openPaywall(navigator, { screen, passProps: { ...shared, items, scenario, purchaseHello } });
}

/**
 * Each paywall takes only its part of these: initIntroIndex reaches only the V2 sheet, and
 * scenario only views.PurchaseIntroView.
 */
interface Options {
  introBtnEvent?: IntroBtnEvent;
  initIntroIndex?: IntroPager;
  scenario?: PurchaseScenario;
}

/**
 * The chosen function is called on this map and not on IAPManager, so none of them may rely on
 * `this`.
 */
const itemsOf = (kind: PlanKind) =>
  ({
    premium: IAPManager.vipItems,
    premium_aurix: IAPManager.platinumItems,
    star_premium: IAPManager.starPremiumItems,
    match_premium: IAPManager.matchPremiumItems,
    plus_premium: IAPManager.plusItems,
    intro_premium: IAPManager.introVipItems,
    lite_premium: IAPManager.litePremiumItems,
  })[kind]();

/** Returns whether there was something to offer. */
export async function showPlans(
  navigator: Navigator,
  asked: Asked,
  options: Options,
): Promise<boolean> {
  if (leadsElsewhere(navigator) || !(await isStoreReady())) return false;
  // Read after the wait, as the session may have changed while the products were loading.
  const { user } = session;
  if (!user) return false;
  const chosen = choosePaywall(user, asked, {
    itemsOf,
    hasAurixSheet: RemoteConfigManager.sharedInstance().isPremiumAurixPaywallEnable(),
  });
  // False tells the caller that no paywall was opened; it is the same for a diverted edition, a
  // store that isn't ready and a missing member.
  if (!chosen) return false;
  const { kind, items, featured, isTrial } = chosen;
  const { introBtnEvent, initIntroIndex, scenario } = options;
  EventTracker.trackPurchaseContentView('subscription', featured);
  const purchase: Purchase = (item, paymentButton) =>
    whileBusy(async () => {
      // The lite plan has its own way of buying, which takes neither the button nor the event that
      // led here.
      if (kind === 'lite_premium') await buyLitePlan(navigator, item);
      else await buyPlan(navigator, kind, item, { introBtnEvent, paymentButton });
    });
  const shared = { type: kind, purchase };
  const { screen } = chosen;
  // A screen added to choosePaywall needs a case here too, or true would be returned with nothing
  // opened.
  switch (screen) {
    case 'views.PurchaseIntroViewV2': {
      // Without a trial the sheet still gets all items, but none is marked as free to try.
      const freeTrialItem = isTrial ? featured : undefined;
      const passProps = { ...shared, items, freeTrialItem, introBtnEvent, initIntroIndex };
      openPaywall(navigator, { screen, passProps });
      break;
    }
    case 'views.PurchaseDetailView':
      openPaywall(navigator, { screen, passProps: { ...shared, items, introBtnEvent } });
      break;
    case 'views.PurchaseIntroView':
      openPaywall(navigator, { screen, passProps: { ...shared, item: featured, scenario } });
      break;
    case 'views.IntroductoryView': {
      // Closing this offer counts as an attempt that wasn't paid: declined tracks it and sends the
      // service a row with purchased false.
      const dismiss = recordOf(kind, featured, { introBtnEvent }).declined;
      const passProps = { item: featured, purchase, dismiss, introBtnEvent };
      openPaywall(navigator, { screen, passProps });
    }
  }
  // The paywall has been requested by now; whether the member buys is not awaited.
  return true;
}
