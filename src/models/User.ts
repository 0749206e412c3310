import type { Id } from '@/core/session/state';
import { MemberSwitches } from './user/MemberSwitches';
import { takeChanges } from './user/takeChanges';

/**
 * A member: the signed-in one and every other that is shown. The class is written in files by subject, each of which
 * adds its methods to the one before:
 *
 * - `MemberRecord`: the fields, from the tables beside it
 * - `MemberDisplay`: how a member is shown in words
 * - `MemberPlans`: what plans and sales mean for what is offered
 * - `MemberRules`: which features the member has, and which checks stand before them
 * - `MemberCoupons`: coupons for calls to paid hosts
 * - `MemberPrices`: the prices that the member has agreed to
 * - `MemberSurveys`, `MemberHints`: what comes up once, or until it was shown
 * - `MemberSwitches`: what the member has switched on or unlocked on this device
 *
 * They read the session (country, language), which holds a `User` itself.
 */
export class User extends MemberSwitches {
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
