import { ApiClient } from '@/api/ApiClient';
import { AuthHelper } from '@/auth/AuthHelper';
import { findCountry } from '@/auth/findCountry';
import { CodePushUpdater } from '@/core/CodePushUpdater';
import { DeepLinkParser } from '@/core/DeepLinkParser';
import { NativeBridge } from '@/core/NativeBridge';
import { quietly } from '@/core/quietly';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { loadSession } from '@/core/session/readiness';
import { session } from '@/core/session/state';
import { AppsFlyerManager } from '@/core/tracking/AppsFlyerManager';
import { EventTracker } from '@/core/tracking/EventTracker';
import { initialUrl } from '@/platform/links';
import type { Navigator } from '@/platform/navigator/types';
import * as configuration from '@/realtime/configuration';
import { listenToApp } from './listenToApp';
import { listenToDevice } from './listenToDevice';

/*
 * The road from the launch picture to the first screen. Android may give the running app a new window,
 * whose root takes the same road again; listeners are then there already and act on its navigator.
 */

const once = (action: () => void) => {
  let done = false;
  return () => {
    if (!done) action();
    done = true;
  };
};

let newestNavigator: Navigator;
const listenToDeviceOnce = once(listenToDevice);
const listenToAppOnce = once(() => listenToApp(() => newestNavigator));
const startAttribution = once(() => AppsFlyerManager.sharedInstance().init());

/** Runs before the launch picture shows, so that no news from the phone is missed. */
export function prepareRoot(): void {
  NativeBridge.initNotificationHandler();
  listenToDeviceOnce();
  quietly(async () => DeepLinkParser.parse(await initialUrl()));
  RemoteConfigManager.sharedInstance().initFirebaseRemoteConfig();
}

/** Requests before the first screen. A slow phone draws the launch picture while the services answer. */
export function askServices() {
  const review = ApiClient.sharedInstance()
    .validVersionInReview()
    .catch(() => false);
  const country = findCountry();
  const hasConfiguration = loadSession(configuration).then(
    () => true,
    () => false,
  );
  return { review, country, hasConfiguration };
}
export type Asked = ReturnType<typeof askServices>;

/** Ends with the first screen open. Every wait on the way has its end, so no silent server can stop it. */
export async function startRoot(
  navigator: Navigator,
  { review, country, hasConfiguration }: Asked = askServices(),
): Promise<void> {
  newestNavigator = navigator;
  startAttribution();
  // Screens look at the answer when they open, so it comes before all of them.
  session.isValidVersionInReview = Boolean(await review);

  listenToAppOnce();
  new EventTracker().appFirstOpen();
  await new AuthHelper(navigator).determineStartView(country);
  // The configuration says whether to update; without it, the next start tries again.
  if (await hasConfiguration) quietly(() => CodePushUpdater.updateApp());
}
