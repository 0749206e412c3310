/*
 * Shows a form for a code, sends what was typed and reports the outcome in a dialog. The flow can
 * loop: unless the error says that the code is useless, the failure dialog has a button that calls
 * askForCode again with the code filled in. The form and the failure dialog are both kept in
 * openForms under one place, which redeem closes through the callback it gives to redeemCode.
 */
import { ServerError } from '@/api/ServerError';
import { reasonOf } from '@/core/reasonOf';
import { getTheme } from '@/core/Theme';
import { Strings } from '@/i18n/Strings';
import { redeemCode } from '@/purchase/redeemCode';
import { Alerts } from '@/ui/dialogs/Alerts';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { openForms } from '@/ui/dialogs/openForms';
import { TextDialogBuilder } from '@/ui/dialogs/TextDialogBuilder';
import type { OwnPage } from './OwnPage';

/** The error for codes with which another try is useless. */
const USELESS = 2009;

const PLACE = 'coupon';

/** Asks for a coupon code, redeems it and shows the result. */
export function askForCode(page: Pick<OwnPage, 'navigator' | 'whileBusy'>, typed = ''): void {
  const { navigator, whileBusy } = page;

  async function redeem(text: string) {
    // Automatic capitals are a matter of the keyboard, so the text is converted here too: 'orlem'
    // is sent as 'ORLEM'.
    const code = text.toUpperCase();
    try {
      const message = await redeemCode(code, () => openForms.close(PLACE));
      new DialogBuilder(navigator)
        .setTitle(Strings.starPersonalView_redeemedSuccess)
        .setMessage(message)
        .addSingleAction({ text: Strings.confirm })
        .show();
    } catch (error) {
      // The class is tested before the code, so errors of other kinds, such as a broken
      // connection, lead to another try.
      const isUseless = error instanceof ServerError && error.code === USELESS;
      const again = {
        text: Strings.starPersonalView_retry,
        style: { color: getTheme().olBlue },
        onPress: () => askForCode(page, code),
      };
      const failure = new DialogBuilder(navigator)
        .setTitle(Strings.starPersonalView_redeemedFail)
        .setMessage(reasonOf(error))
        .addSingleAction(isUseless ? { text: Strings.confirm } : again)
        .show();
      openForms.keep(PLACE, failure);
    }
  }

  const form = new TextDialogBuilder(navigator)
    .setHeader(Strings.starPersonalView_redeemedCodeInput)
    .setTextInputDefaultValue(typed)
    .setAutoCapitalize('characters')
    .setMultiline(false)
    .setKeyboardFocus(true)
    .setCancelable(true)
    .addActions([
      { text: Strings.dismiss },
      {
        text: Strings.starPersonalView_redeemed,
        // Any white space, as in 'OR LEM', ends in an alert before whileBusy and the request are
        // reached.
        onPress: (text) =>
          /\s/.test(text) ? Alerts.alert(Strings.redeemedCodeBlank) : whileBusy(() => redeem(text)),
      },
    ])
    .show();
  openForms.keep(PLACE, form);
}
