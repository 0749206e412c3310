import { refreshUserCoin } from './refreshUserCoin';
import { session } from './session/state';

const isKnownToSuffice = (price: number) => (session.user?.coin ?? 0) >= price;

/**
 * The same, always with a request: for a payment that was refused, since the cans may have been spent on another
 * phone.
 */
export async function stillHasCans(price: number): Promise<boolean> {
  try {
    await refreshUserCoin();
  } catch {
    return true;
  }
  return isKnownToSuffice(price);
}

/**
 * Whether the member can pay this price. If the known balance is too low, the newest is fetched first: cans may have
 * been bought on another phone. Without a connection the answer is yes, and the payment itself then tells of the
 * failure.
 */
export const hasCans = async (price: number): Promise<boolean> =>
  isKnownToSuffice(price) || stillHasCans(price);
