import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import {
  getCameraPermissionsAsync,
  type PermissionResponse,
  requestCameraPermissionsAsync,
} from 'expo-image-picker';
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
import { isIOS } from '../os';
import { askForHeadset } from './askForHeadset';
import type { Permission, PermissionAnswer } from './types';

type Call = () => Promise<PermissionResponse>;

const calls: Readonly<Record<Permission, readonly [look: Call, ask: Call]>> = {
  microphone: [getRecordingPermissionsAsync, requestRecordingPermissionsAsync],
  camera: [getCameraPermissionsAsync, requestCameraPermissionsAsync],
  location: [getForegroundPermissionsAsync, requestForegroundPermissionsAsync],
};

/** Asks the member for a permission, unless it is given already. */
export async function requestPermission(permission: Permission): Promise<PermissionAnswer> {
  const [look, ask] = calls[permission];
  const before = await look();
  if (before.granted) return 'granted';
  // Android itself answers after a final refusal. The known state may be outdated, since members can reset it.
  if (isIOS && before.status === 'denied') return 'never_ask_again';
  const { granted, canAskAgain } = await ask();
  if (granted && permission === 'microphone') await askForHeadset().catch(() => {});
  if (granted) return 'granted';
  // An iPhone never asks twice, but right after a refusal the member should not be sent to the settings.
  return isIOS || canAskAgain ? 'denied' : 'never_ask_again';
}
