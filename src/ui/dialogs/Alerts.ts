import { refusalOf } from '@/api/refusalOf';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { TextDialogBuilder } from './TextDialogBuilder';

/** Room for a name; whoever asks for something longer says how long. */
const SHORT = 20;

export const Alerts = {
  /** The system's alert. With a label it has one button, which runs the action, if any, and closes it. */
  alert(title: string, message?: string, button?: string, onPress?: () => void): void {
    alert(title, message, button === undefined ? undefined : [{ text: button, onPress }]);
  },

  /** Something that the member asked for has failed; the error says why. */
  failure(error: unknown): void {
    alert(Strings.somethingWrong, error instanceof Error ? error.message : undefined);
  },

  /** The service, or the way to it, has refused something: why, and nothing else. */
  refusal: (error: unknown): void => Alerts.alert(refusalOf(error), '', Strings.ok),

  /** Asks for one line of text. */
  prompt(
    header: string,
    description: string,
    confirmText: string,
    confirm: (text: string) => void,
    navigator: Navigator,
    maxLength = SHORT,
  ): void {
    new TextDialogBuilder(navigator)
      .setHeader(header)
      .setHeaderDesc(description)
      .setMultiline(false)
      .setMaxTextLength(maxLength)
      .setCancelable(false)
      .setKeyboardFocus(true)
      .addActions([{ text: Strings.cancel }, { text: confirmText, onPress: confirm }])
      .show();
  },
};
