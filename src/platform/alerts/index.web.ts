/*
 * Maps alerts and choices onto the page's dialog and turns the index it reports into a button's
 * handler or a resolved row.
 */
import { words } from '../words';
import { showDialog } from './dialog';
import type { AlertButton, Choice } from './types';

export function alert(
  title: string,
  message?: string,
  buttons: readonly AlertButton[] = [{ text: words.ok }],
  { cancelable = false } = {},
): void {
  // A dismissal gives no index; -1 finds no button, so no handler runs.
  showDialog({ title, message, buttons, cancelable }, (index = -1) => buttons[index]?.onPress?.());
}

export const choose = ({
  title,
  options,
  cancelButtonIndex = -1,
  destructiveButtonIndex,
}: Choice): Promise<number> =>
  new Promise((resolve) => {
    const buttons = options.map((text, index): AlertButton => {
      // Checked first, so it wins if both indexes name the same row.
      if (index === destructiveButtonIndex) return { text, style: 'destructive' };
      return { text, style: index === cancelButtonIndex ? 'cancel' : 'default' };
    });
    // Without a cancel row only a press on a row closes the sheet, so -1 is never the answer.
    const cancelable = cancelButtonIndex >= 0;
    showDialog({ title, buttons, cancelable, sheet: true }, (index = cancelButtonIndex) =>
      resolve(index),
    );
  });
