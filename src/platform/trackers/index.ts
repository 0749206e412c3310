import type { Params } from 'react-native-fbsdk-next';
import { nativeModule } from '../native';
import { givenSettings } from '../settings';
import type { AnalyticsTracker, AppsFlyer, EventAnalytics, FacebookEvents, Kochava } from './types';

interface ExtraModules {
  setCrashlyticsUserId(id: string): void;
  reportWithConversionId(id: string, label: string, value: string, isRepeatable: boolean): void;
}

interface Analytics {
  start(accountId: string, dispatchSeconds: number): void;
  setUser(accountId: string, id: string): void;
  trackScreenView(accountId: string, screen: string): void;
  trackEvent(accountId: string, category: string, action: string, values: object): void;
}

const extra = nativeModule<ExtraModules>('ExtraModulesManager');
const kochavaKit = nativeModule<Kochava>('KochavaModuleManager');
const analytics = nativeModule<Analytics>('GoogleAnalyticsModuleManager');

/** Nothing is told to Facebook by builds that it does not know. */
const facebookKit = async () =>
  givenSettings.FACEBOOK_APP_ID ? import('react-native-fbsdk-next') : undefined;

export const facebook: FacebookEvents = {
  async logEvent(name, value, params) {
    (await facebookKit())?.AppEventsLogger.logEvent(name, value, params as Params);
  },
  async logPurchase(amount, currency, params) {
    // The kit ends the app when the currency is none.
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
    kit.onInstallConversionData(onAttribution);
    kit.onAppOpenAttribution(onAttribution);
    kit.onDeepLink(onAttribution);
    await kit.initSdk(options);
  },
  async getId() {
    const kit = await appsFlyerKit();
    return new Promise((resolve, reject) =>
      kit.getAppsFlyerUID((error, id) => (error ? reject(error) : resolve(id))),
    );
  },
  async logEvent(name, values) {
    await (await appsFlyerKit()).logEvent(name, values);
  },
};

export const kochava: Kochava = {
  logCustomEventByString: (name, value) => kochavaKit.logCustomEventByString?.(name, value),
  logCustomEventByJsonObject: (name, value) => kochavaKit.logCustomEventByJsonObject?.(name, value),
  logPurchaseEvent: (purchase) => kochavaKit.logPurchaseEvent?.(purchase),
  logSubscribeEvent: (purchase) => kochavaKit.logSubscribeEvent?.(purchase),
};

const events = nativeModule<EventAnalytics>('FirebaseAnalyticsManager');

export const eventAnalytics: EventAnalytics = {
  logEvent: (name, params) => events.logEvent?.(name, params),
};

const DISPATCH_SECONDS = 30;

/** The tracker of one analytics account. */
export function googleAnalytics(accountId: string): AnalyticsTracker {
  analytics.start?.(accountId, DISPATCH_SECONDS);
  return {
    setUser: (id) => analytics.setUser?.(accountId, id),
    trackScreenView: (screen) => analytics.trackScreenView?.(accountId, screen),
    trackEvent: (category, action, values = {}) =>
      analytics.trackEvent?.(accountId, category, action, values),
  };
}

export const setCrashReporterUserId = (id: string): void => extra.setCrashlyticsUserId?.(id);

/** Tells the ad network that an ad led to a registration or purchase; only Android has it. */
export const reportWithConversionId = (
  id: string,
  label: string,
  value: string,
  isRepeatable: boolean,
): void => extra.reportWithConversionId?.(id, label, value, isRepeatable);
