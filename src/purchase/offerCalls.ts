import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { PurchaseController } from './PurchaseController';
import { buyPlan } from './state/buyPlan';
import { whileBusy } from './state/openPaywalls';
import { isStoreReady, leadsElsewhere, openPaywall } from './state/showPaywall';
import { freeDaysIn, monthOf } from './store/state/plans';

type Plan = 'star_premium' | 'premium';

/**
 * Offers the membership for calls. Android's payment window explains a plan: there the free days begin at once, and the
 * store with all that it has is beside them.
 */
export async function offerCalls(navigator: Navigator): Promise<void> {
  const controller = new PurchaseController(navigator);
  const { user } = session;
  const { is_star_premium, is_match_premium } = user?.membership ?? {};
  // Some members are offered one thing only, and some no free days.
  const isApart = user?.enableLitePremium || user?.enablePlusPremium || user?.shouldHideFreeTrial();
  if (is_star_premium || isApart) return controller.showIntro();
  if (leadsElsewhere(navigator) || !(await isStoreReady())) return;

  const buy = async (plan: Plan, item = monthOf(plan)) => {
    if (item) await whileBusy(() => buyPlan(navigator, plan, item));
  };
  const item = monthOf('star_premium');
  const isFree = freeDaysIn('star_premium', item) > 0;
  if (isIOS || !isFree) {
    // One membership for calls and matches costs less than two.
    if (!isFree || is_match_premium || !item)
      return controller.showDetail(is_match_premium ? 'premium' : 'star_premium');
    const type = 'star_premium' as const;
    const passProps = { type, item, purchase: () => buy(type, item) };
    return openPaywall(navigator, { screen: 'views.PurchaseIntroView', passProps });
  }

  const openStore = () =>
    navigator.push({ screen: 'views.PurchaseView', navigatorStyle: { navBarHidden: true } });
  const ask = (title: string, message: string, text: string, onPress: () => void) =>
    alert(
      title,
      message,
      [
        { text: Strings.learnMore, onPress: openStore },
        { text, onPress },
      ],
      {
        cancelable: true,
      },
    );
  const { starPremiumTitle, starPremiumDescAlert, freeTrialNow } = Strings;
  ask(starPremiumTitle, starPremiumDescAlert, freeTrialNow, () => {
    const { upgradeHintTitle, upgradeHint, upgrade } = Strings;
    if (is_match_premium) ask(upgradeHintTitle, upgradeHint, upgrade, () => void buy('premium'));
    else void buy('star_premium');
  });
}
