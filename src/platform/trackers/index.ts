/*
 * Passes events to the Facebook and AppsFlyer libraries, which are imported when a call first
 * needs them and not at the start of the app. Trackers without a library come from `./unheard` and
 * are exported beside them, so callers find all of them in one place.
 */
import type { Params } from 'react-native-fbsdk-next';
import { givenSettings } from '../settings';
import type { AppsFlyer, FacebookEvents } from './types';

export {
  eventAnalytics,
  googleAnalytics,
  kochava,
  reportWithConversionId,
  setCrashReporterUserId,
} from './unheard';

/** Builds without a Facebook id don't report to Facebook. */
const facebookKit = async () =>
  givenSettings.FACEBOOK_APP_ID ? import('react-native-fbsdk-next') : undefined;

export const facebook: FacebookEvents = {
  async logEvent(name, value, params) {
    // Without a Facebook id there is no kit, and the optional chaining drops the event quietly.
    (await facebookKit())?.AppEventsLogger.logEvent(name, value, params as Params);
  },
  async logPurchase(amount, currency, params) {
    // Facebook's library crashes without a currency.
    if (!currency) return;
    (await facebookKit())?.AppEventsLogger.logPurchase(amount, currency, params as Params);
  },
  async setFBAutoLogAppEventsEnabled(on) {
    (await facebookKit())?.Settings.setAutoLogAppEventsEnabled(on);
  },
};

const appsFlyerKit = async () => (await import('react-native-appsflyer')).default;

export const appsFlyer: AppsFlyer = {
  async start(options, onAttribution) {
    const kit = await appsFlyerKit();
    // The listeners are registered before `initSdk`, so that a report made during the start finds
    // them in place.
    kit.onInstallConversionData(onAttribution);
    kit.onAppOpenAttribution(onAttribution);
    kit.onDeepLink(onAttribution);
    await kit.initSdk(options);
  },
  async getId() {
    const kit = await appsFlyerKit();
    // Turns the library's callback into a promise, which rejects with the error it reports.
    return new Promise((resolve, reject) =>
      kit.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id))),
    );
  },
  async logEvent(name, values) {
    await (await appsFlyerKit()).logEvent(name, values);
  },
};
