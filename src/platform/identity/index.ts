import {
  getAdvertisingId as advertisingId,
  requestTrackingPermissionsAsync,
} from 'expo-tracking-transparency';
import { uniqueId } from '../device';
import { nativeModule } from '../native';

interface Identity {
  cloudUUID: string;
  fetchLoginKey(text: string): Promise<string>;
}

const identity = nativeModule<Identity>('ExtraModulesManager');

/** On an iPhone the id that all phones of one Apple account share. */
export const cloudUUID = (): string => identity.cloudUUID ?? uniqueId();

/** Empty for a member who lets nobody track. */
export const getAdvertisingId = async (): Promise<string> => advertisingId() ?? '';

/** Asks on an iPhone whether the app may follow the member into other apps. */
export const requestTrackingPermission = async (): Promise<'Allow' | 'Denied'> =>
  (await requestTrackingPermissionsAsync()).granted ? 'Allow' : 'Denied';

/** The key that proves that a sign-in was sent by the app; the way to it stands in the native side only. */
export async function fetchLoginKey(text: string): Promise<string> {
  if (!identity.fetchLoginKey) throw new Error('This build cannot make sign-in keys');
  return identity.fetchLoginKey(text);
}
