import { cansPaid, payOnce } from '@/core/payOnce';

/** Whatever else the answer tells may be missing. */
interface Paid {
  success?: boolean;
  coin?: number;
}

/**
 * For everything that costs cans in a live room. When the answer is lost, the cans tell whether it was paid: then it is as
 * good as any other, and nobody pays a second time.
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
