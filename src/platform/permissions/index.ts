import { getRecordingPermissionsAsync, requestRecordingPermissionsAsync } from 'expo-audio';
import type { PermissionResponse } from 'expo-image-picker';
import { getCameraPermissionsAsync, requestCameraPermissionsAsync } from 'expo-image-picker';
import { getForegroundPermissionsAsync, requestForegroundPermissionsAsync } from 'expo-location';
// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on Android
import { PermissionsAndroid } from 'react-native';
import { isIOS } from '../os';
import type { Permission, PermissionAnswer } from './types';

type Call = () => Promise<PermissionResponse>;

const calls: Readonly<Record<Permission, readonly [look: Call, ask: Call]>> = {
  microphone: [getRecordingPermissionsAsync, requestRecordingPermissionsAsync],
  camera: [getCameraPermissionsAsync, requestCameraPermissionsAsync],
  location: [getForegroundPermissionsAsync, requestForegroundPermissionsAsync],
};

/** Android lets a call into a wireless headset only when the member says so. Without that the phone itself speaks. */
async function askForHeadset(): Promise<void> {
  if (!isIOS) await PermissionsAndroid.request('android.permission.BLUETOOTH_CONNECT');
}

/** Asks the member for a permission, unless the answer is known and final. */
export async function requestPermission(permission: Permission): Promise<PermissionAnswer> {
  const [look, ask] = calls[permission];
  const before = await look();
  if (before.granted) return 'granted';
  if (before.status === 'denied' && !before.canAskAgain) return 'never_ask_again';
  const { granted, canAskAgain } = await ask();
  if (granted && permission === 'microphone') await askForHeadset().catch(() => {});
  if (granted) return 'granted';
  // An iPhone never asks twice, but the member has only just refused: no time to send them to the settings.
  return isIOS || canAskAgain ? 'denied' : 'never_ask_again';
}
