import { reloadAngelCallCoupon } from '@/core/reloadAngelCallCoupon';
import { setIAPHighlight } from '@/core/session/marks';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import type { Navigator } from '@/platform/navigator/types';
import { StoreFailure } from '@/platform/store/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { catalog } from '@/ui/dialogs/catalog/catalog';
import { DialogBuilder } from '@/ui/dialogs/DialogBuilder';
import { PurchaseUnderWay, RefusedPurchase } from './delivery';
import { closePaywalls, openFeedback } from './openPaywalls';
import type { Taken } from './takeReceipt';

/** What was told last of a purchase that is not at its end. */
let news: DialogBuilder | undefined;

/** The next news about purchases takes its place. */
export function endNews(): void {
  news?.dismiss();
  news = undefined;
}

/**
 * Tells what the next news replaces, for which the system's alerts would have to be answered one by one. It waits until
 * the member has done with a dialog that is open, such as a form.
 */
export function tellNews(navigator: Navigator, title: string, message?: string): void {
  setIAPHighlight(false);
  endNews();
  news = new DialogBuilder(navigator, { title, message })
    .addSingleAction({ text: Strings.ok, onPress: closePaywalls })
    .showNext();
}

/** The member was charged, and the service refuses to deliver. */
export function tellFailure(navigator: Navigator): void {
  endNews();
  alert(Strings.purchase_errorTitle, Strings.purchase_errorDesc, [
    { text: Strings.ok, style: 'cancel' },
    { text: Strings.feedback, onPress: () => openFeedback(navigator) },
  ]);
}

/** Says nothing about cancelled payments, nor about refused ones, which the store explains itself. */
export function tellWhy(navigator: Navigator, error: unknown) {
  if (error instanceof RefusedPurchase) return tellFailure(navigator);
  if (error instanceof PurchaseUnderWay)
    return tellNews(navigator, Strings.purchase_underWayTitle, Strings.purchase_underWayDesc);
  if (!(error instanceof StoreFailure)) return Alerts.failure(error);
  if (error.reason === 'owned') tellFailure(navigator);
  if (error.reason === 'later') tellEnd(Strings.purchase_later);
  if (error.reason === 'pending')
    tellEnd(Strings.purchase_pendingTitle, Strings.purchase_pendingDesc);
}

/** Ends the purchase: a return to the app no longer triggers a restore. */
export function tellEnd(...words: Parameters<typeof alert>): void {
  setIAPHighlight(false);
  endNews();
  alert(...words);
}

/** Tells a success. Its button closes all paywalls. */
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

/** The purchase may include coupons for calls. */
const renewCoupons = () => void reloadAngelCallCoupon();

export const inviteToGroup = async (navigator: Navigator) =>
  (await catalog()).lineVIPDialog(renewCoupons, navigator);

/** Now and then shows members who may not buy plans in the app another way, after they have looked at some. */
export async function tellOtherWay(navigator: Navigator): Promise<void> {
  const { user, callState, CallState } = session;
  const isBuyer = user?.membership && !user.membership.is_premium;
  if (callState !== CallState.None || !isBuyer) return;
  if (user.shouldShowLineVipSubcriptionDialog())
    (await catalog()).lineVIPSubscriptionDialog(navigator);
}

const GONE_MS = 500;

/** Tells the extras of a new plan, after its paywalls have closed. */
export function thankLater(navigator: Navigator, { cans, isInvited }: Taken) {
  setTimeout(async () => {
    if (!session.user) return;
    const invite = () => isInvited && inviteToGroup(navigator);
    if (cans > 0) (await catalog()).coinRewardDialog(cans, invite, navigator);
    else if (isInvited) await invite();
    else renewCoupons();
  }, GONE_MS);
}
