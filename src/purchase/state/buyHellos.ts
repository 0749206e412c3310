import { ApiClient } from '@/api/ApiClient';
import { refusalOf } from '@/api/refusalOf';
import { isRefusal } from '@/api/ServerError';
import { forgetAtLogout } from '@/core/session/forget';
import { updateCoinAndLikes } from '@/core/session/member';
import { session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';
import { tellSuccess } from './outcomes';

const client = () => ApiClient.sharedInstance();
type Exchanged = Awaited<ReturnType<ReturnType<typeof client>['exchangeLikes']>>;

/** What is left of the cans if the service has taken those whose answer was lost. */
let leftIfTaken: number | undefined;
forgetAtLogout(() => {
  leftIfTaken = undefined;
});

/** The exchange whose answer was lost, if it was made. */
async function findLost(): Promise<Exchanged | undefined> {
  if (leftIfTaken === undefined) return undefined;
  const coin = await client().fetchCoin();
  const made = coin <= leftIfTaken ? { coin, ...(await client().reloadLikesCount()) } : undefined;
  leftIfTaken = undefined;
  return made;
}

/** Nobody pays a second time because the first answer did not come. */
async function exchange(cans: number): Promise<Exchanged> {
  const lost = await findLost();
  if (lost) return lost;
  try {
    return await client().exchangeLikes({ coin: cans });
  } catch (error) {
    if (isRefusal(error)) throw error;
    leftIfTaken = (session.user?.coin ?? 0) - cans;
    const made = await findLost().catch(() => undefined);
    if (made) return made;
    throw error;
  }
}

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
