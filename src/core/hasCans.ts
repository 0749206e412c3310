import { refreshUserCoin } from './refreshUserCoin';
import { renewUser } from './renewUser';
import { session } from './session/state';

type Balance = 'coin' | 'pearl';

const isKnownToSuffice = (balance: Balance, price: number) =>
  (session.user?.[balance] ?? 0) >= price;

async function stillSuffices(balance: Balance, price: number, renew: () => Promise<void>) {
  try {
    await renew();
  } catch {
    return true;
  }
  return isKnownToSuffice(balance, price);
}

/**
 * The same, always with a request: for a payment that was refused, since the cans may have been spent on another
 * phone.
 */
export const stillHasCans = (price: number): Promise<boolean> =>
  stillSuffices('coin', price, refreshUserCoin);

/**
 * Whether the member can pay this price. If the known balance is too low, the newest is fetched first: cans may have
 * been bought on another phone. Without a connection the answer is yes, and the payment itself then tells of the
 * failure.
 */
export const hasCans = async (price: number): Promise<boolean> =>
  isKnownToSuffice('coin', price) || stillHasCans(price);

/**
 * Whether the member has so many pearls. If not, the newest balance is fetched first: pearls are also won on pages of
 * the service.
 */
export const hasPearls = async (price: number): Promise<boolean> =>
  isKnownToSuffice('pearl', price) || stillSuffices('pearl', price, renewUser);
