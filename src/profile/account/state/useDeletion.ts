/*
 * Guards the deletion of an account with a final question and tells the page when it is under way.
 * Calling ask opens the dialog, waits for the answer and, on a yes, raises isDeleting and calls
 * the given function.
 */
import { useState } from 'react';
import type { DeletionReason } from '@/auth/AuthHelper';
import { useOneAtATime } from '@/core/useOneAtATime';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';

/** Resolves when the service has answered, and a deleted account is signed out. */
export type DeleteAccount = (reason: DeletionReason) => Promise<unknown>;

/** The final question. */
export interface LastWarning {
  title: string;
  message: string;
}

/**
 * Turns the dialog into a promise. Cancelling and being replaced both answer false, so ask does
 * not wait forever on a dialog that has gone.
 */
const isSure = ({ title, message }: LastWarning, navigator: Navigator) =>
  new Promise<boolean>((answer) => {
    new DialogBuilder(navigator)
      .setTitle(title)
      .setMessage(message)
      .addActions([
        { text: Strings.cancel, onPress: () => answer(false) },
        { text: Strings.deleteAccount, tone: 'danger', onPress: () => answer(true) },
      ])
      .setReplacedCallback(() => answer(false))
      .show();
  });

/** Deletes the account after the final question. Ignores repeated presses. */
export function useDeletion(
  deleteAccount: DeleteAccount,
  warning: LastWarning,
  navigator: Navigator,
) {
  const { once } = useOneAtATime();
  const [isDeleting, setDeleting] = useState(false);
  // The question is inside once too, so a second press cannot open a second dialog.
  const ask = (reason: DeletionReason) =>
    once(async () => {
      if (!(await isSure(warning, navigator))) return;
      setDeleting(true);
      await deleteAccount(reason);
      setDeleting(false);
    });
  return { isDeleting, ask };
}
