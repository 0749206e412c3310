// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on Android
import { ToastAndroid } from 'react-native';
import { isAndroid } from '../os';

/** A few words that go away by themselves; only Android has them. */
export function toast(text: string): void {
  if (isAndroid) ToastAndroid.show(text, ToastAndroid.SHORT);
}
