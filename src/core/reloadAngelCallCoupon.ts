import { ApiClient } from '@/api/ApiClient';
import { session } from './session/state';

/** Loads the member's coupons for calls to hosts anew, and tells how many there are. */
export async function reloadAngelCallCoupon(done: (count?: number) => void = () => {}) {
  const { user } = session;
  if (!user?.premiumChatConfig?.enabled) return;
  try {
    user.setAngelFreeCoupons(await ApiClient.sharedInstance().fetchCallCoupons());
    done(user.angelCallCouponCount);
  } catch {
    // The coupons that are known stay, and the next call loads them again.
  }
}
