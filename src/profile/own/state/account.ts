/*
 * Handles two account matters for the member's own page: the questions before an account is
 * deleted, and the binding of a phone number. `askToDelete` only leads to the deletion screen and
 * gives it the function that deletes. `bindPhone` sends the token, updates the user in the session
 * and reports failures itself.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { AuthHelper, type DeletionReason } from '@/auth/AuthHelper';
import { sendOnce } from '@/core/sendOnce';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';

/** Members with a running plan must end it first; the others are told what they will lose. */
export function askToDelete(navigator: Navigator): void {
  const dialog = new DialogBuilder(navigator).setDialogName('DeleteAccount');
  if (session.user?.isAnyPremium()) {
    dialog
      .setTitle(Strings.deleteAttention1)
      .setMessage(Strings.deleteAccountMessage1)
      .addSingleAction({ text: Strings.confirm })
      .show();
    // Both cases fill the same builder, so without this return a second dialog would follow the
    // first.
    return;
  }
  // Runs only when the deletion screen calls it with a reason.
  const deleteAccount = (reason: DeletionReason) => new AuthHelper(navigator).deleteAccount(reason);
  const open = () =>
    navigator.push({
      screen: 'views.DeleteAccount',
      title: Strings.deleteAccount,
      passProps: { deleteAccount },
    });
  dialog
    .setTitle(Strings.starPersonalView_deleteFbAttention)
    .setMessage(Strings.starPersonalView_deleteAccountFbMessage)
    .addActions([
      { text: Strings.cancel },
      { text: Strings.deleteAccount, tone: 'danger', onPress: open },
    ])
    .show();
}

/** Binds the number that the service's page has verified. Returns whether it worked. */
export async function bindPhone(firebase_id_token: string): Promise<boolean> {
  const { phoneBinding } = ApiClient.sharedInstance();
  // Also given to `sendOnce`. Setting the flag to true a second time leaves the same state, so it
  // doesn't matter if both calls happen.
  const arrive = () => changeUser({ phoneBinding: true });
  try {
    const { success } = await sendOnce(phoneBinding, [{ firebase_id_token }], { arrive });
    // Thrown into the catch below, so a refusal by the server ends like a failed request: an
    // alert, and false for the caller. The user is left unchanged by this function on that path.
    if (!success) throw new ServerError({ message: Strings.tryAgainLater });
    arrive();
    return true;
  } catch (error) {
    Alerts.failure(error);
    return false;
  }
}
