import { Feature } from '@/core/tracking/ButtonNames';
import type { Navigator } from '@/platform/navigator/types';
import { PurchaseController } from '@/purchase/PurchaseController';
import type { findSpotlight } from '@/purchase/products';
import { beginSpotlight } from './spotlight';
import { stepIntoLight } from './spotlightPanel';

type Item = NonNullable<Awaited<ReturnType<typeof findSpotlight>>>;

/** The presses that led to it: the last one, and the button that had opened the panel. */
interface Presses {
  paymentButton: string;
  source: string;
}

/** A paid spotlight begins at once, wherever the member has gone meanwhile. */
export const buySpotlight = (
  item: Item,
  { paymentButton, source }: Presses,
  navigator: Navigator,
): Promise<void> =>
  new PurchaseController(navigator).showSpotlight(
    item,
    paymentButton,
    { btnName: source, btnFeature: Feature.Spotlight },
    () => {
      beginSpotlight();
      stepIntoLight();
    },
  );
