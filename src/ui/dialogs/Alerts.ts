import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { TooFewCans } from '@/core/payOnce';
import { reasonOf } from '@/core/reasonOf';
import { reportFailure } from '@/core/tracking/reportFailure';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import { topNavigator } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import { SpokenError } from '@/platform/SpokenError';
import '../requests';
import { TextDialogBuilder } from './TextDialogBuilder';

/** The default length limit, enough for a name. */
const SHORT = 20;
/** The error for blocked accounts. */
const BARRED = 2004;

const buyCans = () => EventBus.emit('OpenCoinStore', { navigator: topNavigator() });

export const Alerts = {
  /** Shows the system's alert. With `button` it has a single button, which may run an action. */
  alert(title: string, message?: string, button?: string, onPress?: () => void): void {
    alert(title, message, button === undefined ? undefined : [{ text: button, onPress }]);
  },

  /** Tells the member that an action has failed, with the reason if it is meant for them. */
  failure(error: unknown, done?: () => void): void {
    const isBarred = error instanceof ServerError && error.code === BARRED;
    if (error instanceof TooFewCans)
      alert(error.message, Strings.pleaseCharge, [
        { text: Strings.later, onPress: done },
        { text: Strings.buyCans, onPress: buyCans },
      ]);
    else if (isBarred)
      Alerts.alert(Strings.accountBanned, Strings.accountBannedDesc, Strings.ok, done);
    else Alerts.alert(reasonOf(error), '', Strings.ok, done);
    if (!(error instanceof SpokenError)) reportFailure('Alerts', error);
  },

  /** Asks for a line of text. */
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
