/*
 * Chooses the upgrade to offer a member and opens the purchase screens for plans and waves.
 * nextPlan does no navigation, and its 'choice' has to be narrowed to one plan before openPlan,
 * which does not accept it. Both open functions create a controller for the call and then pick
 * between an introduction, which carries tracking names, and a more direct page.
 */
import { UserTabs } from '@/core/mainScreen/UserTabs';
import { session } from '@/core/session/state';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';

export type OfferedPlan = 'premium' | 'premium_aurix' | 'match_premium' | 'star_premium';

/** The upgrade for a member: a membership, a choice of three, or undefined when there is none above. */
export function nextPlan(user: User): OfferedPlan | 'choice' | undefined {
  const { membership } = user;
  // The highest membership is tested first, so a member who holds both flags is offered nothing
  // more.
  if (membership?.is_premium_aurix) return undefined;
  if (membership?.is_premium) return 'premium_aurix';
  // One of these is enough to rule out the choice of three.
  const hasOneWay =
    user.enableLitePremium ||
    user.enablePlusPremium ||
    user.hideFreeTrial ||
    !user.enableSpeedUp ||
    !UserTabs.isStarTabExist();
  // The two larger memberships have returned above, so isAnyPremium matters here for smaller ones:
  // is_match_premium gives 'premium'.
  return hasOneWay || user.isAnyPremium() ? 'premium' : 'choice';
}

/** Opens the introduction for members without a plan, otherwise the list of plans. */
export function openPlan(navigator: Navigator, plan: OfferedPlan): Promise<void> {
  const controller = new PurchaseController(navigator);
  // premium_aurix is introduced in any case, premium only while its setting is enabled.
  // match_premium and star_premium go straight to the details.
  const isIntroduced =
    plan === 'premium_aurix' || (plan === 'premium' && session.user?.vipIntroV2Config?.enabled);
  if (!isIntroduced) return controller.showDetail(plan);
  const btnName =
    plan === 'premium'
      ? PurchaseIntroBtn.SettingsUpgradeBuy
      : PurchaseIntroBtn.PremiumSettingsUpgradeBuy;
  return controller.showIntro(plan, {
    introBtnEvent: { btnName, btnFeature: PurchaseIntroFeature.GeneralUpgrade },
  });
}

/** Whether the member buys waves with cans; others get them with a membership. */
const buysWaves = ({ membership, helloIntroConfig }: User) =>
  Boolean(membership?.is_star_premium && helloIntroConfig?.enabled);

export const wavesAction = (user: User) =>
  buysWaves(user) && !user.currentVersionIsAwesome ? Strings.overviewBuy : Strings.learnMore;

/**
 * Shares its test with wavesAction: a member who buys waves gets the coin page, others the
 * introduction, opened at the waves.
 */
export function openWaves(navigator: Navigator, user: User): Promise<void> {
  const controller = new PurchaseController(navigator);
  if (buysWaves(user)) return controller.showCoin('hello');
  return controller.showIntro('premium', {
    introBtnEvent: {
      btnName: PurchaseIntroBtn.WinkSettingsBuy,
      btnFeature: PurchaseIntroFeature.Wink,
    },
    initIntroIndex: 'FreeWink',
  });
}
