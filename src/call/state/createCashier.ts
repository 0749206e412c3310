import { ApiClient } from '@/api/ApiClient';
import { quietly } from '@/core/quietly';
import { refreshUserCoin } from '@/core/refreshUserCoin';
import { updateUserCoin } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { isOnVideo, type RoomCall } from '@/models/RoomCall';
import { idOf, routesOf } from './callRoutes';
import type { Happenings } from './step';

type Money = 'couponTold' | 'charged' | 'earned';

/** The costs or earnings of a call, as the service counts them. */
export function createCashier(
  happen: <H extends Money>(happening: H, ...payload: Happenings[H]) => void,
) {
  const client = ApiClient.sharedInstance();
  let spentCans = 0;

  return {
    /** The coupon that the member has for this call. Coupons pay for both answered and placed calls to a host. */
    couponFor({ mode, other }: Pick<RoomCall, 'mode' | 'other'>): Id | undefined {
      const { user } = session;
      if (mode !== 'professional' || !other?.isAngel || !user?.isAngelCallCouponAvailable(other))
        return undefined;
      return user.getLatestCallCouponID() ?? undefined;
    },
    /** Whether a coupon pays for this call is the service's word. */
    async findCoupon(roomCall: RoomCall): Promise<void> {
      const newest = await routesOf(roomCall).show(idOf(roomCall));
      if (newest) happen('couponTold', Boolean(newest.validCallCoupon));
    },

    async charge(roomCall: RoomCall): Promise<void> {
      const before = session.user?.coin ?? 0;
      const is_video_call = isOnVideo(roomCall);
      const reply = await client.roomHistoriesRecordAngel(idOf(roomCall), { is_video_call });
      if (reply.coin !== undefined) {
        spentCans += Math.max(0, before - reply.coin);
        updateUserCoin(reply.coin);
      }
      happen('charged', reply);
    },
    /** The service tells no earnings while one of the two is away: the call does not end for want of them. */
    async askEarning(roomCall: RoomCall, second: number): Promise<void> {
      const reply = await client.roomHistoriesAngelEarning(idOf(roomCall));
      if (reply.earning !== undefined) happen('earned', second, reply);
    },

    /** Calls between friends are free. */
    refreshCans({ mode }: Pick<RoomCall, 'mode'>): void {
      if (mode !== 'normal') quietly(refreshUserCoin);
    },
    report(): void {
      if (spentCans > 0) EventTracker.trackSpentCredit(spentCans);
    },
  };
}
