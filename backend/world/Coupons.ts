import type { Clock } from './Clock';
import type { Member } from './Member';

/** Pays for the first minutes of a call to a host. */
export interface Coupon {
  readonly id: number;
  readonly member: Member;
  readonly minutes: number;
  readonly expiresAt: number;
  usedAt?: number;
  usedWith?: Member;
}

export class Coupons {
  readonly all: Coupon[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly nextId: () => number,
  ) {}

  give(member: Member, minutes: number, expiresAt: number): Coupon {
    const coupon = { id: this.nextId(), member, minutes, expiresAt };
    this.all.push(coupon);
    return coupon;
  }

  of = (member: Member): Coupon[] => this.all.filter((coupon) => coupon.member === member);

  /** The coupon, if it pays for a call to this host: each host takes one from every member. */
  valid(member: Member, id: unknown, host: Member): Coupon | undefined {
    const mine = this.of(member);
    const coupon = mine.find((one) => one.id === Number(id));
    if (!coupon || coupon.usedAt || coupon.expiresAt <= this.clock.now()) return undefined;
    return mine.some(({ usedWith }) => usedWith === host) ? undefined : coupon;
  }
}
