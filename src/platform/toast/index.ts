// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on Android
import { ToastAndroid } from 'react-native';
import { isAndroid } from '../os';

/** Shows a short text that disappears by itself, only on Android. */
export function toast(text: string): void {
  if (isAndroid) ToastAndroid.show(text, ToastAndroid.SHORT);
}
