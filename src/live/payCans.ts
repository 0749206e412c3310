import { cansPaid, payOnce } from '@/core/payOnce';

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
  const findCans = cansPaid(price);
  return payOnce(what, pay, async () => {
    const coin = await findCans();
    return coin === undefined ? undefined : ({ success: true, coin } as T);
  });
}
