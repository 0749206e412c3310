import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { eventAnalytics } from '@/platform/trackers';
import type { Fields } from '@/platform/trackers/types';
import type { IntroBtnEvent } from '@/ui/requests';
import type { PurchaseKind } from './kinds';

type Product = PurchaseKind | 'ol_spotlight';

/** The names of some products in tracking; others keep their own. */
const productNames: { readonly [P in Product]?: string } = {
  premium: 'aurix',
  intro_premium: 'intro',
  ol_spotlight: 'spotlight',
};

/** The tracked properties. */
export interface PurchaseReport {
  product: string;
  product_id: string;
  price?: number;
  currency: string;
  /** The list price in dollars. */
  usd_price?: number;
  feature?: string;
  source?: string;
}

/** Reports to the analytics platform and to the service. */
function report(name: string, payload: Fields) {
  const { defaultData } = ApiClient.sharedInstance();
  const user_id = session.user?.id;
  quietly(() => eventAnalytics.logEvent(name, { ...payload, user_id, ...defaultData }));
  EventTracker.trackEvent(name, payload);
}

const reportAs = (name: string) => (purchase: PurchaseReport) => report(name, { ...purchase });

/** Tracks a paywall from its opening to its outcome. */
export const PaywallTracker = {
  productName: (kind: Product): string => productNames[kind] ?? kind,

  paywallViewed: (kind: Product, { btnName, btnFeature }: IntroBtnEvent) =>
    report('paywall_viewed', {
      product: PaywallTracker.productName(kind),
      feature: btnFeature,
      source: btnName,
    }),

  purchaseInitiated: reportAs('purchase_initiated'),
  PurchaseCompleted: reportAs('purchase_completed'),
  PurchaseCanceled: reportAs('purchase_canceled'),
  PurchaseFailed: reportAs('purchase_failed'),
};
