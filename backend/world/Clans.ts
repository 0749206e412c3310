/*
 * Keeps the clans: who belongs to them, who leads them, their treasury, level and weekly badge.
 * The member list of a clan's room is the one record of membership; its order decides who succeeds
 * a president. A request goes from `apply` through `accept` to `join`, while `found` puts level
 * and price in front of `create`. Activity is not stored in a clan but summed from the book each
 * time, whereas cans move through the wallet. Changes of members and badges are announced as
 * `clan` events, and a task on the clock renews the badges each Monday.
 */
import type { Book } from './Book';
import type { Clock } from './Clock';
import {
  badgeFor,
  CLAN_MEMBERS,
  clanLevels,
  FOUNDING_CANS,
  FOUNDING_LEVEL,
  RENAMING_CANS,
} from './clanRules';
import type { Member, Picture } from './Member';
import { Refusal } from './Refusal';
import type { Room, Rooms } from './Rooms';
import {
  clanFull,
  inClan,
  namelessClan,
  noLongerOpen,
  notThere,
  tooFewCans,
  unreadable,
} from './refusals';
import type { Sums } from './Sums';
import { beginOf } from './spans';
import type { Wallet } from './Wallet';
import type { WorldEmitter } from './WorldEvents';

export interface Clan {
  readonly id: number;
  /** Its members are the clan's, in the order in which they came. */
  readonly room: Room;
  readonly createdAt: number;
  /**
   * Joining or creating a clan removes a member from this set in all clans.
   */
  readonly applicants: Set<Member>;
  president: Member;
  name: string;
  description: string;
  /**
   * The first four characters of the founding name, as 'Nigh' for 'Night Owls'. Renaming leaves it
   * as it is.
   */
  badgeText: string;
  /** From 1 to 6, earned in the week before; 0 without a badge. */
  badge: number;
  picture?: Picture;
  level: number;
  /** The treasury, in cans. */
  coin: number;
}

type Founded = Pick<Clan, 'name' | 'description' | 'picture'>;

export class Clans {
  readonly all: Clan[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly nextId: () => number,
    private readonly rooms: Rooms,
    private readonly wallet: Wallet,
    private readonly book: Book,
  ) {
    // Bookings without a clan are passed over. Work other than 'clan' and 'guard' is announced
    // only if it comes with a present.
    events.on('booked', ({ clan, present, work }) => {
      if (clan && (present || work === 'clan' || work === 'guard')) this.tell(clan);
    });
    this.waitForMonday();
  }

  of = (member: Member): Clan | undefined =>
    this.all.find(({ room }) => room.members.includes(member));

  /**
   * The id may come as text: '12' finds clan 12, and what is no number becomes NaN, which equals
   * no id.
   */
  withId(id: unknown): Clan {
    const clan = this.all.find((candidate) => candidate.id === Number(id));
    if (!clan) throw notThere();
    return clan;
  }

  ledBy(member: Member, id: unknown): Clan {
    const clan = this.withId(id);
    if (clan.president !== member)
      throw new Refusal({
        en: 'Only the president of the clan can do this.',
        zh: '只有族長可以這麼做。',
        ko: '클랜장만 할 수 있어요.',
      });
    return clan;
  }

  /**
   * Worked out at each reading, so it follows the clock into a new week.
   */
  get thisWeek(): Sums {
    return this.book.between(beginOf.week(this.clock.now()));
  }

  /** What a member has done for the clan since it was founded, or in a week, by gifts to others and by donations. */
  activityOf = (clan: Clan, member: Member, sums = this.book.all): number =>
    sums.about(clan).of(member).activity;

  /** The same of everybody who is in it. */
  activity = (clan: Clan, sums?: Sums): number =>
    clan.room.members.reduce((sum, one) => sum + this.activityOf(clan, one, sums), 0);

  create(president: Member, fields: Founded): Clan {
    if (this.of(president)) throw inClan();
    if (!fields.name.trim()) throw namelessClan();
    const clan: Clan = {
      ...fields,
      id: this.nextId(),
      room: this.rooms.create('clan', [president]),
      createdAt: this.clock.now(),
      applicants: new Set(),
      president,
      badgeText: fields.name.slice(0, 4),
      badge: 0,
      level: 1,
      coin: 0,
    };
    // Whoever leads a clan can't be let into another, so their open requests go.
    this.withdraw(president);
    this.all.push(clan);
    this.tell(clan);
    return clan;
  }

  found(president: Member, fields: Founded): Clan {
    if (president.g_level < FOUNDING_LEVEL) {
      throw new Refusal({
        en: `You can found a clan from level ${FOUNDING_LEVEL} on.`,
        zh: `等級 ${FOUNDING_LEVEL} 以上才能創建家族。`,
        ko: `레벨 ${FOUNDING_LEVEL}부터 클랜을 만들 수 있어요.`,
      });
    }
    // Checked ahead because the payment comes after `create`: if only the wallet refused, the clan
    // would already stand. In this order, a founder whom `create` refuses pays nothing.
    if (president.coin < FOUNDING_CANS) throw tooFewCans();
    const clan = this.create(president, fields);
    this.wallet.pay(president, FOUNDING_CANS);
    this.events.emit('clanFounded', { clan });
    return clan;
  }

