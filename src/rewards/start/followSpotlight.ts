import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { getIsSpotlightActive, isSpotlightEnable } from '@/core/session/spotlight';
import { session } from '@/core/session/state';
import { MINUTE } from '@/core/time/units';
import { SpotlightBtn } from '@/core/tracking/ButtonNames';
import { storage } from '@/platform/storage';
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
  function tellEnd() {
    if (!isSpotlightEnable()) return;
    // The next start doesn't tell it again, though the service has a report until it is read.
    const { end_at = '' } = session.user?.spotlightConfigInfo ?? {};
    setAsyncStorageItem(Constants.SPOTLIGHT_END_TOLD, end_at);
    new InAppNotice(navigator).setDuration(NOTICE_SECONDS).show({
      screen: 'views.SpotlightTopSnackBar',
      dismiss() {
        openTab('star', navigator);
        openSpotlightPanel(SpotlightBtn.ReportBuy);
      },
    });
  }
  /** Tells of an end while the app was away. */
  async function tellMissedEnd() {
    const told = await storage.get(Constants.SPOTLIGHT_END_TOLD).catch(() => null);
    const end = session.user?.spotlightConfigInfo?.end_at;
    // The phone may have known the end less exactly when it told of it.
    const isTold = Math.abs(Date.parse(told ?? '') - Date.parse(end ?? '')) < MINUTE;
    if (screen.isOpen && getCurrentStatus() === 'Completed' && !isTold) tellEnd();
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
  screen.after(SETTLE_MS, () => void tellMissedEnd());
  screen.listen('NewsMissed', async () => {
    if (!session.user?.spotlightConfigInfo?.end_at) return;
    await renewSpotlight();
    await tellMissedEnd();
  });
}
