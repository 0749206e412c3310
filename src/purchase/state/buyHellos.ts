import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';
import { reasonOf } from '@/core/reasonOf';
import { isUnanswered } from '@/core/sendOnce';
import { updateCoinAndLikes } from '@/core/session/member';
import { Strings } from '@/i18n/Strings';
import { Alerts } from '@/ui/dialogs/Alerts';
import { closePaywalls } from './openPaywalls';
import { tellSuccess } from './outcomes';

const exchange = () => ApiClient.sharedInstance().exchangeLikes;

/** Whether nobody knows yet what has come of such an exchange: trying again costs nothing more if it is done. */
export const mayHaveBought = (cans: number) => isUnanswered(exchange(), [{ coin: cans }]);

function take({ coin, likes_count }: Awaited<ReturnType<ReturnType<typeof exchange>>>): void {
  if (coin !== undefined) updateCoinAndLikes(coin, likes_count);
}

/** Exchanges cans for waves. `bought` tells of the cans if they were bought for it, and the exchange fails. */
export async function buyHellos(cans: number, bought?: string): Promise<void> {
  try {
    const answer = await payOnce(exchange(), [{ coin: cans }], {
      cans,
      arrive(late) {
        take(late);
        closePaywalls();
      },
    });
    take(answer);
    const hellos = Strings.formatString(Strings.purchaseHelloSuccess_desc, answer.likes_count ?? 0);
    tellSuccess(Strings.purchaseHelloSuccess_title, hellos);
  } catch (error) {
    if (bought) tellSuccess(bought, reasonOf(error));
    else Alerts.failure(error);
  }
}
