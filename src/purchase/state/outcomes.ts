import type { ReceiptReply } from '@/api/routes/common';
import { reloadAngelCallCoupon } from '@/core/reloadAngelCallCoupon';
import { setIAPHighlight } from '@/core/session/marks';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { StoreFailure } from '@/platform/store/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { UnsettledPurchase } from './delivery';
import { closePaywalls, openFeedback } from './openPaywalls';

/** The store took money, and the member has nothing for it yet. */
export const tellFailure = (navigator: Navigator) =>
  alert(Strings.purchase_errorTitle, Strings.purchase_errorDesc, [
    { text: Strings.ok, style: 'cancel' },
    { text: Strings.feedback, onPress: () => openFeedback(navigator) },
  ]);

/** Of a cancelled payment nothing is said, and of a refused one the store has told the member itself. */
export function tellWhy(navigator: Navigator, error: unknown) {
  if (error instanceof UnsettledPurchase) return tellFailure(navigator);
  if (!(error instanceof StoreFailure)) return Alerts.failure(error);
  if (error.reason === 'owned') tellFailure(navigator);
  if (error.reason === 'later') tellEnd(Strings.purchase_later);
  if (error.reason === 'pending')
    tellEnd(Strings.purchase_pendingTitle, Strings.purchase_pendingDesc);
}

/** The purchase has come to an end: nobody looks for it any more when the member comes back from another app. */
function tellEnd(...words: Parameters<typeof alert>) {
  setIAPHighlight(false);
  alert(...words);
}

/** The answer leaves all paywalls. */
export const tellSuccess = (title: string, message = '', after?: () => void) =>
  tellEnd(title, message, [
    {
      text: Strings.ok,
      onPress() {
        closePaywalls();
        after?.();
      },
    },
  ]);

/** The coupons for calls may have become more. */
const renewCoupons = () => void reloadAngelCallCoupon();

export const inviteToGroup = async (navigator: Navigator) =>
  (await catalog()).lineVIPDialog(renewCoupons, navigator);

/** Whoever may not buy a plan in the app, and has just looked at some, hears now and then of the other way. */
export async function tellOtherWay(navigator: Navigator): Promise<void> {
  const { user, callState, CallState } = session;
  const isBuyer = user?.membership && !user.membership.is_premium;
  if (callState !== CallState.None || !isBuyer) return;
  if (user.shouldShowLineVipSubcriptionDialog())
    (await catalog()).lineVIPSubscriptionDialog(navigator);
}

const GONE_MS = 500;

/** What a new plan brings beside itself, told when its paywalls have gone. */
export function thankLater(navigator: Navigator, reply: ReceiptReply) {
  const { increasing_coin: cans = 0, display_popup } = reply;
  setTimeout(async () => {
    if (!session.user) return;
    const invite = () => display_popup && inviteToGroup(navigator);
    if (cans > 0) (await catalog()).coinRewardDialog(cans, invite, navigator);
    else if (display_popup) await invite();
    else renewCoupons();
  }, GONE_MS);
}
