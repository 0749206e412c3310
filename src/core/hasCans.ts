import { refreshUserCoin } from './refreshUserCoin';
import { session } from './session/state';

const isKnownToSuffice = (price: number) => (session.user?.coin ?? 0) >= price;

/** The same for who was refused: cans that this phone knows of may have been spent on another one. */
export async function stillHasCans(price: number): Promise<boolean> {
  try {
    await refreshUserCoin();
  } catch {
    return true;
  }
  return isKnownToSuffice(price);
}

/**
 * Whether the member can pay so much. Cans may have been bought on another phone: before more are offered, the service is
 * asked. While it says nothing the answer is yes, and whatever is paid for then tells of the lost connection.
 */
export const hasCans = async (price: number): Promise<boolean> =>
  isKnownToSuffice(price) || stillHasCans(price);
