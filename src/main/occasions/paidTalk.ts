import { ApiClient } from '@/api/ApiClient';
import { isMemberFree } from '@/core/mainScreen/isMemberFree';
import { changeTab, selectedTab } from '@/core/mainScreen/mainTabs';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { quietly } from '@/core/quietly';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { catalog } from '@/ui/dialogs/catalog/catalog';

/** How many the host has heard of. */
let told = 0;
forgetAtLogout(() => {
  told = 0;
});

/** A host hears how many wanted to talk and found nobody, and again only when there are others. */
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

/** Calls to hosts that are paid for already. */
export const tellCoupons: Occasion = async ({ navigator }) => {
  const { user } = session;
  if (!user?.premiumChatConfig?.enabled || !user.shouldShowAngelCouponHint()) return false;
  (await catalog()).getAngelCoupon(navigator, () => {
    user.setShowAngelCouponHintTimestamp();
    // The lists of the others are women's.
    if (user.gender) changeTab('angel');
  });
  return true;
};
