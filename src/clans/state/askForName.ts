import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { TextDialogBuilder } from '@/ui/dialogs/TextDialogBuilder';

interface NameQuestion {
  header: string;
  description: string;
  longest: number;
  /** The present name; without it the field begins empty, and a press beside the dialog closes it. */
  name?: string;
}

/** Asks for the name of a clan or of its badge. */
export const askForName = (
  navigator: Navigator,
  { header, description, longest, name }: NameQuestion,
  answer: (name: string) => void,
) =>
  new TextDialogBuilder(navigator)
    .setHeader(header)
    .setHeaderDesc(description)
    .setMultiline(false)
    .setMaxTextLength(longest)
    .setTextInputDefaultValue(name)
    .setCancelable(name === undefined)
    .setKeyboardFocus(true)
    .addActions([{ text: Strings.dismiss }, { text: Strings.clanViewUpdateName, onPress: answer }])
    .show();
