import { InterstitialAds } from '@/core/ads/InterstitialAds';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { isSeeking, leaveLine } from '@/core/session/callState';
import { onBackKey } from '@/platform/backKey';
import { getLayers } from '@/platform/navigator/navigator';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Nothing lies above the main screen, which is the lowest of all. */
function isInView() {
  const { stacks, lightBox } = getLayers();
  return stacks.length === 1 && stacks[0]?.entries.length === 1 && !lightBox;
}

/** The back key would leave the app, and with it the line: the member is asked first. */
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
