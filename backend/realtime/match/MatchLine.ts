import { mateRecord } from '../../records/mate';
import { FAST_LINEUP_PRICE } from '../../records/memberSettings';
import { fits, visibleTo } from '../../routes/findMembers';
import type { Mate } from '../../world/Mates';
import type { Member } from '../../world/Member';
import type { World } from '../../world/World';
import type { Connections } from '../Connections';

interface Waiting {
  readonly member: Member;
  readonly since: number;
  /** Paid to be served next. */
  isFast: boolean;
  /** Keeps the place however long the device is away. */
  inBackground: boolean;
}

const LOOK_MS = 1_000;
/** How long a place is kept for a device that has lost its connection. */
const ABSENCE_MS = 60_000;

/** Members who wait for a partner. Whoever waits alone is met by a resident. */
export class MatchLine {
  private waiting: Waiting[] = [];
  /** Matches that were found while the member's device was away. */
  private readonly missed = new Map<Member, Mate>();
  /** The voice channels that were left: new friends go on in another one. */
  private readonly over = new Set<string>();

  constructor(
    private readonly world: World,
    private readonly connections: Connections,
  ) {}

  join(member: Member, isFast = false): void {
    this.leave(member);
    const { clock } = this.world;
    const place = { member, since: clock.now(), isFast, inBackground: false };
    this.waiting.push(place);
    clock.after(LOOK_MS, () => this.look(place));
  }

  leave(member: Member): void {
    this.waiting = this.waiting.filter((place) => place.member !== member);
  }

  /** The device has lost its connection. */
  lose(member: Member): void {
    this.world.clock.after(ABSENCE_MS, () => {
      const place = this.placeOf(member);
      if (place && !place.inBackground && !this.connections.has(member)) this.leave(member);
    });
  }

  hurry(member: Member): void {
    const place = this.placeOf(member);
    if (!place || place.isFast) return;
    this.world.wallet.pay(member, FAST_LINEUP_PRICE);
    place.isFast = true;
  }

  stayInBackground(member: Member): void {
    const place = this.placeOf(member);
    if (place) place.inBackground = true;
  }

  end(mate: Mate, by: Member): void {
    if (this.over.has(mate.roomname)) return;
    this.over.add(mate.roomname);
    this.connections.deliver(this.world.mates.other(mate, by), 'hangup', { id: mate.id });
  }

  /** Whether the partner has gone. */
  isLeft(mate: Mate, member: Member): boolean {
    const partner = this.world.mates.other(mate, member);
    const isHere = this.world.residents.has(partner) || this.connections.has(partner);
    return this.over.has(mate.roomname) || !isHere;
  }

  /** What a device that comes back has to know. A match that it has taken up is not told again. */
  statusOf(member: Member) {
    const mate = this.missed.get(member);
    if (mate) {
      const already_hangup = this.over.has(mate.roomname);
      if (!already_hangup) this.missed.delete(member);
      return {
        status: 'matched',
        mate: { ...mateRecord(this.world, mate, member), already_hangup },
      };
    }
    const place = this.placeOf(member);
    if (!place) return { status: 'none' };
    return { status: 'waiting', can_fast: !place.isFast, is_using_vozoduri: place.isFast };
  }

  markAsRead = (member: Member): boolean => this.missed.delete(member);

  private placeOf = (member: Member) => this.waiting.find((place) => place.member === member);

  private look(place: Waiting): void {
    if (!this.waiting.includes(place)) return;
    const partner = this.partnerFor(place);
    if (partner) {
      this.bring(place.member, partner);
      return;
    }
    const number = 1 + this.waiting.indexOf(place);
    const second = Math.max(1, Math.ceil((this.world.loneWaitMs - this.waited(place)) / 1000));
    this.connections.push(place.member, 'search_hint', { second, number, lineupText: '' });
    this.world.clock.after(LOOK_MS, () => this.look(place));
  }

  private waited = ({ since }: Waiting) => this.world.clock.now() - since;

  private partnerFor(place: Waiting): Member | undefined {
    const { world } = this;
    const { member } = place;
    const suits = (one: Member, other: Member) =>
      fits(world, one, { ...other, favor_languages: [] });
    const others = visibleTo(world, member).filter((other) => suits(other, member));
    const waiting = this.waiting.map((other) => other.member);
    const partner = waiting.find((other) => others.includes(other) && suits(member, other));
    if (partner) return partner;
    const isTired = this.waited(place) >= this.world.loneWaitMs;
    if (!isTired && !(place.isFast && Number.isFinite(this.world.loneWaitMs))) return undefined;
    const residents = others.filter((other) => world.residents.has(other));
    const met = (other: Member) =>
      world.mates.all.filter(({ members }) => members.includes(member) && members.includes(other))
        .length;
    const isNative = ({ languages: [tongue = 0] }: Member) =>
      Number(member.languages.includes(tongue));
    return residents.sort((a, b) => isNative(b) - isNative(a) || met(a) - met(b))[0];
  }

  private bring(one: Member, other: Member): void {
    const mate = this.world.mates.create(one, other);
    for (const member of mate.members) {
      this.leave(member);
      const record = mateRecord(this.world, mate, member);
      const isTold = this.connections.push(member, 'match', { success: true, mate: record });
      if (!isTold && !this.world.residents.has(member)) this.missed.set(member, mate);
    }
  }
}
