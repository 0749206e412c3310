import { ApiClient } from '@/api/ApiClient';
import { payOnce } from '@/core/payOnce';
import { session } from '@/core/session/state';

/** Whatever else the answer tells may be missing. */
interface Paid {
  success?: boolean;
  coin?: number;
}

/**
 * Pays for what the room hears of from the member's own app. When the answer is lost, the cans tell whether it was paid:
 * then it is shown, and nobody pays a second time.
 */
export async function payCans<T extends Paid>(
  what: string,
  price: number,
  pay: () => Promise<T | undefined>,
): Promise<T | undefined> {
  if (price <= 0) return pay();
  const left = (session.user?.coin ?? 0) - price;
  return payOnce(what, pay, async () => {
    const coin = await ApiClient.sharedInstance().fetchCoin();
    return coin === left ? ({ success: true, coin } as T) : undefined;
  });
}
