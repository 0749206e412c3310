/*
 * Shows the date lists in a dialog and resolves with their date when the confirm button, index 1,
 * was pressed, or with undefined for another index.
 */
import { showDialog } from '../alerts/dialog';
import { dateLists } from './dateLists';
import type { DateQuestion } from './types';

export function askForDate({ title, confirm, cancel, ...bounds }: DateQuestion) {
  const { content, chosen } = dateLists(bounds);
  const buttons = [{ text: cancel, style: 'cancel' as const }, { text: confirm }];
  return new Promise<Date | undefined>((resolve) =>
    showDialog({ title, content, buttons, cancelable: true }, (index) =>
      resolve(index === 1 ? chosen() : undefined),
    ),
  );
}
