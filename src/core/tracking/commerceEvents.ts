/*
 * Reports registrations, spending, product views, checkouts and purchases to several services,
 * each in its own vocabulary. Spending, views and checkouts build one set of fields, which goes to
 * Facebook through the native bridge and to AppsFlyer and Kochava through attribute, with a prefix
 * for each service. Completed purchases hand the product itself to the managers instead, and add
 * conversion reports.
 */
import { isAndroid } from '@/platform/os';
import { Constants } from '../Constants';
import { NativeBridge } from '../NativeBridge';
import { session } from '../session/state';
import { AppsFlyerManager } from './AppsFlyerManager';
import { GoogleAnalyticsManager } from './GoogleAnalyticsManager';
import { KochavaManager } from './KochavaManager';
import type { ReportedProduct } from './ReportedProduct';
import { reportNamedEvent } from './reportEvent';
import { Purchase } from './TrackingEvents';

export const PurchaseType = { Cans: 'cans', Subscription: 'subscription' } as const;
type PurchaseType = (typeof PurchaseType)[keyof typeof PurchaseType];

const appsFlyer = AppsFlyerManager.sharedInstance();
const kochava = KochavaManager.sharedInstance();

/** Each measurement service wants its own letters before every field. */
const prefixed = (prefix: string, fields: object) =>
  Object.fromEntries(Object.entries(fields).map(([name, value]) => [prefix + name, value]));

function attribute(event: string, fields: object) {
  appsFlyer.trackEvent(`af_${event}`, prefixed('af_', fields));
  kochava.trackEventByJsonObject(`kva_${event}`, prefixed('kva_', fields));
}

/**
 * All packs of cans count as one item here: their content_id is 'cans', while a subscription keeps
 * its product id, such as 'star_month'.
 */
const contentOf = (kind: PurchaseType, product: ReportedProduct) => ({
  content_type: kind,
  content_id: kind === PurchaseType.Subscription ? product.id : PurchaseType.Cans,
  currency: product.getCurrency(),
});

export function trackCompleteRegistration() {
  NativeBridge.logEvent('fb_mobile_complete_registration');
  appsFlyer.trackEvent('af_complete_registration');
  kochava.trackEventByString('Registration', 'kva_complete_registration');
}

export function trackSpentCredit(cans: number) {
  const content = { content_type: PurchaseType.Cans, content_id: PurchaseType.Cans };
  // Facebook takes the amount as the event's own value, the other two as a price field: 5 cans
  // become the value 5 here, and af_price and kva_price 5 below.
  NativeBridge.logEvent('fb_mobile_spent_credits', cans, prefixed('fb_', content));
  attribute('spent_credits', { ...content, price: cans });
}

export function trackPurchaseContentView(kind: PurchaseType, product: ReportedProduct) {
  const content = contentOf(kind, product);
  NativeBridge.logEvent('fb_mobile_content_view', prefixed('fb_', content));
  attribute('content_view', content);
}

export function trackInitiatedCheckout(kind: PurchaseType, product: ReportedProduct) {
  const content = contentOf(kind, product);
  // Facebook alone is told which pack of cans is being bought. For a pack with the id
  // 'star_month', fb_content_id is 'star_month' while af_content_id stays 'cans'.
  const productContent = prefixed('fb_', { ...content, content_id: product.id });
  NativeBridge.logEvent('fb_mobile_initiated_checkout', productContent);
  attribute('initiated_checkout', content);
}

/** An iPhone tells Facebook nothing of purchases. */
function logPurchase(content_type: 'cans' | 'star_premium', product: ReportedProduct) {
  const content = prefixed('fb_', { content_type, content_id: product.id });
  if (isAndroid) NativeBridge.logPurchase(product.getPrice(), product.getCurrency(), content);
}

/** A subscription was bought. */
export function trackPurchaseEvent(product: ReportedProduct) {
  const { tracker } = GoogleAnalyticsManager.sharedInstance();
  tracker.trackEvent('UpgradePremium', session.upgradeSource);
  // A match anywhere in the id counts, in lower case only: 'star_month' reports a free trial,
  // 'aurix' does not. Renaming a product can therefore change its conversions.
  if (/star|match/.test(product.id)) {
    NativeBridge.reportWithConversionId(Constants.CONVERSION_TRACKING_FREE_TRIAL);
  }
  appsFlyer.trackPurchaseEvent(PurchaseType.Subscription, product);
  kochava.trackSubscribeEvent(product);
  logPurchase('star_premium', product);
  reportNamedEvent(Purchase.Success + product.id);
}

/**
 * Cans always report the purchase conversion, whatever the product's id, and send neither a Google
 * Analytics event nor a named one.
 */
export function trackPurchaseCoinEvent(product: ReportedProduct) {
  appsFlyer.trackPurchaseEvent(PurchaseType.Cans, product);
  kochava.trackPurchaseEvent(product);
  logPurchase('cans', product);
  NativeBridge.reportWithConversionId(Constants.CONVERSION_TRACKING_PURCHASE);
}
