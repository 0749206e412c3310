import { callPrice } from '@/models/callPrice';
import { isOnVideo, type RoomCall } from '@/models/RoomCall';

/** The costs or earnings of a paid call so far. */
export interface Bill {
  /** The member once had cans for more than the last minutes, so a warning is news. */
  readonly mayWarn?: boolean;
  readonly charge?: Charge;
  /** The host's earnings, and the caller's remaining cans. */
  readonly earning?: number;
  readonly otherCoin?: number;
  /** The highest earning, and the talk second in which it was reached. */
  readonly peak?: { earning: number; second: number };
  /** A coupon pays for the first minutes. */
  readonly isCouponCall?: boolean;
  /** The caller's cans, as the service has told them, and whether the call has taken some. */
  readonly coin?: number;
  readonly hasCost?: boolean;
}

/** Whether the coupon pays for the minute that goes on. */
export const couponPays = ({ isCouponCall, hasCost, earning }: Bill): boolean =>
  Boolean(isCouponCall && !hasCost && !earning);

/** The caller's cans suffice, last only for the last minutes, or are used up. */
type Charge = 'fine' | 'low' | 'stop';

export const WARNING_MINUTES = 3;
const EVERY_SECONDS = 5;
/** Hosts see the first earnings every second. */
const FIRST_SECONDS = 10;
/** A call without earnings for so long is not paid. */
const UNPAID_SECONDS = 15;
const COUPON_SECONDS = 120;
const STANDSTILL_SECONDS = 75;

/** The caller's price, in cans a minute. */
export const minutePrice = (roomCall?: RoomCall): number =>
  callPrice(roomCall?.other, isOnVideo(roomCall));

export const openBill = (roomCall: RoomCall, coin = 0): Bill => ({
  mayWarn: coin > WARNING_MINUTES * minutePrice(roomCall),
  isCouponCall: roomCall.validCallCoupon,
});

/** Whether a regular check falls between two talk seconds. A late tick may skip some. */
export const isDue = (before: number, now: number, isHost: boolean): boolean =>
  (isHost && now < FIRST_SECONDS) ||
  Math.floor(now / EVERY_SECONDS) > Math.floor(before / EVERY_SECONDS);

/** Updates the caller's balance. After buying cans the warning can come again. */
export function takeCharge(
  bill: Bill,
  price: number,
  { coin: left, stop }: { coin?: number; stop?: boolean },
): Bill {
  const { coin: before = 0 } = bill;
  const coin = left ?? 0;
  const hasCost = bill.hasCost || (left ?? before) < before;
  const needed = WARNING_MINUTES * price;
  const mayWarn = bill.mayWarn || coin > needed;
  return {
    ...bill,
    mayWarn,
    coin,
    hasCost,
    charge: stop ? 'stop' : mayWarn && coin < needed ? 'low' : 'fine',
  };
}

/** Updates the host's earnings. Answers whether the call must end because nobody pays. */
export function takeEarning(
  bill: Bill,
  second: number,
  { earning = 0, other_coin: otherCoin }: { earning?: number; other_coin?: number },
): [Bill, mustEnd: boolean] {
  const { peak, isCouponCall } = bill;
  const next = { ...bill, earning, otherCoin };
  if (earning === 0) return [next, second > (isCouponCall ? COUPON_SECONDS : UNPAID_SECONDS)];
  if (!peak || earning > peak.earning) return [{ ...next, peak: { earning, second } }, false];
  return [next, earning === peak.earning && second - peak.second >= STANDSTILL_SECONDS];
}
