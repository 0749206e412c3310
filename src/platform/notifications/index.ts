import {
  AndroidAudioUsage,
  AndroidImportance,
  AndroidNotificationVisibility,
  addNotificationReceivedListener,
  addNotificationResponseReceivedListener,
  getDevicePushTokenAsync,
  getLastNotificationResponseAsync,
  getPermissionsAsync,
  type Notification,
  type NotificationPermissionsStatus,
  type NotificationResponse,
  requestPermissionsAsync,
  setBadgeCountAsync,
  setNotificationChannelAsync,
} from 'expo-notifications';
import { uniqueId } from '../device';
import { emitDeviceEvent } from '../deviceEvents';
import { isAndroid } from '../os';
import type { NotificationStatus, PushPermissions } from './types';

const dataOf = ({ request: { trigger, content } }: Notification) =>
  (content.data ?? (trigger && 'payload' in trigger ? trigger.payload : undefined)) as
    | Record<string, string>
    | undefined;

const told = new Set<string>();

/** The press that started the app may be reported twice: as the last one and to the listener. */
function tell({ notification }: NotificationResponse) {
  const { identifier } = notification.request;
  if (told.has(identifier)) return;
  told.add(identifier);
  emitDeviceEvent('OnNotificationOpened', dataOf(notification));
}

/** With it they sound and show up at once. `app.config.ts` names it for those that the push service shows by itself. */
const openChannel = () =>
  setNotificationChannelAsync('default', { name: 'Orlem', importance: AndroidImportance.HIGH });

/** Milliseconds: still, then trembling. */
const VIBRATION = [500, 1500];
const VIBRATIONS = 13;

/** Calls that come as notifications name this channel, which rings. The phone's settings list it under the text. */
export async function openCallChannel(listedAs: string): Promise<void> {
  if (!isAndroid) return;
  await setNotificationChannelAsync('calls', {
    name: listedAs,
    importance: AndroidImportance.MAX,
    sound: 'incoming_call.wav',
    audioAttributes: { usage: AndroidAudioUsage.NOTIFICATION_RINGTONE },
    vibrationPattern: Array.from({ length: VIBRATIONS }, () => VIBRATION).flat(),
    lockscreenVisibility: AndroidNotificationVisibility.PUBLIC,
  });
}

let handling = false;

/**
 * From now on `OnNotificationOpened` tells each notification the member opens, the one that started the app first,
 * and `OnNotificationReceived` each that comes while the app is in view.
 */
export function initNotificationHandler(): void {
  if (handling) return;
  handling = true;
  if (isAndroid) openChannel().catch(() => {});
  addNotificationResponseReceivedListener(tell);
  addNotificationReceivedListener((notification) =>
    emitDeviceEvent('OnNotificationReceived', dataOf(notification)),
  );
  getLastNotificationResponseAsync().then((last) => last && tell(last));
}

/** Answers with the event `DeviceState`; there is none while the push service gives no token. */
export function getDeviceState(): void {
  getDevicePushTokenAsync().then(
    ({ data }) => emitDeviceEvent('DeviceState', { userId: uniqueId(), pushToken: String(data) }),
    () => {},
  );
}

export async function requestNotificationPermissions(): Promise<boolean> {
  // Android asks the member only once the app has a channel.
  if (isAndroid) await openChannel();
  return (await requestPermissionsAsync()).granted;
}

export const checkNotificationPermission = async (): Promise<{ status: NotificationStatus }> => ({
  status: (await getPermissionsAsync()).status,
});

const parts = ({ ios }: NotificationPermissionsStatus): PushPermissions => ({
  badge: ios?.allowsBadge ? 1 : 0,
  sound: ios?.allowsSound ? 1 : 0,
  alert: ios?.allowsAlert ? 1 : 0,
});

/** Asks on an iPhone, unless the member has answered before. */
export const requestPushPermissions = async () => parts(await requestPermissionsAsync());
export const checkPushPermissions = async () => parts(await getPermissionsAsync());

/** The number on an iPhone's app icon. */
export const setBadgeNumber = (count: number): void => void setBadgeCountAsync(count);
