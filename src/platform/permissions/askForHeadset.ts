// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on Android
import { PermissionsAndroid } from 'react-native';
import { nativeModule } from '../native';

const android = nativeModule<{ hasWirelessHeadset(): boolean }>('Voice');

/** After a final answer, or where older phones know no such question, each call would only lose its clock for a moment. */
let isAnswered = false;

/**
 * Android lets voices into a wireless headset only when the member says so; otherwise the phone itself speaks, for
 * everybody around. Whoever wears none is not asked.
 */
export async function askForHeadset(): Promise<void> {
  if (isAnswered || !android.hasWirelessHeadset?.()) return;
  const answer = await PermissionsAndroid.request('android.permission.BLUETOOTH_CONNECT');
  isAnswered = answer === 'never_ask_again';
}
