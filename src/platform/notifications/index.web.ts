/*
 * Stands in for a phone's notifications in the browser, with the same function names as on phones.
 * Permission comes from the browser's single `Notification.permission`, which `status` translates
 * and the other checks build on. `getDeviceState` answers with the `DeviceState` event at once,
 * using a token made from the device's id.
 */
import { uniqueId } from '../device';
import { emitDeviceEvent } from '../deviceEvents';
import type { NotificationStatus, PushPermissions } from './types';

/** Pages get no push notifications. Tests use this to send the events of a phone. */
export function initNotificationHandler(): void {
  Object.assign(globalThis, { orlemEmit: emitDeviceEvent });
}

export const openCallChannel = async (_listedAs: string): Promise<void> => {};

export const endNotifications = (): void => {};

export const getDeviceState = (): void =>
  emitDeviceEvent('DeviceState', { userId: uniqueId(), pushToken: `browser-${uniqueId()}` });

const statuses = { granted: 'granted', denied: 'denied', default: 'undetermined' } as const;

/**
 * Browsers without the Notification API count as `denied`, so `requestNotificationPermissions`
 * never touches the missing object.
 */
const status = (): NotificationStatus =>
  'Notification' in globalThis ? statuses[Notification.permission] : 'denied';

export async function requestNotificationPermissions(): Promise<boolean> {
  // Asks only while the member has not decided; the answer is then read afresh through `status`.
  if (status() === 'undetermined') await Notification.requestPermission();
  return status() === 'granted';
}

export const checkNotificationPermission = async () => ({ status: status() });

export async function checkPushPermissions(): Promise<PushPermissions> {
  // The browser has one permission for everything, so all three parts are 1 or 0 together.
  const allowed = status() === 'granted' ? 1 : 0;
  return { badge: allowed, sound: allowed, alert: allowed };
}

export async function requestPushPermissions(): Promise<PushPermissions> {
  await requestNotificationPermissions();
  return checkPushPermissions();
}

export function setBadgeNumber(count: number): void {
  // Where `setAppBadge` is missing, the optional call skips the `catch` as well.
  navigator.setAppBadge?.(count).catch(() => {});
}
