import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import type { Navigator } from '@/platform/navigator/types';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** Cans are offered every few days, after these places always. */
async function isTimeForCans(place: string): Promise<boolean> {
  const isOften = /Purchase|Marquee/.test(place);
  const isDue = isOften || (await session.user?.shouldShowCansRewardHint());
  // The member may have called somebody meanwhile.
  return Boolean(isDue) && session.callState === session.CallState.None;
}

/** Offers a partner's free cans to a member who has just looked at buying some. */
export async function offerCansReward(place: string, navigator: Navigator): Promise<void> {
  if (!session.user?.premiumChatConfig?.enabled) return;
  const { lineGetCoinRewardDialog } = await catalog();
  if (!(await isTimeForCans(place))) return;
  const report = () => new EventTracker().buttonOnClick(`LineCansReward_${place}`);
  lineGetCoinRewardDialog(report, navigator);
}
