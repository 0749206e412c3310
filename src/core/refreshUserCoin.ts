import { ApiClient } from '@/api/ApiClient';
import { tellSurely } from '@/api/tellSurely';
import { updateUserCoin } from './session/member';
import { session } from './session/state';

async function ask(): Promise<void> {
  const before = session.user?.coin;
  const coin = await ApiClient.sharedInstance().fetchCoin();
  // What has changed it meanwhile may be newer than this answer.
  if (session.user?.coin === before) updateUserCoin(coin);
  else await ask();
}

/**
 * The balance may have been spent or filled elsewhere. Rejects when the server does not tell, and asks again as soon as
 * there is a connection.
 */
export const refreshUserCoin = () => tellSurely(ask);
