import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { getIsSpotlightActive, isSpotlightEnable } from '@/core/session/spotlight';
import { session } from '@/core/session/state';
import { SpotlightBtn } from '@/core/tracking/ButtonNames';
import { InAppNotice } from '@/ui/dialogs/InAppNotice';
import { openTab } from '@/ui/opening';
import { openSpotlightPanel } from '../openSpotlightPanel';
import { endSpotlight, getCurrentStatus, renewSpotlight } from '../state/spotlight';
import { stepIntoLight } from '../state/spotlightPanel';

const SETTLE_MS = 3_000;
const NOTICE_SECONDS = 6;

/** Tells the member when their spotlight is over, and brings what they have paid for. */
export function followSpotlight(screen: MainScreen): void {
  const { navigator } = screen;
  /** The end that the member has heard of. */
  let told: string | undefined;

  function tellEnd() {
    if (!isSpotlightEnable()) return;
    told = session.user?.spotlightConfigInfo?.end_at;
    new InAppNotice(navigator).setDuration(NOTICE_SECONDS).show({
      screen: 'views.SpotlightTopSnackBar',
      dismiss() {
        openTab('star', navigator);
        openSpotlightPanel(SpotlightBtn.ReportBuy);
      },
    });
  }
  /** Tells of an end while the app was away. */
  function tellMissedEnd() {
    const end = session.user?.spotlightConfigInfo?.end_at;
    if (getCurrentStatus() === 'Completed' && told !== end) tellEnd();
  }

  screen.listen('PurchaseDelivered', async () => {
    const isNew = !getIsSpotlightActive();
    // A purchase in the panel shows the light itself. This is for purchases that are delivered late.
    if ((await renewSpotlight()) && isNew && getIsSpotlightActive()) stepIntoLight();
  });
  screen.listen('spotlight_report', () => {
    endSpotlight();
    tellEnd();
  });
  screen.after(SETTLE_MS, tellMissedEnd);
  screen.listen('NewsMissed', async () => {
    if (!session.user?.spotlightConfigInfo?.end_at) return;
    await renewSpotlight();
    if (screen.isOpen) tellMissedEnd();
  });
}
