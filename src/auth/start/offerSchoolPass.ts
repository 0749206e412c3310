import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { showModalDetect } from '@/core/navigation';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { session } from '@/core/session/state';

const CALM_MS = 1_000;

/** While the campaign runs, newcomers who may be students are offered free calls. */
export function offerSchoolPass(screen: MainScreen): void {
  const isRunning = RemoteConfigManager.sharedInstance().isBackToSchoolCampaignEnable();
  if (!isRunning || !session.user?.registerFlowAddSchoolVerification) return;
  screen.after(CALM_MS, () => {
    if (session.callState !== session.CallState.None) return;
    showModalDetect(screen.navigator, {
      screen: 'views.SchoolVerifyView',
      navigatorStyle: { navBarHidden: true },
    });
  });
}
