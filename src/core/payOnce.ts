import { ApiClient } from '@/api/ApiClient';
import { isRefusal } from '@/api/ServerError';
import { forgetAtLogout } from './session/forget';
import { session } from './session/state';

/** How to find out about payments whose answer was lost, by what was to be paid for. */
const lost = new Map<string, () => Promise<unknown>>();
forgetAtLogout(() => lost.clear());

/**
 * Nobody pays a second time because the first answer did not come: then `find` asks the service for what was paid for. It
 * answers nothing when that was not done, and fails when it can't be known; then it is asked again before the next try.
 */
export async function payOnce<T>(
  what: string,
  pay: () => Promise<T>,
  find: () => Promise<T | undefined>,
): Promise<T> {
  const findLost = async () => {
    const found = await lost.get(what)?.();
    lost.delete(what);
    return found as T | undefined;
  };
  const earlier = await findLost();
  if (earlier !== undefined) return earlier;
  try {
    return await pay();
  } catch (error) {
    if (isRefusal(error)) throw error;
    lost.set(what, find);
    const found = await findLost().catch(() => undefined);
    if (found === undefined) throw error;
    return found;
  }
}

/** For what leaves no other trace: asks how many cans are left, and answers them when the price has been paid. */
export function cansPaid(price: number): () => Promise<number | undefined> {
  const left = (session.user?.coin ?? 0) - price;
  return async () => {
    const coin = await ApiClient.sharedInstance().fetchCoin();
    return coin <= left ? coin : undefined;
  };
}
