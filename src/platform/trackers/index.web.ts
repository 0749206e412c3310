import { record, recorded } from '../recorder';
import type { AnalyticsTracker, AppsFlyer, EventAnalytics, FacebookEvents, Kochava } from './types';

export const facebook: FacebookEvents = recorded(
  'facebook',
  'logEvent',
  'logPurchase',
  'setFBAutoLogAppEventsEnabled',
);

export const appsFlyer: AppsFlyer = {
  start: async (options) => record('appsFlyer', 'start', options),
  getId: async () => 'browser',
  logEvent: async (name, values) => record('appsFlyer', 'logEvent', name, values),
};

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

export const { setCrashReporterUserId } = recorded('crashReporter', 'setCrashReporterUserId');

export const { reportWithConversionId } = recorded('adConversion', 'reportWithConversionId');
