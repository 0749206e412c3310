import type { Line } from './Book';
import type { Clan } from './Clans';
import type { Member } from './Member';

/** What a part of the book says of somebody, in catnips where it names nothing else. */
interface Account {
  /** What others have given them, or paid for. */
  earned: number;
  /** What the service has added to it. */
  bonus: number;
  /** What they have given others, or paid for. */
  given: number;
  /** The gifts among both. */
  experience: number;
  /** What they have done for their clan by gifts and donations. */
  activity: number;
  /** The likes in their live rooms. */
  likes: number;
  /** The likes that they have given. */
  liked: number;
  /** What they have given in live rooms, by the pages of the gift panel. */
  readonly kinds: Record<string, number>;
}

const opened = (): Account => ({
  earned: 0,
  bonus: 0,
  given: 0,
  experience: 0,
  activity: 0,
  likes: 0,
  liked: 0,
  kinds: {},
});
const EMPTY: Readonly<Account> = opened();

const mostFirst = (amounts: Iterable<[Member, number]>): [Member, number][] =>
  [...amounts].filter(([, amount]) => amount > 0).sort(([, a], [, b]) => b - a);

/**
 * All sums of a part of the book, and those of each `Thing` alone. They grow with each line, so that nothing has to be
 * added up anew.
 */
export class Sums<Thing extends object = Clan> {
  private readonly accounts = new Map<Member, Account>();
  private readonly givers = new Map<Member, Map<Member, number>>();
  private parts?: WeakMap<object, Sums>;
  /** How many gifts there were. */
  gifts = 0;

  of = (member: Member): Readonly<Account> => this.accounts.get(member) ?? EMPTY;

  about(thing: Thing): Sums {
    this.parts ??= new WeakMap();
    const known = this.parts.get(thing);
    const part = known ?? new Sums();
    if (!known) this.parts.set(thing, part);
    return part;
  }

  /** Everybody who has earned or given something; those with most come first. */
  ranking = (side: 'earned' | 'given'): [Member, number][] =>
    mostFirst([...this.accounts].map(([member, account]) => [member, account[side]]));

  /** Who has given somebody how much, the most generous first. */
  supportersOf = (member: Member): [Member, number][] => mostFirst(this.givers.get(member) ?? []);

  add(line: Line, things: readonly (Thing | undefined)[]): void {
    this.count(line);
    for (const thing of things) if (thing) this.about(thing).count(line);
  }

  private count({ work, to, from, catnip, likes, present, stream }: Line): void {
    const isGift = present !== undefined || work === 'guard';
    if (isGift) this.gifts += 1;
    if (to) {
      const account = this.open(to);
      account[work === 'bonus' ? 'bonus' : 'earned'] += catnip;
      if (isGift) account.experience += catnip;
    }
    // Whoever is given something there, the room is its host's.
    const host = stream?.host ?? to;
    if (likes && host) this.open(host).likes += likes;
    if (!from) return;
    const account = this.open(from);
    account.liked += likes;
    if (isGift) account.experience += catnip;
    if (isGift || work === 'clan') account.activity += catnip;
    if (stream && present) {
      const { category } = present;
      account.kinds[category] = (account.kinds[category] ?? 0) + catnip;
    }
    if (!to) return;
    account.given += catnip;
    const givers = this.givers.get(to) ?? new Map<Member, number>();
    this.givers.set(to, givers.set(from, (givers.get(from) ?? 0) + catnip));
  }

  private open(member: Member): Account {
    const known = this.accounts.get(member);
    const account = known ?? opened();
    if (!known) this.accounts.set(member, account);
    return account;
  }
}
