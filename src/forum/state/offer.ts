import { getTheme } from '@/core/Theme';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheetBuilder } from '@/ui/dialogs/ActionSheetBuilder';

export interface Choice {
  text: string;
  act: () => void;
  /** Turns against somebody, or can't be taken back. */
  isGrave?: boolean;
  /** The name under which a press is reported. */
  buttonName?: string;
}

/** Offers what can be done with a post or a comment. */
export const offer = (choices: readonly Choice[], navigator: Navigator) =>
  new ActionSheetBuilder(navigator)
    .setCancelable(true)
    .setHeaderVisable(false)
    .addOptions(
      choices.map(({ text, isGrave, buttonName }) => ({
        text,
        buttonName,
        ...(isGrave && { optionStyle: { color: getTheme().text.danger } }),
      })),
    )
    .setSelectCallback((index) => choices[index]?.act())
    .show();
