import { getTheme } from '@/core/Theme';
import type { Navigator } from '@/platform/navigator/types';
import { ActionSheetBuilder } from '@/ui/dialogs/ActionSheetBuilder';

export interface Choice {
  text: string;
  act: () => void;
  /** Marks choices that harm somebody or can't be undone. */
  isGrave?: boolean;
  /** The button's name in tracking. */
  buttonName?: string;
}

/** Opens the menu of a post or a comment. */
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
