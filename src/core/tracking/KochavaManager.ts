/*
 * Passes custom events straight to Kochava and puts one shared reporter around its two purchase
 * logs. The reporter reads the product once, logs the result, and only then decides whether the
 * chat channel gets the same fields along with the member's id and country.
 */
import { ApiClient } from '@/api/ApiClient';
import { kochava } from '@/platform/trackers';
import type { Fields } from '@/platform/trackers/types';
import { shouldShowKochavaPayloadToSlack } from '../config/tracking';
import { quietly } from '../quietly';
import { session } from '../session/state';
import type { ReportedProduct } from './ReportedProduct';
import { signedInMember } from './signedInMember';

/** Logs a purchase, and tells the team's chat channel about it where the configuration asks for that. */
const reporter = (log: (purchase: Fields) => void) => (product: ReportedProduct) => {
  const purchase = {
    name: product.id,
    price: product.getPrice(),
    currency: product.getCurrency(),
  };
  log(purchase);
  if (!shouldShowKochavaPayloadToSlack()) return;
  const { countryCode } = session;
  const text = JSON.stringify({ ...purchase, userId: signedInMember()?.id, countryCode });
  // JSON inside JSON: the outer object has only a text field, whose value is itself encoded, so a
  // reader has to parse twice.
  const notice = JSON.stringify({ text });
  quietly(() => ApiClient.sharedInstance().notifyPurchaseEventToSlackChannel(notice));
};

const manager = {
  trackEventByString: kochava.logCustomEventByString,
  trackEventByJsonObject: kochava.logCustomEventByJsonObject,
  trackPurchaseEvent: reporter(kochava.logPurchaseEvent),
  trackSubscribeEvent: reporter(kochava.logSubscribeEvent),
};

export const KochavaManager = { sharedInstance: () => manager };
