export type Fields = Readonly<Record<string, unknown>>;

export interface FacebookEvents {
  logEvent(name: string, value: number, params: Fields): void;
  logPurchase(amount: number, currency: string, params: Fields): void;
  /** An iPhone's library logs automatically by default. */
  setFBAutoLogAppEventsEnabled(on: boolean): void;
}

interface AppsFlyerOptions {
  devKey: string;
  appId: string;
  isDebug: boolean;
  onInstallConversionDataListener: boolean;
  /** Seconds for which an iPhone's library waits for the answer about tracking. */
  timeToWaitForATTUserAuthorization: number;
  onDeepLinkListener: boolean;
}

/** The origin of the member, as reported by the library. */
export interface Attribution {
  status: string;
  type: string;
  data: object;
}

/** Every call rejects when the library does. */
export interface AppsFlyer {
  /** The listener hears about the install, links that reopen the app, and deep links. */
  start(options: AppsFlyerOptions, onAttribution: (report: Attribution) => void): Promise<void>;
  getId(): Promise<string>;
  logEvent(name: string, values: Fields): Promise<void>;
}

export interface Kochava {
  logCustomEventByString(name: string, value: string): void;
  logCustomEventByJsonObject(name: string, value: Fields): void;
  logPurchaseEvent(purchase: Fields): void;
  logSubscribeEvent(purchase: Fields): void;
}

export interface AnalyticsTracker {
  setUser(id: string): void;
  trackScreenView(screen: string): void;
  trackEvent(category: string, action: string, values?: { label?: string; value?: number }): void;
}

export interface EventAnalytics {
  logEvent(name: string, params: Fields): void;
}
