// biome-ignore lint/correctness/useReactNativePlatformComponents: only called on an iPhone
import { ActionSheetIOS, Alert } from 'react-native';
import { appState, onAppState } from '../appState';
import { coverScreen } from '../coverings';
import { lightBoxGone } from '../navigator/lightBoxGone';
import { isIOS } from '../os';
import { words } from '../words';
import type { AlertButton, Choice } from './types';

interface Question {
  title: string;
  message?: string;
  buttons: readonly AlertButton[];
  /** A press beside it, or the back key. Without this only the buttons close it. */
  onDismiss?: () => void;
}

/**
 * Android's alerts; the first one is open. They wait here, since React Native replaces an open alert without ever
 * answering it, and drops one that opens in the background or behind a dialog of the system.
 */
const unanswered: Question[] = [];
let openings = 0;

function openFirst(): void {
  const [first] = unanswered;
  if (!first || appState() !== 'active') return;
  const { title, message, buttons, onDismiss } = first;
  openings += 1;
  const mine = openings;
  const closing = (act?: () => void) => () => {
    // Closed only to be opened again.
    if (mine !== openings) return;
    unanswered.shift();
    openFirst();
    act?.();
  };
  const answers = buttons.map(({ onPress, ...button }) => ({
    ...button,
    onPress: closing(onPress),
  }));
  const dismissal = onDismiss && { cancelable: true, onDismiss: closing(onDismiss) };
  Alert.alert(title, message, answers, dismissal);
}

// An alert that was to open just as the member left.
if (!isIOS) onAppState((state) => state === 'active' && openFirst());

function ask(question: Question): void {
  if (isIOS) {
    Alert.alert(question.title, question.message, [...question.buttons]);
    return;
  }
  unanswered.push(question);
  if (unanswered.length === 1) openFirst();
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
  ask({ title, message, buttons: answers, onDismiss: cancelable ? gone : undefined });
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
    const buttons = rows.filter((_, index) => index !== cancelButtonIndex);
    // A press beside the dialog counts as the cancel row.
    ask({ title, buttons, onDismiss: rows[cancelButtonIndex]?.onPress });
  }).finally(gone);
}
