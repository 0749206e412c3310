import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { settings } from '@/core/settings';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { EventTracker } from '@/core/tracking/EventTracker';
import { storage } from '@/platform/storage';
import { StoreFailure } from '@/platform/store/types';
import type { IntroBtnEvent } from '@/ui/requests';
import { PurchaseUnderWay } from './delivery';
import type { IAPProductItem } from './IAPProductItem';
import type { PlanKind } from './kinds';
import { PaywallTracker, type PurchaseReport } from './PaywallTracker';

/** The presses that led to a purchase. */
export interface Presses {
  introBtnEvent?: IntroBtnEvent;
  paymentButton?: string;
}

type Sold = PlanKind | 'ol_spotlight';

/** The products whose purchases are tracked step by step. */
const followed: ReadonlySet<Sold> = new Set([
  'premium',
  'premium_aurix',
  'intro_premium',
  'ol_spotlight',
]);

/** The introductory offer can also open by itself. */
const byItself = () => ({
  btnName: session.user?.iapIntroductoryConfigV3?.enabled
    ? PurchaseIntroBtn.IntroOfferV4Buy
    : PurchaseIntroBtn.IntroOfferV3Buy,
  btnFeature: PurchaseIntroFeature.IntroOffer,
});

/** The button that led to the purchase, or the introductory offer that opened by itself. */
export const sourceOf = (kind: Sold, pressed: IntroBtnEvent = {}): IntroBtnEvent =>
  kind === 'intro_premium' && !pressed.btnName ? byItself() : pressed;

const tracker = new EventTracker();

/** Tracks one attempt to buy, in analytics and at the service, without delaying it. */
export function recordOf(kind: Sold, item: IAPProductItem, presses: Presses = {}) {
  const { btnName, btnFeature } = sourceOf(kind, presses.introBtnEvent);
  const { introductoryPrice, price } = item.product;
  const purchase: PurchaseReport = {
    product: PaywallTracker.productName(kind),
    product_id: item.id,
    price: kind === 'intro_premium' ? introductoryPrice?.price : price,
    currency: item.getCurrency(),
    usd_price: item.dollars,
    feature: btnFeature,
    source: btnName,
  };
  const tell = (
    step: 'purchaseInitiated' | 'PurchaseCompleted' | 'PurchaseCanceled' | 'PurchaseFailed',
  ) => followed.has(kind) && PaywallTracker[step](purchase);

  function end(isPaid: boolean) {
    const click = {
      payment_button: presses.paymentButton,
      product_id: item.id,
      is_paid: isPaid,
      upsell_source: presses.introBtnEvent?.btnName,
      feature: presses.introBtnEvent?.btnFeature,
    };
    if (kind === 'ol_spotlight') return tracker.inAppPurchase(click);
    tracker.subscription(click);
    const row = { product_id: item.id, purchased: isPaid };
    quietly(() => ApiClient.sharedInstance().insertIAPPopupRecord(row));
  }

  let isBought = false;
  /** May be called twice, for the receipt and for a restore. */
  function bought() {
    if (isBought) return;
    isBought = true;
    end(true);
    tell('PurchaseCompleted');
  }
  return {
    started: () => tell('purchaseInitiated'),
    bought,
    notBought(error?: unknown) {
      // It is paid.
      if (error instanceof PurchaseUnderWay) return bought();
      end(false);
      const isCancelled = error instanceof StoreFailure && error.reason === 'cancelled';
      tell(isCancelled ? 'PurchaseCanceled' : 'PurchaseFailed');
    },
    /** Closed without a purchase. */
    declined: () => end(false),
  };
}

/** The first of these plans brings free cans. */
export const rememberFirstPurchase = (productId: string) =>
  quietly(async () => {
    const key = Constants.FIRST_BUY_VIP_PREMIUMAURIX;
    if (!settings.FIRST_PURCHASE_PRODUCTS.split(' ').includes(productId)) return;
    if ((await storage.get(key)) === null) await storage.set(key, 'true');
  });
