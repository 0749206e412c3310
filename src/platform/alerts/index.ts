// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on an iPhone
import { ActionSheetIOS, Alert } from 'react-native';
import { appState, onAppState } from '../appState';
import { coverScreen } from '../coverings';
import { lightBoxGone } from '../navigator/lightBoxGone';
import { isIOS } from '../os';
import { words } from '../words';
import type { AlertButton, Choice } from './types';

/**
 * React Native forgets an Android alert that comes while the app is away, or behind a question of the phone's own, and what
 * follows from its buttons never happens.
 */
function inFront(show: () => void): void {
  if (isIOS || appState() === 'active') {
    show();
    return;
  }
  const waiting = onAppState((state) => {
    if (state !== 'active') return;
    waiting.remove();
    show();
  });
}

/** The system's alert; without buttons it has one that only closes it. */
export function alert(
  title: string,
  message?: string,
  buttons: readonly AlertButton[] = [{ text: words.ok }],
  { cancelable = false } = {},
): void {
  const gone = coverScreen();
  const answers = buttons.map((button) => ({
    ...button,
    onPress() {
      gone();
      button.onPress?.();
    },
  }));
  inFront(() => Alert.alert(title, message, answers, { cancelable, onDismiss: gone }));
}

/**
 * An iPhone's action sheet, or Android's dialog with at most three rows beside the cancel row.
 * Completes with the index of the pressed row, the cancel row's included.
 */
export function choose({ title = '', options, cancelButtonIndex = -1, ...rest }: Choice) {
  const gone = coverScreen();
  return new Promise<number>((resolve) => {
    if (isIOS) {
      const sheet = { title, options: [...options], cancelButtonIndex, ...rest };
      void lightBoxGone().then(() => ActionSheetIOS.showActionSheetWithOptions(sheet, resolve));
      return;
    }
    const rows = options.map((text, index) => ({ text, onPress: () => resolve(index) }));
    // A press beside the dialog stands for the cancel row.
    const shown = rows.filter((_, index) => index !== cancelButtonIndex);
    const onDismiss = () => resolve(cancelButtonIndex);
    inFront(() =>
      Alert.alert(title, undefined, shown, { cancelable: cancelButtonIndex >= 0, onDismiss }),
    );
  }).finally(gone);
}
