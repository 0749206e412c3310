import { ApiClient } from '@/api/ApiClient';
import { retryUntilAnswered } from '@/api/retry';
import { updateUserCoin } from './session/member';
import { session } from './session/state';

async function ask(): Promise<void> {
  const before = session.user?.coin;
  const coin: unknown = await ApiClient.sharedInstance().fetchCoin();
  // An empty reply is no balance of zero, which would lead to the can store.
  if (typeof coin !== 'number') throw new Error('The reply names no balance');
  // The balance has changed during the request, so this reply may be stale.
  if (session.user?.coin === before) updateUserCoin(coin);
  else await ask();
}

/** Fetches the member's balance of cans. Rejects when the first try fails, and goes on retrying in the background. */
export const refreshUserCoin = () => retryUntilAnswered(ask);
