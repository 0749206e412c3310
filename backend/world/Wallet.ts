import type { Clock } from './Clock';
import type { Member } from './Member';
import type { Product } from './products';
import { Refusal } from './Refusal';

export type Work = 'stream' | 'call' | 'message' | 'post';

/** What a host earned, in catnips. */
export interface Earning {
  readonly member: Member;
  /** Who paid for it. */
  readonly from?: Member;
  readonly work: Work;
  readonly catnip: number;
  readonly at: number;
  readonly minutes: number;
}

/** The members' cans and the hosts' earnings. No other place takes cans away. */
export class Wallet {
  readonly earnings: Earning[] = [];
  readonly purchases: { member: Member; product: Product; at: number }[] = [];

  constructor(private readonly clock: Clock) {}

  /** Takes cans from a member and tells what is left. */
  pay(member: Member, cans: number): number {
    if (!Number.isInteger(cans) || cans < 0) throw new Refusal('This amount is not valid.');
    if (member.coin < cans) throw new Refusal('You have insufficient cans');
    member.coin -= cans;
    return member.coin;
  }

  earn(
    member: Member,
    work: Work,
    catnip: number,
    details: Partial<Pick<Earning, 'from' | 'at' | 'minutes'>> = {},
  ): void {
    member.catnip += catnip;
    this.earnings.push({ at: this.clock.now(), minutes: 0, ...details, member, work, catnip });
  }

  /** Hands over what a product of the store brings, and tells how many cans. */
  deliver(member: Member, product: Product): number {
    const { cans = 0, boost = 0, grants, membership } = product;
    member.coin += cans;
    member.boost_minutes += boost;
    if (grants) member.membership = { ...grants, product_id: product.id, ...membership };
    this.purchases.push({ member, product, at: this.clock.now() });
    return cans;
  }
}
