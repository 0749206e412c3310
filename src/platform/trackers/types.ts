export type Fields = Readonly<Record<string, unknown>>;

export interface FacebookEvents {
  logEvent(name: string, value: number, params: Fields): void;
  logPurchase(amount: number, currency: string, params: Fields): void;
  /** An iPhone's kit logs by itself unless told otherwise. */
  setFBAutoLogAppEventsEnabled(on: boolean): void;
}

interface AppsFlyerOptions {
  devKey: string;
  appId: string;
  isDebug: boolean;
  onInstallConversionDataListener: boolean;
  /** Seconds for which an iPhone's kit waits for the member's answer about tracking. */
  timeToWaitForATTUserAuthorization: number;
  onDeepLinkListener: boolean;
}

/** What the kit reports about where the member came from. */
export interface Attribution {
  status: string;
  type: string;
  data: object;
}

/** Every call rejects where the kit does. */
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
