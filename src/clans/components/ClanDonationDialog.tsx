import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import type { Tell } from '@/ui/useTell';
import { ClanDonationPicker } from './ClanDonationPicker';

/** Lets the member give cans to their clan. The outcome shows on the screen below. */
export const showDonation = (navigator: Navigator, tell: Tell) =>
  new DialogBuilder(navigator)
    .setTitle(Strings.clanConation)
    .setMessageLayout(({ answer }) => (
      <ClanDonationPicker navigator={navigator} tell={tell} close={answer} />
    ))
    .setCancelable(false)
    .setCloseButton(true)
    .setNoButton(true)
    .show();
