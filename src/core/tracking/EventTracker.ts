/*
 * Turns what members do into named events with fields and hands them to the reporting functions. A
 * tracker is made with the context of its place, and `report` merges that into the events of its
 * instance methods. The static members and the events about the app itself or a notification
 * bypass it and carry no context.
 */
import { storage } from '@/platform/storage';
import type { Fields } from '@/platform/trackers/types';
import { Constants } from '../Constants';
import { quietly } from '../quietly';
import type { Id } from '../session/state';
import * as commerce from './commerceEvents';
import { reportAppEvent, reportNamedEvent } from './reportEvent';

/**
 * Inactive and background share one event, so the reports can't tell them apart.
 */
const appStateEvents: Readonly<Record<string, string>> = {
  active: 'AppBecomeActive',
  inactive: 'AppEnterBackground',
  background: 'AppEnterBackground',
};

/** A press on a paywall's button. */
type PurchaseClick = {
  payment_button?: string;
  product_id: string;
  is_paid: boolean;
  upsell_source?: string;
  feature?: string;
};

/**
 * Reports what members do. A tracker knows where it stands, and its context goes with every event of that place.
 * Nobody waits for a report, and none ever fails towards its caller.
 */
export class EventTracker {
  /**
   * These need no instance: they pass straight to the shared functions, without any place's
   * context.
   */
  static readonly PurchaseType = commerce.PurchaseType;
  static readonly trackEvent = reportNamedEvent;
  static readonly trackCompleteRegistration = commerce.trackCompleteRegistration;
  static readonly trackSpentCredit = commerce.trackSpentCredit;
  static readonly trackPurchaseContentView = commerce.trackPurchaseContentView;
  static readonly trackInitiatedCheckout = commerce.trackInitiatedCheckout;
  static readonly trackPurchaseEvent = commerce.trackPurchaseEvent;
  static readonly trackPurchaseCoinEvent = commerce.trackPurchaseCoinEvent;

  constructor(readonly context: Fields = {}) {}

  /**
   * The context is spread last and wins over a field of the same name: a field `tab: 1` and a
   * context `tab: 2` send 2.
   */
  private report(name: string, fields?: Fields) {
    reportAppEvent(name, { ...fields, ...this.context });
  }

  /** Reports the first start after the installation, once. */
  appFirstOpen() {
    quietly(async () => {
      if (await storage.get(Constants.EVER_LAUNCH)) return;
      reportNamedEvent('first_install');
      reportAppEvent('AppFirstInstall');
      // The mark is set only after both reports were made, so a start that breaks off earlier
      // reports again next time.
      await storage.set(Constants.EVER_LAUNCH, 'true');
    });
  }

  appStateChanged(state: string) {
    // A state that isn't in the table finds no event and is passed over.
    const event = appStateEvents[state];
    if (event) reportAppEvent(event);
  }

  openNotification = (notification_id: Id) =>
    reportAppEvent('OpenNotification', { notification_id });
  openFCMNotification = (rid: Id) => reportAppEvent('OpenNotification', { rid });

  /**
   * Arrow functions keep their tracker, so `tracker.screenAppear` can be passed on as a callback.
   */
  screenAppear = () => this.report('ScreenAppear');
  screenDisappear = () => this.report('ScreenDisappear');
  dialogAppear = () => this.report('DialogAppear');
  dialogDisappear = () => this.report('DialogDisappear');

  buttonOnClick = (button_name: string) => this.report('ButtonClick', { button_name });
  introPage = (button_name: string, button_feature: string) =>
    this.report('ButtonClick', { button_name, button_feature });
  /**
   * Purchases, spotlight and banners arrive as "ButtonClick" like any press; only their fields set
   * them apart.
   */
  subscription = (click: PurchaseClick) => this.report('ButtonClick', click);
  inAppPurchase = (click: PurchaseClick) => this.report('ButtonClick', click);
  spotlightEvent = (fields: Fields) => this.report('ButtonClick', fields);
  bannerEvent = (fields: Fields) => this.report('ButtonClick', fields);

  switchTab = (from: string, to: string) => this.report('SwitchTab', { from, to });
  switchOnlineTab = (from: string, to: string) => this.report('SwitchOnlineTab', { from, to });
  remoteConfig = (fields: Fields) => this.report('RemoteConfig', fields);
  /** A step of the group match arrives under its own name. */
  groupMatch = (step: string, mate_id?: Id) => this.report(step, { mate_id });
}
