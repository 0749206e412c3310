/*
 * Starts the AppsFlyer kit, turns its reports of reopened links into calls of the link parser, and
 * sends events and identifiers back. `init` registers `handleAttribution`, which the kit then
 * calls on its own schedule. Purchases pass through `trackEvent`, so one switch on the signed-in
 * member governs them too.
 */
import { ApiClient } from '@/api/ApiClient';
import { systemVersion } from '@/platform/device';
import { isIOS } from '@/platform/os';
import { runningTime } from '@/platform/runningTime';
import { appsFlyer } from '@/platform/trackers';
import type { Attribution, Fields } from '@/platform/trackers/types';
import { type AttributionRecord, DeepLinkParser } from '../DeepLinkParser';
import { NativeBridge } from '../NativeBridge';
import { quietly } from '../quietly';
import { shouldShowNewRegisterFlowConfig } from '../session/member';
import { settings } from '../settings';
import { generateShareLink } from './generateShareLink';
import type { ReportedProduct } from './ReportedProduct';
import { signedInMember } from './signedInMember';

const options = {
  devKey: settings.APPSFLYER_DEV_KEY,
  appId: isIOS ? settings.APP_STORE_ID : '',
  isDebug: false,
  onInstallConversionDataListener: true,
  timeToWaitForATTUserAuthorization: 60,
  onDeepLinkListener: false,
};

/** The kit reports one opening several times. */
const REPEAT_MS = 1000;

/**
 * A repeat that is dropped leaves this as it was, so a link reported at 0, 999 and 1000 ms opens
 * at 0 and at 1000.
 */
let lastOpened = { link: '', at: 0 };

/** Opens the link that brought the member back to the app. */
function handleAttribution({ status, type, data }: Attribution) {
  // Reports about the installation reach the same handler and must not open anything.
  if (status !== 'success' || type !== 'onAppOpenAttribution') return;
  // Records leave before the repeat check, so they neither meet it nor change `lastOpened`.
  if ('type' in data) return DeepLinkParser.parse(data as AttributionRecord);
  const { af_dp, link } = data as { af_dp?: string; link?: string };
  const opened = { link: af_dp || link || '', at: runningTime() };
  if (!opened.link) return;
  if (opened.link === lastOpened.link && opened.at - lastOpened.at < REPEAT_MS) return;
  lastOpened = opened;
  DeepLinkParser.parse(opened.link);
}

/** From this version on an iPhone's kit must not log by itself. */
const FIRST_IOS_WITHOUT_AUTO_LOG = 15;

const manager = {
  /** Called once, when the app starts. */
  init() {
    quietly(() => appsFlyer.start(options, handleAttribution));
    if (!isIOS) return;
    if (!shouldShowNewRegisterFlowConfig()) quietly(NativeBridge.requestTrackingPermission);
    // parseFloat stops at the second dot: "15.4.1" reads as 15.4.
    if (Number.parseFloat(systemVersion()) >= FIRST_IOS_WITHOUT_AUTO_LOG) {
      NativeBridge.setFBAutoLogAppEventsEnabled(false);
    }
  },

  /** Belongs to the sign-in: tells the server how the kit knows this member. */
  registerAppflyerID() {
    // The identifiers are fetched one after the other; if either fails, nothing is sent to the
    // server.
    quietly(async () => {
      const appsflyer_id = await appsFlyer.getId();
      const ad_id = await NativeBridge.getAdvertisingId();
      await ApiClient.sharedInstance().registerAppsflyer({ appsflyer_id, ad_id });
    });
  },

  /** The server decides whose events are logged. */
  trackEvent(name: string, values: Fields = {}) {
    // The member is looked up at each event, so a sign-out or a changed switch takes effect at
    // once.
    if (signedInMember()?.enableAppsflyer) quietly(() => appsFlyer.logEvent(name, values));
  },

  trackPurchaseEvent(kind: 'subscription' | 'membership' | 'cans', product: ReportedProduct) {
    manager.trackEvent('af_purchase', {
      af_content_type: kind,
      af_revenue: product.getPrice(),
      af_currency: product.getCurrency(),
      af_content_id: product.id,
    });
  },

  generateShareLink,
};

/**
 * The methods refer to `manager` instead of `this`, so they also work when passed on by
 * themselves.
 */
export const AppsFlyerManager = { sharedInstance: () => manager };
