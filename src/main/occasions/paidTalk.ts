import { ApiClient } from '@/api/ApiClient';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import { changeTab, selectedTab } from '@/core/mainScreen/mainTabs';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** How many calls the host was told of. */
let told = 0;
forgetAtLogout(() => {
  told = 0;
});

/** Tells a host how many calls they have missed, and again only when there are new ones. */
export const tellMissedCalls: Occasion = async ({ navigator }) => {
  if (!session.user?.isAngel || selectedTab() === 'message') return false;
  const client = ApiClient.sharedInstance();
  const { unanswer_pro_calls_count: count = 0 } = await client.fetchStarMissedCallCount();
  if (count === 0) told = 0;
  if (count === told) return false;
  const dialogs = await catalog();
  if (count === told || !isMemberFree()) return false;
  told = count;
  const look = () => {
    changeTab('message');
    told = 0;
    quietly(client.clearStarMissedCallCount);
  };
  dialogs.checkAngelMissedCallDialog(count, look, navigator);
  return true;
};

/** Tells the member of free calls to hosts. */
export const tellCoupons: Occasion = async ({ navigator }) => {
  const { user } = session;
  if (!user?.premiumChatConfig?.enabled || !user.shouldShowAngelCouponHint()) return false;
  (await catalog()).getAngelCoupon(navigator, () => {
    user.setShowAngelCouponHintTimestamp();
    // The hosts on that tab are women.
    if (user.gender) changeTab('angel');
  });
  return true;
};
