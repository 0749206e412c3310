import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { isRefusal } from '@/api/ServerError';
import { hasCans } from '@/core/hasCans';
import { payOnce } from '@/core/payOnce';
import { RemoteConfigManager } from '@/core/RemoteConfigManager';
import { isUnanswered } from '@/core/sendOnce';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { PurchaseIntroBtn, PurchaseIntroFeature } from '@/core/tracking/ButtonNames';
import { EventTracker } from '@/core/tracking/EventTracker';
import { VozoDuriDialog } from '@/core/tracking/TrackingEvents';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import { checkMatchPremiumAvailable } from '@/purchase/products';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import type { PlaceInLine } from './createLine';
import { isSeeking } from './line';

const PATIENCE_SECONDS = 3;

const ask = (title: string, message: string, text: string, onPress: () => void) =>
  alert(title, message, [
    { text: Strings.cancel, style: 'cancel' },
    { text, onPress },
  ]);

async function offerPlan(navigator: Navigator): Promise<void> {
  if (!RemoteConfigManager.sharedInstance().isBoostWithoutDialogEnable()) {
    EventTracker.trackEvent(VozoDuriDialog.Show);
    (await catalog()).buyMatchTrialPremium(navigator);
    return;
  }
  const introBtnEvent = {
    btnName: PurchaseIntroBtn.MatchBoostBuy,
    btnFeature: PurchaseIntroFeature.Boost,
  };
  void new PurchaseController(navigator).showIntro('premium', { introBtnEvent });
}

/** The boost in the line: for a ticket, or with the match plan. Where the plan is not sold, for cans. */
export function createFastPass({ happen, get }: Pick<PlaceInLine, 'happen' | 'get'>) {
  /** Unknown before the service's answer. */
  let freePasses: number | undefined;
  /** A ticket was redeemed, and a partner came before the boost began: the next one is paid for. */
  let isPaid = false;
  let isBusy = false;
  forgetAtLogout(() => {
    freePasses = undefined;
    isPaid = false;
  });
  const fastLineup = () => happen('hurry');
  const redemption = () => ApiClient.sharedInstance().redeemMateSpeedBoostTicket;

  function boost(): void {
    isPaid = !isSeeking(get());
    if (!isPaid) fastLineup();
  }
  function take({ count }: { count?: number }): void {
    freePasses = count;
    boost();
  }

  /** The free boosts are counted before anything is sold, unless that takes too long. */
  const countFree = async () =>
    freePasses ??
    rejectAfter(PATIENCE_SECONDS, ApiClient.sharedInstance().fetchMateSpeedBoostTicket()).then(
      ({ count = 0 }) => count,
      () => 0,
    );

  /** A refused ticket stays, and the member may press again. */
  async function redeem(): Promise<void> {
    try {
      take(await payOnce(redemption(), [], { arrive: take }));
    } catch (error) {
      // Another phone may have used it.
      if (isRefusal(error)) freePasses = undefined;
      Alerts.failure(error);
    }
  }

  async function press(navigator: Navigator): Promise<void> {
    if (isPaid) return boost();
    const hasFree = isUnanswered(redemption()) || (await countFree()) > 0;
    // A partner may have come meanwhile.
    if (!isSeeking(get())) return;
    if (hasFree) return redeem();

    const { iapPurchases, membership } = session.user ?? {};
    const price = iapPurchases?.fast_lineup ?? 0;
    if (membership?.is_match_premium) fastLineup();
    else if (await checkMatchPremiumAvailable().catch(() => false)) await offerPlan(navigator);
    else if (await hasCans(price)) {
      const offer = Strings.formatString(Strings.fastLineupIntro, price);
      ask(Strings.fastMatch, offer, Strings.fastMatch, fastLineup);
    } else {
      ask(Strings.cansInsufficient, Strings.pleaseCharge, Strings.buyCans, () =>
        new PurchaseController(navigator).showCoin(),
      );
    }
  }

  return {
    /** Requests the boost without a question. */
    fastLineup,
    setupMateSpeedBoostTicket(count: number) {
      freePasses = count;
    },
    /** Ignores further presses while the first one still waits for the store. */
    async pressFastLineup(navigator: Navigator): Promise<void> {
      if (isBusy) return;
      isBusy = true;
      await press(navigator).finally(() => {
        isBusy = false;
      });
    },
  };
}
