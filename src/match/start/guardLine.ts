import { InterstitialAds } from '@/core/ads/InterstitialAds';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { isSeeking, leaveLine } from '@/core/session/callState';
import { onBackKey } from '@/platform/backKey';
import { getLayers } from '@/platform/navigator/navigator';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Whether the main screen, the lowest of all, is uncovered. */
function isInView() {
  const { stacks, lightBox } = getLayers();
  return stacks.length === 1 && stacks[0]?.entries.length === 1 && !lightBox;
}

/** Asks before the back key leaves the app, which would end the search. */
export function guardLine(screen: MainScreen): void {
  const leave = () => {
    leaveLine();
    InterstitialAds.sharedInstance().show('WaitingEnd');
  };
  screen.keep(
    onBackKey(() => {
      if (!isSeeking() || !isInView()) return false;
      void catalog().then((dialogs) => dialogs.leaveSeekingAndroid(leave, screen.navigator));
      return true;
    }),
  );
}
