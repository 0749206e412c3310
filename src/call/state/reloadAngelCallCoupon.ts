import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';

declare module '@/core/EventBus' {
  interface Events {
    /** What the star list shows beside its members has changed. */
    StarListUIRefresh: undefined;
  }
}

/** Loads the member's coupons for calls to hosts anew, and tells how many there are. */
export async function reloadAngelCallCoupon(done: (count?: number) => void = () => {}) {
  const { user } = session;
  if (!user?.premiumChatConfig?.enabled) return;
  try {
    user.setAngelFreeCoupons(await ApiClient.sharedInstance().fetchCallCoupons());
    EventBus.emit('StarListUIRefresh');
    done(user.angelCallCouponCount);
  } catch {
    // The coupons that are known stay, and the next call loads them again.
  }
}
