/*
 * Buys one membership from the store screen and reports the result to tracking. While the purchase
 * runs, the store is registered with `addPaywall`, whose `close` ends the registration, closes the
 * screen and may add a hint about the old plan.
 */
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { isIOS } from '@/platform/os';
import { phoneStore } from '@/platform/store';
import { buyPlan } from '../../state/buyPlan';
import type { IAPProductItem } from '../../state/IAPProductItem';
import { addPaywall } from '../../state/openPaywalls';
import type { StorePlan } from './plans';

const sayInStore = () => alert('', Strings.buyStarPremiumFailed, [{ text: Strings.ok }]);

/**
 * Reads the membership after the purchase. The flags are independent, so a member with several
 * gets one report for each.
 */
function reportBought() {
  const { is_premium, is_star_premium, is_match_premium } = session.user?.membership ?? {};
  const report = (what: string) => EventTracker.trackEvent(`purchase_store_success:${what}`);
  if (is_premium) {
    EventTracker.trackEvent('upgrade_premium_success');
    report('premium');
  }
  if (is_star_premium) report('star_premium');
  if (is_match_premium) report('match_premium');
}

/** The iPhone store keeps charging for the old plan, which the new one includes. */
const tellOfOldPlan = () =>
  alert(Strings.v3PremiumAlertTitle, Strings.v3PremiumAlertDesc, [
    { text: Strings.cancel, style: 'cancel' },
    { text: Strings.manageSubscription, onPress: phoneStore.manageSubscriptions },
  ]);

/** Buys a membership in the store, and closes the store afterwards. */
export async function buyStorePlan(
  navigator: Navigator,
  kind: StorePlan,
  item: IAPProductItem,
): Promise<void> {
  // Read before the purchase, because the session's member changes with it. With a match plan
  // before and premium after, `close` still knows of the half that goes on being charged.
  const { is_star_premium, is_match_premium } = session.user?.membership ?? {};
  const stay = addPaywall({
    navigator,
    close() {
      stay();
      navigator.close();
      const hadHalf = is_star_premium || is_match_premium;
      if (isIOS && hadHalf && session.user?.membership?.is_premium) tellOfOldPlan();
    },
  });
  // After a failed purchase the registration ends and the store stays open.
  if (await buyPlan(navigator, kind, item, { tellFailure: sayInStore })) reportBought();
  else stay();
}
