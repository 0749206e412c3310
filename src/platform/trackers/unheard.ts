import { record, recorded } from '../recorder';
import type { AnalyticsTracker, EventAnalytics, Kochava } from './types';

/** Trackers whose libraries are not included: calls to them are only recorded. */

export const kochava: Kochava = recorded(
  'kochava',
  'logCustomEventByString',
  'logCustomEventByJsonObject',
  'logPurchaseEvent',
  'logSubscribeEvent',
);

export const googleAnalytics = (_accountId: string): AnalyticsTracker =>
  recorded('googleAnalytics', 'setUser', 'trackScreenView', 'trackEvent');

export const eventAnalytics: EventAnalytics = recorded('eventAnalytics', 'logEvent');

export const setCrashReporterUserId = (id: string): void =>
  record('crashReporter', 'setCrashReporterUserId', id);

/** Reports to the ad network that an ad led to a registration or purchase. */
export const reportWithConversionId = (
  id: string,
  label: string,
  value: string,
  isRepeatable: boolean,
): void => record('adConversion', 'reportWithConversionId', id, label, value, isRepeatable);
