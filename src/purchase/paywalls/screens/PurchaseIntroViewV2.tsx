/*
 * Holds the state of the offer sheet and hands the drawing to PaywallSheetBody. Rows are worked
 * out once, and the chosen one is kept as an index into them. Cards and the main button meet in
 * one purchase function, which either spends the member's cans or goes to the store through the
 * paywall hook. Closing by hand may bring up the reward dialog, while unmounting announces the
 * closed sheet however it came about.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { PurchaseIntroBtn, PurchasePaymentBtn } from '@/core/tracking/ButtonNames';
import { useScreenTracking } from '@/core/tracking/useScreenTracking';
import { useBackHandler } from '@/core/useBackHandler';
import type { ScreenProps } from '@/platform/navigator/types';
import { PurchaseController } from '../../PurchaseController';
import { isBusy } from '../../state/openPaywalls';
import { tellOtherWay } from '../../state/outcomes';
import { PaywallTracker } from '../../state/PaywallTracker';
import { isPaidWithCans } from '../components/offerWords';
import { PaywallSheetBody } from '../components/PaywallSheetBody';
import { sheetRows } from '../components/sheetRows';
import { usePaywall } from '../state/usePaywall';

/**
 * Merges one more event into the bus's typed list. It carries no data, so emit takes the name
 * alone.
 */
declare module '@/core/EventBus' {
  interface Events {
    /** A paywall sheet has closed: the open tab may offer something. */
    PaywallClosed: undefined;
  }
}

type Props = ScreenProps<'views.PurchaseIntroViewV2'>;

/** The sheet of most offers. A first press chooses an offer, a second one buys it. */
export default function PurchaseIntroViewV2(props: Props) {
  const { navigator, type, purchaseHello, introBtnEvent = {} } = props;
  const { buttonClickEvent, introPageEvent } = useScreenTracking('PurchaseIntroViewV2', { type });
  const paywall = usePaywall(props);
  // selectedIndex is a position in rows, so the rows must keep their order while the sheet is
  // open, even when the user is refreshed.
  const [{ rows, preselected }] = useState(() => sheetRows(props, session.user));
  const [selectedIndex, select] = useState(preselected);
  const hasTriedToBuy = useRef(false);

  const appeared = useEffectEvent(() => {
    if (type !== 'premium' && type !== 'premium_aurix') return;
    PaywallTracker.paywallViewed(type, introBtnEvent);
    const { btnName, btnFeature } = introBtnEvent;
    // The page event needs both names; the paywall view above is reported without them too.
    if (btnName && btnFeature) introPageEvent(btnName, btnFeature);
  });
  const closed = useEffectEvent(() => {
    // The premium sheet first starts telling of the other way to pay, and then the event goes out
    // without waiting for it.
    if (type === 'premium') void tellOtherWay(navigator);
    EventBus.emit('PaywallClosed');
  });
  useEffect(() => {
    appeared();
    return () => closed();
  }, []);

  // Runs for closing by hand. A purchase closes through the hook instead, so it neither tracks a
  // dismissal nor opens the dialog.
  function dismiss() {
    buttonClickEvent(PurchaseIntroBtn.Dimiss);
    if (hasTriedToBuy.current) props.showCansRewardDialog?.();
    navigator.close();
  }
  useBackHandler(() => {
    dismiss();
    return true;
  });

  // Asks the session at the time of the press, so a balance that changed since the sheet opened
  // counts. An index outside the rows is not payable.
  const isPayable = (index: number) => {
    const row = rows[index];
    return row !== undefined && isPaidWithCans(row, props, session.user);
  };
  function purchase(paymentButton: string) {
    const row = rows[selectedIndex];
    // isBusy() gives the current state, while paywall.isBusy is that of the last render. Checking
    // before the tracking call keeps ignored presses out of the statistics.
    if (!row || isBusy()) return;
    buttonClickEvent(PurchaseIntroBtn.Purchase);
    // For 10 waves at 100 cans this calls purchaseHello(100). It returns before the attempt is
    // noted, so paying with cans does not lead to the reward dialog on closing.
    if (purchaseHello && isPayable(selectedIndex)) return void purchaseHello(row.item.count);
    hasTriedToBuy.current = true;
    paywall.buy(row.item, paymentButton);
  }

  const controller = new PurchaseController(navigator);
  const { btnName, btnFeature } = introBtnEvent;
  return (
    <PaywallSheetBody
      {...props}
      rows={rows}
      selectedIndex={selectedIndex}
      indicatorVisible={paywall.isBusy}
      dismiss={dismiss}
      purchase={purchase}
      itemOnPress={(index) => {
        // With index 1 chosen, a press on 2 moves the choice and another on 2 buys. A row payable
        // with cans is just chosen again, so cans are spent by the main button alone.
        if (index !== selectedIndex || isPayable(index)) select(index);
        else purchase(PurchasePaymentBtn.PopularTierV1);
      }}
      goTerms={paywall.openTerms}
      showMoreProducts={() => {
        buttonClickEvent(PurchaseIntroBtn.More);
        void controller.showDetail('premium', { introBtnEvent });
      }}
      showPremiumProducts={() => {
        buttonClickEvent(PurchaseIntroBtn.Upgrade);
        void controller.showIntro('premium');
      }}
      showPremiumAurixProducts={() => {
        buttonClickEvent(PurchaseIntroBtn.UpgradePremiumAurix);
        // An opener named "x" becomes "premium_aurix_x". A missing or empty name gives a falsy
        // value, which the next line turns into undefined, so no half-filled opener is passed on.
        const opener = btnName && { btnName: `premium_aurix_${btnName}`, btnFeature };
        void controller.showIntro('premium_aurix', { introBtnEvent: opener || undefined });
      }}
    />
  );
}
