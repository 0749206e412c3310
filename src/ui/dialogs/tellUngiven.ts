import { TooFewCans } from '@/core/payOnce';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from './Alerts';
import { catalog } from './catalog/catalog';

/** Tells why a gift was not taken. Who has too few cans for it is offered more. */
export async function tellUngiven(error: unknown, navigator: Navigator): Promise<void> {
  if (error instanceof TooFewCans) (await catalog()).sendGiftNoCansDialog(error.price, navigator);
  else Alerts.failure(error);
}
