import type { Id } from '@/core/session/state';
import { deviceFlags } from './user/deviceFlags';
import { MemberCoupons } from './user/MemberCoupons';
import { priceConfirmations } from './user/priceConfirmations';
import { takeChanges } from './user/takeChanges';

// The methods of the two tables are put on the prototype at the end of this file.
const Member = MemberCoupons as {
  new (): MemberCoupons & typeof deviceFlags & typeof priceConfirmations;
  readonly mapping: typeof MemberCoupons.mapping;
};

/**
 * A member: the signed-in one and every other that is shown. Each class below this one adds the operations of one
 * subject: fields, display, plans, rules, coupons. They read the session (country, language), which holds a `User`
 * itself.
 */
export class User extends Member {
  private blockedBy?: Id[];
  private notificationsSetting?: string;

  /** For the call engine, which wants plain entries. */
  webrtcServersJSON() {
    return (this.webrtcServers ?? []).map((server) => server.toJSON());
  }

  uploadMatchTicket(count: number): number {
    takeChanges<User>(this, { matchTicket: count });
    return count;
  }

  updateGenderTicket(count: number): void {
    takeChanges<User>(this, { genderTicket: count });
  }

  updateLikesCount(count = 0): number {
    takeChanges<User>(this, { likesCount: count });
    return count;
  }

  updateFirstTimeClickLike(mark: string | false): string | false {
    this.firstTimeClickLike = mark;
    return mark;
  }

  /** Remembers who blocked this member: they cannot be called. */
  setBlockedList(id: Id): void {
    this.blockedBy = [...(this.blockedBy ?? []), id];
  }

  getBlockedList(): Id[] | null {
    return this.blockedBy ?? null;
  }

  setTemporaryNotificationsSetting(value: string): void {
    this.notificationsSetting = value;
  }

  getTemporaryNotificationsSetting(): string | undefined {
    return this.notificationsSetting;
  }
}

Object.assign(User.prototype, deviceFlags, priceConfirmations);
