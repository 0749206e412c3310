import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';
import { isUnanswered } from '@/core/sendOnce';
import { updateCoinAndLikes } from '@/core/session/member';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { tellSuccess } from './outcomes';

const exchange = () => ApiClient.sharedInstance().exchangeLikes;

/** Whether the answer to such an exchange was lost: it may be done, and trying again costs nothing more. */
export const mayHaveBought = (cans: number) => isUnanswered(exchange(), [{ coin: cans }]);

/** Exchanges cans for waves. */
export async function buyHellos(cans: number): Promise<void> {
  try {
    const { coin, likes_count } = await payOnce(exchange(), [{ coin: cans }], { cans });
    if (coin !== undefined) updateCoinAndLikes(coin, likes_count);
    const hellos = Strings.formatString(Strings.purchaseHelloSuccess_desc, likes_count ?? 0);
    tellSuccess(Strings.purchaseHelloSuccess_title, hellos);
  } catch (error) {
    Alerts.failure(error);
  }
}
