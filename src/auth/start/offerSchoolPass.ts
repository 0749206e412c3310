import type { Occasion } from '@/core/mainScreen/Occasion';
import { showModalDetect } from '@/core/navigation';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { session } from '@/core/session/state';

/** While the campaign runs, newcomers who may be students are offered free calls. */
export const offerSchoolPass: Occasion = async ({ navigator }) => {
  const isRunning = RemoteConfigManager.sharedInstance().isBackToSchoolCampaignEnable();
  if (!isRunning || !session.user?.registerFlowAddSchoolVerification) return false;
  showModalDetect(navigator, {
    screen: 'views.SchoolVerifyView',
    navigatorStyle: { navBarHidden: true },
  });
  return true;
};
