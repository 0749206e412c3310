import type { Clock } from './Clock';
import type { Member, Picture } from './Member';
import { Refusal } from './Refusal';
import type { Room, Rooms } from './Rooms';
import type { Wallet } from './Wallet';
import type { WorldEmitter } from './WorldEvents';

export interface Clan {
  readonly id: number;
  readonly room: Room;
  readonly createdAt: number;
  readonly applicants: Set<Member>;
  /** The activity points of each member. */
  readonly activity: Map<Member, number>;
  president: Member;
  name: string;
  description: string;
  badgeText: string;
  picture?: Picture;
  level: number;
  /** The treasury, in cans. */
  coin: number;
}

const FOUNDING_CANS = 1000;
export const CLAN_MEMBERS = 50;
/** The activity points that each level asks for; the first one stands for level 1. */
export const CLAN_LEVELS = [0, 500, 2000, 8000, 20000, 50000];

export class Clans {
  readonly all: Clan[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly nextId: () => number,
    private readonly rooms: Rooms,
    private readonly wallet: Wallet,
  ) {}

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

  activity = (clan: Clan): number => [...clan.activity.values()].reduce((sum, one) => sum + one, 0);

  create(president: Member, fields: Pick<Clan, 'name' | 'description' | 'picture'>): Clan {
    if (this.of(president)) throw new Refusal('You are already in a clan.');
    if (!fields.name.trim()) throw new Refusal('Your clan needs a name.');
    const clan: Clan = {
      ...fields,
      id: this.nextId(),
      room: this.rooms.create('clan', [president]),
      createdAt: this.clock.now(),
      applicants: new Set(),
      activity: new Map([[president, 0]]),
      president,
      badgeText: fields.name.slice(0, 4),
      level: 1,
      coin: 0,
    };
    this.all.push(clan);
    return clan;
  }

  found(president: Member, fields: Pick<Clan, 'name' | 'description' | 'picture'>): Clan {
    if (president.coin < FOUNDING_CANS) throw new Refusal('You have insufficient cans');
    const clan = this.create(president, fields);
    this.wallet.pay(president, FOUNDING_CANS);
    return clan;
  }

  join(clan: Clan, member: Member): void {
    if (this.of(member)) throw new Refusal('This member is already in a clan.');
    if (clan.room.members.length >= CLAN_MEMBERS) throw new Refusal('This clan is full.');
    for (const { applicants } of this.all) applicants.delete(member);
    clan.room.members.push(member);
    clan.activity.set(member, 0);
  }

  /** The clan goes on under its most active member; without members it is gone. */
  leave(clan: Clan, member: Member): void {
    clan.room.members = clan.room.members.filter((other) => other !== member);
    clan.activity.delete(member);
    if (clan.president !== member) return;
    const [next] = [...clan.activity].sort(([, a], [, b]) => b - a);
    if (next) clan.president = next[0];
    else this.all.splice(this.all.indexOf(clan), 1);
  }

  donate(clan: Clan, member: Member, coin: number): void {
    this.wallet.pay(member, coin);
    clan.coin += coin;
    this.addActivity(member, coin);
    this.rooms.write(clan.room, member, 'donation', { activity_amount: coin });
    this.events.emit('donated', { clan, member, coin });
  }

  /** Spending cans on others counts for the clan as well. */
  addActivity(member: Member, points: number): number {
    const clan = this.of(member);
    if (!clan) return 0;
    clan.activity.set(member, (clan.activity.get(member) ?? 0) + points);
    return points;
  }

  raise(clan: Clan): void {
    const needed = CLAN_LEVELS[clan.level];
    if (needed === undefined || this.activity(clan) < needed) {
      throw new Refusal('Activity Threshold for Upgrade Not Reached');
    }
    clan.level += 1;
  }
}
