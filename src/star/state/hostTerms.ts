/*
 * Asks a host for the terms in a light box, then sends them and copies the accepted values into
 * the session's user.
 */
import { ApiClient } from '@/api/ApiClient';
import { changeUser } from '@/core/session/member';
import { getTheme } from '@/core/Theme';
import type { HostTerms } from '@/earnings/screens';
import type { Navigator } from '@/platform/navigator/types';

/** Resolves with undefined when the host cancels. */
export const askHostTerms = (navigator: Navigator) =>
  new Promise<HostTerms | undefined>((resolve) => {
    // Only the first call of resolve counts, so closing the box after setAngel doesn't discard the
    // terms.
    const dismiss = navigator.showLightBox({
      screen: 'views.OLStartAngelDialog',
      passProps: {
        setAngel: resolve,
        // Wrapped in a function, because dismiss has no value until showLightBox has returned.
        dismiss: () => dismiss(),
      },
      style: { backgroundColor: getTheme().surface.veil, tapBackgroundToDismiss: false },
      onClosed: () => resolve(undefined),
    });
  });

/**
 * A failed category or price request rejects and so stops the caller; a price that the service
 * leaves out is taken from the terms.
 */
export async function takeHostTerms({ category, price, videoPrice }: HostTerms): Promise<void> {
  const client = ApiClient.sharedInstance();
  await client.setStreamOrAngelCategory({ category, is_angel: true });
  const prices = await client.changeAngelPrice({ price, video_price: videoPrice });
  changeUser({
    angelCategory: category,
    angelPricePerMin: prices.angel_price_per_min ?? price,
    angelVideoPricePerMin: prices.angel_video_price_per_min ?? videoPrice,
  });
  // Paid hosts can't have free listeners.
  const peep = await client.toggleAngelPeepMode(false).catch(() => undefined);
  // Without a successful reply the former value stays.
  if (peep?.success) changeUser({ isPeepFreeCall: peep.peep_mode });
}
