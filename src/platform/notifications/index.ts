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
  unregisterForNotificationsAsync,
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

/** The press that started the app may be reported twice: as the last one, and to the listener. */
function tell({ notification }: NotificationResponse) {
  const { identifier } = notification.request;
  if (told.has(identifier)) return;
  told.add(identifier);
  emitDeviceEvent('OnNotificationOpened', dataOf(notification));
}

/** Makes notifications sound and appear at once. `app.config.ts` names it for those of the push service. */
const openChannel = () =>
  setNotificationChannelAsync('default', { name: 'Orlem', importance: AndroidImportance.HIGH });

/** A pause and a vibration, in milliseconds. */
const VIBRATION = [500, 1500];
const VIBRATIONS = 13;

/** The channel for calls, which rings. The phone's settings list it under this text. */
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
 * From now on `OnNotificationOpened` reports opened notifications, beginning with the one that started the app, and
 * `OnNotificationReceived` those that arrive while the app is in view.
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

/** Android's token ends a moment later, and would take one with it that is asked for before. */
let ending: Promise<void> = Promise.resolve();

/** No push reaches this phone any more, until `getDeviceState` asks for a token again. */
export function endNotifications(): void {
  ending = unregisterForNotificationsAsync().catch(() => {});
}

/** Requests the event `DeviceState`, which does not come if the push service returns no token. */
export function getDeviceState(): void {
  ending.then(getDevicePushTokenAsync).then(
    ({ data }) => emitDeviceEvent('DeviceState', { userId: uniqueId(), pushToken: String(data) }),
    () => {},
  );
}

export async function requestNotificationPermissions(): Promise<boolean> {
  // Before that Android does not ask the member.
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

/** Asks the member on an iPhone, if they have not answered before. */
export const requestPushPermissions = async () => parts(await requestPermissionsAsync());
export const checkPushPermissions = async () => parts(await getPermissionsAsync());

/** The number on an iPhone's app icon. */
export const setBadgeNumber = (count: number): void => void setBadgeCountAsync(count);
