import { randomInt } from 'node:crypto';
import { DAY } from '@/core/time/units';
import type { Clock } from './Clock';
import type { Member } from './Member';
import type { Product } from './products';
import { tooFewCans, unreadable } from './refusals';

/** A member's purchase in a store. */
interface Purchase {
  readonly member: Member;
  readonly product: Product;
  readonly at: number;
}

const days = { day: 1, week: 7, month: 30 };

/** Offers that were used up stay so when a plan ends. */
const usedUp = (membership: Member['membership']) =>
  Object.fromEntries(Object.entries(membership).filter(([key]) => key.endsWith('_redeemed')));

/** The members' cans and plans. No other place takes cans away; what they go to somebody for stands in the book. */
export class Wallet {
  /** By the store's order. */
  readonly purchases = new Map<string, Purchase>();
  /** The orders whose plans have ended. */
  private readonly over = new Set<string>();

  constructor(private readonly clock: Clock) {}

  /** Takes cans from a member and tells what is left. */
  pay(member: Member, cans: number): number {
    if (!Number.isInteger(cans) || cans < 0) throw unreadable();
    if (member.coin < cans) throw tooFewCans();
    member.coin -= cans;
    return member.coin;
  }

  /** Hands over what a store's order brings, once, and tells how many cans. */
  deliver(member: Member, product: Product, order: string): number {
    if (this.purchases.has(order)) return 0;
    const { type, cans = 0, gifts = {}, badges = [], membership } = product;
    this.purchases.set(order, { member, product, at: this.clock.now() });
    member.coin += cans;
    for (const [key, count] of Object.entries(gifts)) member[key as keyof typeof gifts] += count;
    const badge = badges[randomInt(Math.max(1, badges.length))];
    if (badge) member.badges.push(badge);
    // The plan may have ended before its receipt came.
    if (this.runs(order)) member.membership = { ...member.membership, ...membershipBy(product) };
    if (type === 'consumable' && membership) {
      this.clock.after(membership.amount * days[membership.unit] * DAY, () => this.end(order));
    }
    return cans;
  }

  /** Whether the order has brought a plan, and it has not ended. */
  runs = (order: string): boolean =>
    Boolean(this.purchases.get(order)?.product.grants) && !this.over.has(order);

  /** A plan ends, and the member keeps what others grant. */
  end(order: string): void {
    this.over.add(order);
    const { member } = this.purchases.get(order) ?? {};
    if (!member) return;
    const running = [...this.purchases].filter(
      ([id, one]) => one.member === member && this.runs(id),
    );
    member.membership = Object.assign(
      usedUp(member.membership),
      ...running.map(([, { product }]) => membershipBy(product)),
    );
  }
}

const membershipBy = ({ id, grants, membership }: Product) => ({
  ...grants,
  ...membership,
  product_id: id,
});
