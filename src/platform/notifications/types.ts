/** The permitted parts of notifications on an iPhone; 1 means allowed. */
export interface PushPermissions {
  badge: 0 | 1;
  sound: 0 | 1;
  alert: 0 | 1;
}

export type NotificationStatus = 'granted' | 'denied' | 'undetermined';
