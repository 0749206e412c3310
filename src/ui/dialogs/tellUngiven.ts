import { TooFewCans } from '@/core/payOnce';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from './Alerts';
import { catalog } from './catalog/catalog';

/** Explains why a gift was not sent, and offers cans if there are too few. */
export async function tellUngiven(error: unknown, navigator: Navigator): Promise<void> {
  if (error instanceof TooFewCans) (await catalog()).sendGiftNoCansDialog(error.price, navigator);
  else Alerts.failure(error);
}
