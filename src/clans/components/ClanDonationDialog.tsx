/*
 * Builds the donation dialog around `ClanDonationPicker` and keeps it in `openForms` under one
 * key. The picker gets two ways to close it: `answer` for what happens in the dialog itself, and
 * `arrive`, which finds the form by that key.
 */
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { openForms } from '@/ui/dialogs/openForms';
import type { Tell } from '@/ui/useTell';
import { ClanDonationPicker } from './ClanDonationPicker';

const PLACE = 'donation';

/** Lets the member give cans to their clan. The outcome shows on the screen below. */
export function showDonation(navigator: Navigator, tell: Tell): void {
  const form = new DialogBuilder(navigator)
    .setTitle(Strings.clanConation)
    .setMessageLayout(({ answer }) => (
      <ClanDonationPicker
        navigator={navigator}
        tell={tell}
        close={answer}
        arrive={() => openForms.close(PLACE)}
      />
    ))
    .setCancelable(false)
    .setCloseButton(true)
    .setNoButton(true)
    .show();
  // `show` returns the form, so it can be kept only now; `arrive` looks it up later, when it is
  // called.
  openForms.keep(PLACE, form);
}
