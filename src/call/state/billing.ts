import { callPrice } from '@/models/callPrice';
import { isOnVideo, type RoomCall } from '@/models/RoomCall';

/** What a paid call has cost or earned so far. */
export interface Bill {
  /** The member had enough for more than the last minutes, so that a warning tells something new. */
  readonly mayWarn?: boolean;
  readonly charge?: Charge;
  /** What the host has earned, and the caller has left. */
  readonly earning?: number;
  readonly otherCoin?: number;
  /** The highest earning, and the talk second in which it was reached. */
  readonly peak?: { earning: number; second: number };
  /** A coupon pays for the first minutes. */
  readonly isCouponCall?: boolean;
}

/** The caller's cans suffice, last for the last minutes only, or are used up. */
type Charge = 'fine' | 'low' | 'stop';

export const WARNING_MINUTES = 3;
const EVERY_SECONDS = 5;
/** A host sees at once that the earning begins. */
const FIRST_SECONDS = 10;
/** A call that earns nothing for so long is not paid. */
const UNPAID_SECONDS = 15;
const COUPON_SECONDS = 120;
const STANDSTILL_SECONDS = 75;

/** What the caller pays, in cans a minute. */
export const minutePrice = (roomCall?: RoomCall): number =>
  callPrice(roomCall?.other, isOnVideo(roomCall));

export const openBill = (roomCall: RoomCall, coin = 0): Bill => ({
  mayWarn: coin > WARNING_MINUTES * minutePrice(roomCall),
});

/** Whether something is due between two talk seconds. A late look may have skipped some. */
export const isDue = (before: number, now: number, isHost: boolean): boolean =>
  (isHost && now < FIRST_SECONDS) ||
  Math.floor(now / EVERY_SECONDS) > Math.floor(before / EVERY_SECONDS);

/** Takes over what the caller has left. Whoever has bought cans during the call is warned again. */
export function takeCharge(
  bill: Bill,
  price: number,
  { coin = 0, stop }: { coin?: number; stop?: boolean },
): Bill {
  const needed = WARNING_MINUTES * price;
  const mayWarn = bill.mayWarn || coin > needed;
  return { ...bill, mayWarn, charge: stop ? 'stop' : mayWarn && coin < needed ? 'low' : 'fine' };
}

/** Takes over what the host has earned by now. Answers whether the call has to end, since nobody pays for it. */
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
