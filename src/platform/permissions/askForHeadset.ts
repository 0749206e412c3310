// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on Android
import { PermissionsAndroid } from 'react-native';
import { nativeModule } from '../native';

const android = nativeModule<{ hasWirelessHeadset(): boolean }>('Voice');

/**
 * Android lets voices into a wireless headset only when the member says so; otherwise the phone itself speaks, for
 * everybody around. Whoever wears none is not asked.
 */
export async function askForHeadset(): Promise<void> {
  if (android.hasWirelessHeadset?.())
    await PermissionsAndroid.request('android.permission.BLUETOOTH_CONNECT');
}
