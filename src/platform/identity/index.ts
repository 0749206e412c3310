import {
  getAdvertisingId as advertisingId,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

/** Empty for a member who lets nobody track. */
export const getAdvertisingId = async (): Promise<string> => advertisingId() ?? '';

/** Asks on an iPhone whether the app may follow the member into other apps. */
export const requestTrackingPermission = async (): Promise<'Allow' | 'Denied'> =>
  (await requestTrackingPermissionsAsync()).granted ? 'Allow' : 'Denied';
