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

/** How long a pass runs. It is a plan that is used up. */
const lengthOf = ({ membership: { amount, unit } = { amount: 0, unit: 'day' } }: Product): number =>
  amount * days[unit] * DAY;

/** Offers that were used up stay so when a plan ends. */
const usedUp = (membership: Member['membership']) =>
  Object.fromEntries(Object.entries(membership).filter(([key]) => key.endsWith('_redeemed')));

/** The members' cans and plans. No other place takes cans away; what they go to somebody for stands in the book. */
export class Wallet {
  /** By the store's order. */
  readonly purchases = new Map<string, Purchase>();
  /** The orders whose plans have ended. */
  private readonly over = new Set<string>();
  /** Those of passes that have not begun, since the member has all that they bring. */
  private readonly waiting = new Set<string>();
  /** The plans of members that no store has sold. */
  private readonly own = new WeakMap<Member, Member['membership']>();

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
    const { type, cans = 0, gifts = {}, badges = [], grants } = product;
    if (this.runningOf(member).length === 0) this.own.set(member, member.membership);
    this.purchases.set(order, { member, product, at: this.clock.now() });
    member.coin += cans;
    for (const [key, count] of Object.entries(gifts)) member[key as keyof typeof gifts] += count;
    const badge = badges[randomInt(Math.max(1, badges.length))];
    if (badge) member.badges.push(badge);
    if (type === 'consumable' && grants) this.waiting.add(order);
    // The plan may have ended before its receipt came.
    else if (this.runs(order))
      member.membership = { ...member.membership, ...membershipBy(product) };
    this.beginPasses(member, this.clock.now());
    return cans;
  }

  /** One after the other, each when nothing else brings the same. */
  private beginPasses(member: Member, at: number): void {
    for (const order of this.waiting) {
      const pass = this.purchases.get(order);
      if (pass?.member !== member || hasAll(member, pass.product)) continue;
      this.waiting.delete(order);
      member.membership = { ...member.membership, ...membershipBy(pass.product) };
      const until = at + lengthOf(pass.product);
      const remaining = until - this.clock.now();
      if (remaining > 0) this.clock.after(remaining, () => this.end(order, until));
      else this.end(order, until);
    }
  }

  private runningOf = (member: Member): Product[] =>
    [...this.purchases].flatMap(([order, one]) =>
      one.member === member && this.runs(order) && !this.waiting.has(order) ? [one.product] : [],
    );

  /** Whether the order has brought a plan, and it has not ended. */
  runs = (order: string): boolean =>
    Boolean(this.purchases.get(order)?.product.grants) && !this.over.has(order);

  /** A plan ends, and a pass that has waited for it begins. */
  end(order: string, at = this.clock.now()): void {
    const member = this.close(order);
    if (member) this.beginPasses(member, at);
  }

  /**
   * The member keeps what others grant. Where another plan takes the place of this one, its receipt is on the way: passes
   * wait on.
   */
  close(order: string): Member | undefined {
    this.over.add(order);
    const { member } = this.purchases.get(order) ?? {};
    if (!member) return undefined;
    member.membership = Object.assign(
      { ...this.own.get(member), ...usedUp(member.membership) },
      ...this.runningOf(member).map(membershipBy),
    );
    return member;
  }
}

/** Whether the member has everything that the plan would bring. */
const hasAll = ({ membership }: Member, { grants = {} }: Product): boolean =>
  Object.entries(grants).every(([key, value]) => value !== true || Object(membership)[key]);

const membershipBy = ({ id, grants, membership }: Product) => ({
  ...grants,
  ...membership,
  product_id: id,
});
