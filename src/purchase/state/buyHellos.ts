import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';
import { updateCoinAndLikes } from '@/core/session/member';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { tellSuccess } from './outcomes';

/** Turns cans into waves. */
export async function buyHellos(cans: number): Promise<void> {
  try {
    const { exchangeLikes } = ApiClient.sharedInstance();
    const { coin, likes_count } = await payOnce(exchangeLikes, [{ coin: cans }]);
    if (coin !== undefined) updateCoinAndLikes(coin, likes_count);
    const hellos = Strings.formatString(Strings.purchaseHelloSuccess_desc, likes_count ?? 0);
    tellSuccess(Strings.purchaseHelloSuccess_title, hellos);
  } catch (error) {
    Alerts.failure(error);
  }
}
