import { ApiClient } from '@/api/ApiClient';
import { refusalOf } from '@/api/refusalOf';
import { cansPaid, payOnce } from '@/core/payOnce';
import { updateCoinAndLikes } from '@/core/session/member';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import { tellSuccess } from './outcomes';

const client = () => ApiClient.sharedInstance();
type Exchanged = Awaited<ReturnType<ReturnType<typeof client>['exchangeLikes']>>;

const exchange = (cans: number): Promise<Exchanged> => {
  const findCans = cansPaid(cans);
  return payOnce(
    `waves for ${cans} cans`,
    () => client().exchangeLikes({ coin: cans }),
    async () => {
      const coin = await findCans();
      return coin === undefined ? undefined : { coin, ...(await client().reloadLikesCount()) };
    },
  );
};

/** Turns cans into waves. */
export async function buyHellos(cans: number): Promise<void> {
  try {
    const { coin, likes_count } = await exchange(cans);
    if (coin !== undefined) updateCoinAndLikes(coin, likes_count);
    const hellos = Strings.formatString(Strings.purchaseHelloSuccess_desc, likes_count ?? 0);
    tellSuccess(Strings.purchaseHelloSuccess_title, hellos);
  } catch (error) {
    alert(refusalOf(error));
  }
}
