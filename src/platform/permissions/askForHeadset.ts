// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on Android
import { PermissionsAndroid } from 'react-native';
import { nativeModule } from '../native';

const android = nativeModule<{ hasWirelessHeadset(): boolean }>('Voice');

/**
 * After a final answer, or on older phones without this permission, asking would only stop a call's clock for a moment.
 */
let isAnswered = false;

/**
 * Android needs a permission to use a wireless headset; without it, everybody nearby hears the voices. Members without
 * a headset are not asked.
 */
export async function askForHeadset(): Promise<void> {
  if (isAnswered || !android.hasWirelessHeadset?.()) return;
  const answer = await PermissionsAndroid.request('android.permission.BLUETOOTH_CONNECT');
  isAnswered = answer === 'never_ask_again';
}
