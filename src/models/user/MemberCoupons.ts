/*
 * Keeps the coupons of the last reply and decides from them whether a call can be offered for one.
 * `setAngelFreeCoupons` has to run first: until then the count is undefined and no coupon passes
 * as usable. Offers, hints and the coupon id share one filter, while the check for a host already
 * used searches the whole list, spent and expired coupons included.
 */
import { EventBus } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { MINUTE } from '@/core/time/units';
import { runningTime } from '@/platform/runningTime';
import type { MemberRecord } from './MemberRecord';
import { MemberRules } from './MemberRules';

/** Pays for one call to a paid host. */
export interface CallCoupon {
  id: Id;
  minutes?: number;
  expires_at: string;
  redeemed_at?: string | null;
  /** The host it was used with. */
  redeemed_at_user_id?: Id | null;
}

const HINT_PAUSE = 5 * MINUTE;

/**
 * An expiry date that cannot be parsed gives NaN, which is greater than nothing, so such a coupon
 * is not usable.
 */
const isUsable = (coupon: CallCoupon) =>
  !coupon.redeemed_at &&
  !coupon.redeemed_at_user_id &&
  Date.parse(coupon.expires_at) > serviceNow();

/** The signed-in member's coupons for calls to paid hosts. */
export class MemberCoupons extends MemberRules {
  angelCallCouponCount?: number;
  private angelCallCoupons?: CallCoupon[];
  private couponHintShownAt?: number;

  setAngelFreeCoupons(reply: { meta?: { valid_count?: number }; data?: CallCoupon[] }): void {
    this.angelCallCouponCount = reply.meta?.valid_count ?? 0;
    this.angelCallCoupons = reply.data ?? [];
    EventBus.emit('AppCenterUserChanged', ['angelCallCouponCount']);
  }

  /** Also corrects the count, since coupons expire while the app runs. */
  isAngelCallCouponAvailable(angel: MemberRecord): boolean {
    if (this.isAngelAlreadyRedeemed(angel)) return false;
    // Once this becomes 0, `usableCoupons` returns an empty list without filtering, until the next
    // reply sets the count anew.
    this.angelCallCouponCount = this.usableCoupons().length;
    return this.angelCallCouponCount > 0;
  }

  /** A host takes one coupon from each member, or none at all. */
  isAngelAlreadyRedeemed(angel: MemberRecord): boolean {
    return Boolean(
      angel.disallowAngelCoupon ||
        this.angelCallCoupons?.some((coupon) => sameId(coupon.redeemed_at_user_id, angel.id)),
    );
  }

  getLatestCallCouponID(): Id | null {
    return this.usableCoupons()[0]?.id ?? null;
  }

  shouldShowFreeAngel(isFree: boolean | undefined, angel: MemberRecord): boolean {
    return Boolean(
      !isFree && this.hasCouponsToOffer() && angel.isAngel && !this.isAngelAlreadyRedeemed(angel),
    );
  }

  shouldShowAngelCouponHint(): boolean {
    // Before the first hint 0 stands for its time, so the running clock itself must have passed
    // the pause.
    return this.hasCouponsToOffer() && runningTime() - (this.couponHintShownAt ?? 0) > HINT_PAUSE;
  }

  setShowAngelCouponHintTimestamp(): void {
    this.couponHintShownAt = runningTime();
  }

  private hasCouponsToOffer(): boolean {
    return Boolean(this.premiumChatGridConfig?.enabled) && this.usableCoupons().length > 0;
  }

  private usableCoupons(): CallCoupon[] {
    return this.angelCallCouponCount ? (this.angelCallCoupons ?? []).filter(isUsable) : [];
  }
}
