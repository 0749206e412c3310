import {
  applicationId,
  getAndroidId,
  nativeApplicationVersion,
  nativeBuildVersion,
} from 'expo-application';
import { randomUUID } from 'expo-crypto';
import * as Device from 'expo-device';
import { AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY, getItem, setItem } from 'expo-secure-store';
import { isIOS } from '../os';

/** The model's common name, such as "Pixel 9". */
export const model = () => Device.modelName ?? '';
/** Apple's code of the model, such as "iPhone16,2"; empty on Android. */
export const modelId = () => (Device.modelId as string | null) ?? '';
export const systemName = () => (isIOS ? 'iOS' : 'Android');
export const systemVersion = () => Device.osVersion ?? '';
/** The app's id in the store. */
export const appId = () => applicationId ?? '';
export const appVersion = () => nativeApplicationVersion ?? '';
export const buildNumber = () => nativeBuildVersion ?? '';

/** A unique id of this phone, which survives a reinstallation. */
export const uniqueId = () => (isIOS ? keptId() : getAndroidId());

const ID_KEY = 'DEVICE_ID';

let id: string | undefined;

/** iPhones have no such id, but their key chain survives a reinstallation. */
function keptId(): string {
  id ??= readId();
  return id;
}

function readId(): string {
  try {
    const kept = getItem(ID_KEY);
    if (kept) return kept;
    const made = randomUUID();
    setItem(ID_KEY, made, { keychainAccessible: AFTER_FIRST_UNLOCK_THIS_DEVICE_ONLY });
    return made;
  } catch {
    // After a restart the key chain stays locked until the phone is unlocked.
    return randomUUID();
  }
}
