/*
 * Opens the web page about a compensation, whose bottom button claims the cans. A press runs
 * `claim`, which pays through `payOnce` and gives the answer to `take`; that puts the new balance
 * into the session and switches the compensation off. The dialog comes last, and its callback
 * closes the page.
 */
import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Campus } from '@/core/tracking/TrackingEvents';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/**
 * Shared by all pages of this kind: while one claim is under way, further presses are dropped
 * silently.
 */
let isClaiming = false;

function take({ coin }: { coin?: number }): void {
  const { androidCompensation } = session.user ?? {};
  // An answer without `coin` leaves the balance alone, as spreading false adds nothing; a balance
  // of 0 is taken over.
  changeUser({
    ...(coin !== undefined && { coin }),
    androidCompensation: { ...androidCompensation, enabled: false },
  });
}

/** The button stays until the cans have come. The dialog after that closes this page, wherever the member is by then. */
async function claim(page: Navigator): Promise<void> {
  if (isClaiming) return;
  isClaiming = true;
  try {
    const { redeemAndroidCompensation } = ApiClient.sharedInstance();
    const answer = await payOnce(redeemAndroidCompensation, [], {
      // An answer that arrives this way brings no dialog that could close the page, so it is
      // closed here.
      arrive(late) {
        take(late);
        page.close();
      },
    });
    take(answer);
    const { message } = answer;
    (await catalog()).redeemAndroidCompensationDialog(page, { message, callback: page.close });
  } catch (error) {
    Alerts.failure(error);
  } finally {
    // Reset after a failure too, or the button, which is still there, would do nothing at the next
    // press.
    isClaiming = false;
  }
}

/** The page that tells what the member is owed, and why. */
export function openCompensation(url: string, navigator: Navigator): void {
  EventTracker.trackEvent(Campus.Click);
  navigator.push({
    screen: 'views.BrowserView',
    title: Strings.partyView_googlePlayReimburseNavTitle,
    passProps: {
      url,
      bottomButton: {
        show: true,
        text: Strings.partyView_googlePlayReimburseButton,
        dismissAfterPress: false,
        onPress: (page) => void claim(page),
      },
    },
  });
}
