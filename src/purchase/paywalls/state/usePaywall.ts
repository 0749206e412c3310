import { useEffect, useEffectEvent } from 'react';
import { setIAPHighlight } from '@/core/session/marks';
import { settings } from '@/core/settings';
import { useFreshUser } from '@/core/useFreshUser';
import { Strings } from '@/i18n/Strings';
import type { Navigator } from '@/platform/navigator/types';
import type { IAPProductItem } from '../../state/IAPProductItem';
import type { Purchase } from '../../state/kinds';
import { addPaywall, isBusy, useIsBusy } from '../../state/openPaywalls';

interface Options {
  navigator: Navigator;
  purchase: Purchase;
  /** Runs after a purchase; closes the screen by default. */
  leave?: () => void;
}

/** Shared by all paywalls: a purchase closes them all, and while it runs they ignore presses. */
export function usePaywall({ navigator, purchase, leave }: Options) {
  useFreshUser();
  const close = useEffectEvent(() => (leave ?? navigator.close)());
  useEffect(() => {
    const remove = addPaywall({ navigator, close: () => close() });
    return () => {
      remove();
      setIAPHighlight(false);
    };
  }, [navigator]);

  return {
    isBusy: useIsBusy(),
    buy(item: IAPProductItem | undefined, paymentButton?: string) {
      // A second press may come before the next render.
      if (isBusy() || !item) return;
      setIAPHighlight(true);
      void purchase(item, paymentButton);
    },
    openTerms: () =>
      navigator.push({
        screen: 'views.BrowserView',
        passProps: { url: settings.TERMS_URL, title: Strings.terms },
      }),
  };
}
