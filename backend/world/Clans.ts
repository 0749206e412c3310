import type { Clock } from './Clock';
import {
  badgeFor,
  CLAN_MEMBERS,
  clanLevels,
  FOUNDING_CANS,
  FOUNDING_LEVEL,
  nextMonday,
  RENAMING_CANS,
} from './clanRules';
import type { Member, Picture } from './Member';
import { Refusal } from './Refusal';
import type { Room, Rooms } from './Rooms';
import type { Wallet } from './Wallet';
import type { WorldEmitter } from './WorldEvents';

/** A member's activity for the clan. */
interface Activity {
  all: number;
  week: number;
}

export interface Clan {
  readonly id: number;
  /** Its members are the clan's, in the order in which they came. */
  readonly room: Room;
  readonly createdAt: number;
  readonly applicants: Set<Member>;
  readonly activity: Map<Member, Activity>;
  president: Member;
  name: string;
  description: string;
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
  ) {
    this.waitForMonday();
  }

  of = (member: Member): Clan | undefined =>
    this.all.find(({ room }) => room.members.includes(member));

  withId(id: unknown): Clan {
    const clan = this.all.find((candidate) => candidate.id === Number(id));
    if (!clan) throw new Refusal('This clan does not exist.');
    return clan;
  }

  ledBy(member: Member, id: unknown): Clan {
    const clan = this.withId(id);
    if (clan.president !== member) throw new Refusal('Only the president of the clan can do this.');
    return clan;
  }

  activity = ({ activity }: Clan, span: keyof Activity = 'all'): number =>
    [...activity.values()].reduce((sum, one) => sum + one[span], 0);

  create(president: Member, fields: Founded): Clan {
    if (this.of(president)) throw new Refusal('You are already in a clan.');
    if (!fields.name.trim()) throw new Refusal('Your clan needs a name.');
    const clan: Clan = {
      ...fields,
      id: this.nextId(),
      room: this.rooms.create('clan', [president]),
      createdAt: this.clock.now(),
      applicants: new Set(),
      activity: new Map([[president, { all: 0, week: 0 }]]),
      president,
      badgeText: fields.name.slice(0, 4),
      badge: 0,
      level: 1,
      coin: 0,
    };
    this.forget(president);
    this.all.push(clan);
    this.tell(clan);
    return clan;
  }

  found(president: Member, fields: Founded): Clan {
    if (president.g_level < FOUNDING_LEVEL) {
      throw new Refusal(`You can found a clan from level ${FOUNDING_LEVEL} on.`);
    }
    if (president.coin < FOUNDING_CANS) throw new Refusal('You have insufficient cans');
    const clan = this.create(president, fields);
    this.wallet.pay(president, FOUNDING_CANS);
    this.events.emit('clanFounded', { clan });
    return clan;
  }

  rename(clan: Clan, name: string): void {
    if (!name) throw new Refusal('Your clan needs a name.');
    if (name === clan.name) return;
    this.wallet.pay(clan.president, RENAMING_CANS);
    clan.name = name;
  }

  apply(clan: Clan, member: Member): void {
    if (this.of(member)) throw new Refusal('You are already in a clan.');
    if (clan.room.members.length >= CLAN_MEMBERS) throw new Refusal('This clan is full.');
    clan.applicants.add(member);
    this.events.emit('applied', { clan, member });
  }

  /** Lets in who has asked. Where that can't be now, the request stays. */
  accept(clan: Clan, member: Member): void {
    if (!clan.applicants.has(member)) throw new Refusal('This request is no longer open.');
    this.join(clan, member);
  }

  /** Takes back everything that the member has asked clans for. */
  forget(member: Member): void {
    for (const { applicants } of this.all) applicants.delete(member);
  }

  reject(clan: Clan, member: Member): void {
    if (!clan.applicants.delete(member)) throw new Refusal('This request is no longer open.');
  }

  join(clan: Clan, member: Member): void {
    if (this.of(member)) throw new Refusal('This member is already in a clan.');
    if (clan.room.members.length >= CLAN_MEMBERS) throw new Refusal('This clan is full.');
    this.forget(member);
    clan.room.members.push(member);
    clan.activity.set(member, { all: 0, week: 0 });
    this.tell(clan);
  }

  /** The clan goes on under the member who has joined first; without members it is gone. */
  leave(clan: Clan, member: Member): void {
    clan.room.members = clan.room.members.filter((other) => other !== member);
    clan.activity.delete(member);
    const [oldest] = clan.room.members;
    if (!oldest) this.all.splice(this.all.indexOf(clan), 1);
    else if (clan.president === member) clan.president = oldest;
    this.tell(clan);
  }

  donate(clan: Clan, member: Member, coin: number): void {
    if (this.of(member) !== clan) throw new Refusal('You are not in this clan.');
    if (coin < 1) throw new Refusal('This amount is not valid.');
    this.wallet.pay(member, coin);
    clan.coin += coin;
    this.addActivity(member, coin);
    this.rooms.write(clan.room, member, 'donation', { activity_amount: coin });
  }

  /** Spending cans on others counts for the clan as well. */
  addActivity(member: Member, points: number): number {
    const clan = this.of(member);
    const done = clan?.activity.get(member);
    if (!clan || !done) return 0;
    done.all += points;
    done.week += points;
    this.tell(clan);
    return points;
  }

  /** Names the level, so that a repeated request raises it only once. */
  raise(clan: Clan, level = clan.level + 1): void {
    if (level !== clan.level + 1) throw new Refusal('This clan has another level by now.');
    const next = clanLevels[clan.level];
    if (!next || this.activity(clan) < next.activity) {
      throw new Refusal('Activity Threshold for Upgrade Not Reached');
    }
    if (clan.coin < next.cans) throw new Refusal('Not enough clan funds');
    clan.coin -= next.cans;
    clan.level += 1;
  }

  private tell(clan: Clan): void {
    this.events.emit('clan', { clan });
  }

  private waitForMonday(): void {
    const now = this.clock.now();
    this.clock.after(nextMonday(now) - now, () => {
      for (const clan of this.all) {
        clan.badge = badgeFor(this.activity(clan, 'week'));
        for (const done of clan.activity.values()) done.week = 0;
        this.tell(clan);
      }
      this.waitForMonday();
    });
  }
}
