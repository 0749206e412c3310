import { refreshUserCoin } from './refreshUserCoin';
import { renewUser } from './renewUser';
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

/** The same for pearls, which are also won on pages of the service. */
export async function hasPearls(price: number): Promise<boolean> {
  const isEnough = () => (session.user?.pearl ?? 0) >= price;
  if (isEnough()) return true;
  try {
    await renewUser();
  } catch {
    return true;
  }
  return isEnough();
}
