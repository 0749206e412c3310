/** What an iPhone allows of the app's notifications; 1 when allowed. */
export interface PushPermissions {
  badge: 0 | 1;
  sound: 0 | 1;
  alert: 0 | 1;
}

export type NotificationStatus = 'granted' | 'denied' | 'undetermined';
