import { Strings } from '@/i18n/Strings';
import { choose } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { ActionSheetBuilder } from './ActionSheetBuilder';

interface Choice {
  title?: string;
  items: readonly string[];
  destructiveButtonIndex?: number;
}

export const ActionSheet = {
  /**
   * Shows a list, and reports the index of the chosen row. An iPhone's own sheet also reports the cancel row, as the
   * index after the last one; Android reports nothing when it is cancelled.
   */
  show(
    { title, items, destructiveButtonIndex }: Choice,
    onSelect: (index: number) => void,
    navigator: Navigator,
  ): void {
    if (isIOS) {
      const options = [...items, Strings.cancel];
      choose({ title, options, cancelButtonIndex: items.length, destructiveButtonIndex }).then(
        onSelect,
      );
      return;
    }
    new ActionSheetBuilder(navigator)
      .setCancelable(true)
      .setHeaderVisable(Boolean(title))
      .setTitle(title)
      .addOptions(items.map((text) => ({ text })))
      .setSelectCallback(onSelect)
      .show();
  },
};
