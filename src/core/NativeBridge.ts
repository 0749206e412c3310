import { dismissSafari, showSafari } from '@/platform/browserSheet';
import { callDisplay } from '@/platform/callDisplay';
import { uniqueId } from '@/platform/device';
import { getAdvertisingId, requestTrackingPermission } from '@/platform/identity';
import {
  getDeviceState,
  initNotificationHandler,
  requestNotificationPermissions,
  requestPushPermissions,
} from '@/platform/notifications';
import type { PushPermissions } from '@/platform/notifications/types';
import { isAndroid, isIOS } from '@/platform/os';
import { requestPermission } from '@/platform/permissions';
import { currentPosition } from '@/platform/position';
import type { Position, PositionOptions } from '@/platform/position/types';
import { type FlagValues, fetchRemoteFlags } from '@/platform/remoteFlags';
import {
  getRingerMode,
  getSystemVolume,
  impactFeedback,
  setFullScreen,
  setKeepScreenOn,
} from '@/platform/screen';
import { requestStoreReview } from '@/platform/store';
import { facebook, reportWithConversionId, setCrashReporterUserId } from '@/platform/trackers';
import type { Fields } from '@/platform/trackers/types';
import { loginKey } from './loginKey';
import { quietly } from './quietly';
import { settings } from './settings';

const nothing = () => {};

/** On the other phone the operation does nothing. */
const onlyOn =
  <Args extends unknown[], Result>(phone: boolean, operation: (...args: Args) => Result) =>
  (...args: Args) =>
    phone ? operation(...args) : undefined;

/** Completes with whether the app may record; a final refusal runs the function first. */
async function recordPermission(refusedForGood: () => void = nothing): Promise<boolean> {
  const answer = await requestPermission('microphone').catch(() => 'denied');
  if (answer === 'never_ask_again') refusedForGood();
  return answer === 'granted';
}

/**
 * What the app's own native side offers, in one object; answers take the shape that each phone gives them. Everything else
 * of the phone is imported from `platform/`.
 */
export const NativeBridge = {
  cloudUUID: uniqueId(),

  recordPermission,
  recordAndStoragePermisions: recordPermission,

  /** Android completes with the answer; an iPhone hands it to the function and completes with true. */
  async checkCameraPermissions(answer: (allowed: boolean) => void = nothing): Promise<boolean> {
    const allowed = (await requestPermission('camera')) === 'granted';
    if (isIOS) answer(allowed);
    return isIOS || allowed;
  },

  /**
   * Asks on Android for the position: true whatever the member answers, since the position itself tells.
   * Asks on an iPhone for notifications: always a record, whose value is false when the question failed.
   */
  async requestPermissions(): Promise<boolean | { result: true; value: PushPermissions | false }> {
    if (isIOS) return { result: true, value: await requestPushPermissions().catch(() => false) };
    return requestPermission('location').then(
      () => true,
      () => false,
    );
  },

  requestNotificationPermissions,
  requestTrackingPermission: async () => (isIOS ? requestTrackingPermission() : 'Allow'),

  getCurrentPosition: onlyOn(
    isAndroid,
    (
      success: (position: Position) => void,
      failure: (reason: unknown) => void = nothing,
      options: PositionOptions = {},
    ) => void currentPosition(options).then(success, failure),
  ),
  getAdvertisingId,
  getDeviceState,
  getSystemVolume: (answer: (volume: number) => void) => void getSystemVolume().then(answer),
  getRingerMode: (answer: (mode: string) => void) => void getRingerMode().then(answer),
  setKeepScreenOn,
  setFullScreen: onlyOn(isAndroid, setFullScreen),
  impactFeedback: onlyOn(isIOS, impactFeedback),
  requestStoreReview,
  showSafari,
  dismissSafari,
  initNotificationHandler,
  initFirebaseRemoteConfig: (names: readonly string[], answer: (values?: FlagValues) => void) =>
    void fetchRemoteFlags(names, settings.REMOTE_FLAGS_URL).then(answer, () => answer()),
  setCrashlyticsUserId: setCrashReporterUserId,
  fetchLoginKey: (text: string) => loginKey(text).catch(() => ''),

  ...callDisplay,

  /** The second argument is the value to sum, or already the parameters. */
  logEvent(name = '', value?: number | Fields, params: Fields = {}) {
    const sum = typeof value === 'number' ? value : 0;
    quietly(() => facebook.logEvent(name, sum, typeof value === 'object' ? value : params));
  },
  logPurchase: (amount: number, currency: string, params: Fields) =>
    quietly(() => facebook.logPurchase(amount, currency, params)),
  reportWithConversionId: onlyOn(
    isAndroid,
    ({ conversionId, label, value, isRepeatable }: Conversion) =>
      reportWithConversionId(conversionId, label, value, isRepeatable),
  ),
  setFBAutoLogAppEventsEnabled: onlyOn(isIOS, facebook.setFBAutoLogAppEventsEnabled),
};

interface Conversion {
  conversionId: string;
  label: string;
  value: string;
  isRepeatable: boolean;
}