  rename(clan: Clan, name: string): void {
    if (!name) throw namelessClan();
    if (name === clan.name) return;
    // The president pays, not the treasury, and before the name changes, so a refused payment
    // leaves the old one.
    this.wallet.pay(clan.president, RENAMING_CANS);
    clan.name = name;
  }

  apply(clan: Clan, member: Member): void {
    if (this.of(member)) throw inClan();
    if (clan.room.members.length >= CLAN_MEMBERS) throw clanFull();
    clan.applicants.add(member);
    this.events.emit('applied', { clan, member });
  }

  /** Lets in who has asked. Where that can't be now, the request stays. */
  accept(clan: Clan, member: Member): void {
    if (!clan.applicants.has(member)) throw noLongerOpen();
    this.join(clan, member);
  }

  /** Takes back everything that the member has asked clans for. */
  private withdraw(member: Member): void {
    for (const { applicants } of this.all) applicants.delete(member);
  }

  /** The member has left Orlem. */
  forget(member: Member): void {
    this.withdraw(member);
    const clan = this.of(member);
    if (clan) this.leave(clan, member);
  }

  reject(clan: Clan, member: Member): void {
    // `delete` tells whether there was a request, so one call both checks and removes it.
    if (!clan.applicants.delete(member)) throw noLongerOpen();
  }

  join(clan: Clan, member: Member): void {
    if (this.of(member))
      throw new Refusal({
        en: 'This member is already in a clan.',
        zh: '對方已經加入家族了。',
        ko: '이미 다른 클랜에 있는 회원이에요.',
      });
    // Both refusals come before anything changes; `accept` relies on this to keep the request.
    if (clan.room.members.length >= CLAN_MEMBERS) throw clanFull();
    this.withdraw(member);
    // New members go to the end, as `leave` takes the first in the list for the oldest.
    clan.room.members.push(member);
    this.tell(clan);
  }

  /** The clan goes on under the member who has joined first; without members it is gone. */
  leave(clan: Clan, member: Member): void {
    clan.room.members = clan.room.members.filter((other) => other !== member);
    const [oldest] = clan.room.members;
    if (!oldest) this.all.splice(this.all.indexOf(clan), 1);
    else if (clan.president === member) clan.president = oldest;
    // Told even when the last member has gone; listeners then get a clan without members that is
    // no longer in `all`.
    this.tell(clan);
  }

  donate(clan: Clan, member: Member, coin: number): void {
    if (this.of(member) !== clan)
      throw new Refusal({
        en: 'You are not in this clan.',
        zh: '你不在這個家族裡。',
        ko: '이 클랜의 멤버가 아니에요.',
      });
    if (coin < 1) throw unreadable();
    // The payment comes first because it may be refused. Of 2000 cans, a gift of 500 leaves 1500,
    // and adds 500 to both treasury and activity.
    this.wallet.pay(member, coin);
    clan.coin += coin;
    this.book.write({ work: 'clan', from: member, catnip: coin });
    this.rooms.write(clan.room, member, 'donation', { activity_amount: coin });
  }

  /** Names the level, so that a repeated request raises it only once. */
  raise(clan: Clan, level = clan.level + 1): void {
    if (level !== clan.level + 1)
      throw new Refusal({
        en: 'This clan has another level by now.',
        zh: '家族等級已經變了。',
        ko: '클랜 레벨이 이미 바뀌었어요.',
      });
    // Levels count from 1 and the list from 0, so the current level is the index of the next one.
    // Past the last entry there is none, and the clan is refused as for missing activity.
    const next = clanLevels[clan.level];
    if (!next || this.activity(clan) < next.activity) {
      throw new Refusal({
        en: 'Activity Threshold for Upgrade Not Reached',
        zh: '活躍值未達升級門檻',
        ko: '레벨을 올리기엔 활동 점수가 부족해요',
      });
    }
    if (clan.coin < next.cans)
      throw new Refusal({
        en: 'Not enough clan funds',
        zh: '家族資金不足',
        ko: '클랜 자금이 부족해요',
      });
    // Only cans are used up. Activity counts since the founding, but just that of present members,
    // so it drops when one leaves.
    clan.coin -= next.cans;
    clan.level += 1;
  }

  private tell(clan: Clan): void {
    this.events.emit('clan', { clan });
  }

  private waitForMonday(): void {
    const now = this.clock.now();
    this.clock.after(beginOf.week(now, 1) - now, () => {
      // Read from the clock again, as the task may run late. After a jump of several weeks, only
      // the last full one counts for the badge.
      const monday = beginOf.week(this.clock.now());
      const lastWeek = this.book.between(beginOf.week(monday, -1), monday);
      for (const clan of this.all) {
        clan.badge = badgeFor(this.activity(clan, lastWeek));
        this.tell(clan);
      }
      // A task runs once, so each Monday books the next.
      this.waitForMonday();
    });
  }
}
