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

/** The name a person knows the phone by, such as "Pixel 9". */
export const model = () => Device.modelName ?? '';
/** Apple's code of the model, such as "iPhone16,2"; empty on Android. */
export const modelId = () => (Device.modelId as string | null) ?? '';
export const systemName = () => (isIOS ? 'iOS' : 'Android');
export const systemVersion = () => Device.osVersion ?? '';
/** Under which the store knows the app. */
export const appId = () => applicationId ?? '';
export const appVersion = () => nativeApplicationVersion ?? '';
export const buildNumber = () => nativeBuildVersion ?? '';

/** Tells this phone from every other, also after the app was installed anew. */
export const uniqueId = () => (isIOS ? keptId() : getAndroidId());

const ID_KEY = 'DEVICE_ID';

let id: string | undefined;

/** An iPhone names no such id; what stands in its key chain outlives the app. */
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
    // A phone that was started and not unlocked yet keeps its key chain closed.
    return randomUUID();
  }
}
