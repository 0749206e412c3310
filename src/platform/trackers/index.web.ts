/*
 * Replaces the tracking libraries in a browser: calls are handed to the recorder under the
 * tracker's name, and nothing is loaded or sent from here.
 */
import { record, recorded } from '../recorder';
import type { AppsFlyer, FacebookEvents } from './types';

export {
  eventAnalytics,
  googleAnalytics,
  kochava,
  reportWithConversionId,
  setCrashReporterUserId,
} from './unheard';

export const facebook: FacebookEvents = recorded(
  'facebook',
  'logEvent',
  'logPurchase',
  'setFBAutoLogAppEventsEnabled',
);

export const appsFlyer: AppsFlyer = {
  // Takes no attribution listener, so callers get no report of an origin here.
  start: async (options) => record('appsFlyer', 'start', options),
  getId: async () => 'browser',
  logEvent: async (name, values) => record('appsFlyer', 'logEvent', name, values),
};
