/*
 * Answers each 'redEnvelopeReturned' event with a refresh of the member's coins and a short
 * notice.
 */
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { InAppNotice } from '@/ui/dialogs/InAppNotice';

const NOTICE_SECONDS = 6;

/** Tells the giver of a red envelope how many cans came back. */
export function tellReturnedCans(screen: MainScreen): void {
  screen.listen('redEnvelopeReturned', ({ cans }) => {
    // The result is not waited for: the notice takes its number from the event, not from the
    // refreshed balance.
    quietly(refreshUserCoin);
    const message = Strings.formatString(
      Strings.angelRadioView_redEnvelopesReturned,
      commafy(cans),
    );
    new InAppNotice(screen.navigator)
      .setDuration(NOTICE_SECONDS)
      .show({ screen: 'views.InAppNotification', payload: { message } });
  });
}
