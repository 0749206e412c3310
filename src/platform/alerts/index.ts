// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on an iPhone
import { ActionSheetIOS, Alert } from 'react-native';
import type { AlertButton, Choice } from './types';

/** The system's alert; without buttons it has one that only closes it. */
export function alert(
  title: string,
  message?: string,
  buttons?: readonly AlertButton[],
  { cancelable = false } = {},
): void {
  Alert.alert(title, message, buttons && [...buttons], { cancelable });
}

/** An iPhone's action sheet. Completes with the index of the pressed row, the cancel row's included. */
export const chooseFromSheet = ({ options, ...rest }: Choice): Promise<number> =>
  new Promise((resolve) =>
    ActionSheetIOS.showActionSheetWithOptions({ options: [...options], ...rest }, resolve),
  );
