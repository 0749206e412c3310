import { ApiClient } from '@/api/ApiClient';
import { refusalOf } from '@/api/refusalOf';
import { payOnce } from '@/core/payOnce';
import { updateCoinAndLikes } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import { tellSuccess } from './outcomes';

const client = () => ApiClient.sharedInstance();
type Exchanged = Awaited<ReturnType<ReturnType<typeof client>['exchangeLikes']>>;

const exchange = (cans: number): Promise<Exchanged> => {
  const left = (session.user?.coin ?? 0) - cans;
  return payOnce(
    `waves for ${cans} cans`,
    () => client().exchangeLikes({ coin: cans }),
    async () => {
      const coin = await client().fetchCoin();
      return coin <= left ? { coin, ...(await client().reloadLikesCount()) } : undefined;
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
