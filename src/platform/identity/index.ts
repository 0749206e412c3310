import {
  getAdvertisingId as advertisingId,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';

/** Empty for members who don't allow tracking. */
export const getAdvertisingId = async (): Promise<string> => advertisingId() ?? '';

/** Asks an iPhone's member whether the app may track them across other apps. */
export const requestTrackingPermission = async (): Promise<'Allow' | 'Denied'> =>
  (await requestTrackingPermissionsAsync()).granted ? 'Allow' : 'Denied';
