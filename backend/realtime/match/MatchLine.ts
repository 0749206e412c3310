import type { Socket } from 'socket.io';
import { MINUTE } from '@/core/time/units';
import { mateRecord } from '../../records/mate';
import type { Mate } from '../../world/Mates';
import type { Member } from '../../world/Member';
import { FAST_LINEUP_PRICE } from '../../world/prices';
import type { World } from '../../world/World';
import { wordsFor } from '../../world/words';
import { answerOf, deviceOf } from '../Connections';
import type { MatchTalks } from './MatchTalks';
import { partnerAmong, residentFor, type Search } from './partners';
import { nobodyFits, wideningFor } from './widerSearch';

interface Waiting extends Search {
  /** The connection of the one device that looks for a match. */
  socket: Socket;
  isFast: boolean;
  /** Keeps the place however long the device is away. */
  inBackground: boolean;
  /** When the member was last asked whether others will do, and who. */
  asked?: { readonly at: number; readonly instead: Search['instead'] };
}

interface Found extends Waiting {
  readonly mate: Mate;
  /** Told to one window of the device, so that no other one takes up the match. */
  isTold?: boolean;
}

const LOOK_MS = 1_000;
/** How long a place is kept for a device that has lost its connection. */
const ABSENCE_MS = 60_000;
/** A question that is not answered comes again: the member may not have been there to read it. */
const ASK_AGAIN_MS = MINUTE;

/** Members who wait for a partner. A resident meets those who wait alone. */
export class MatchLine {
  /** Those who have paid to be served next come first. */
  private waiting: Waiting[] = [];
  /** Matches that were found, of which the device has not heard yet. */
  private missed: Found[] = [];

  constructor(
    private readonly world: World,
    private readonly talks: MatchTalks,
  ) {
    world.events.on('left', ({ member }) => {
      this.leave(member);
      this.markAsRead(member);
    });
  }

  /** A member waits on one device at a time: the search of another one ends. */
  join(member: Member, socket: Socket, where: Pick<Search, 'place' | 'isElsewhere'> = {}): void {
    const before = this.placeOf(member);
    if (before) this.hand(before, socket);
    this.leave(member);
    const { clock } = this.world;
    const since = clock.now();
    const place = { ...where, member, socket, since, isFast: false, inBackground: false };
    this.waiting.push(place);
    clock.after(LOOK_MS, () => this.look(place));
  }

  /** Without a socket the member leaves, wherever the search runs. */
  leave(member: Member, socket?: Socket): void {
    this.waiting = this.waiting.filter(
      (place) => place.member !== member || (socket && place.socket !== socket),
    );
  }

  /** The device has a connection again, before or after the old one is known to be lost. */
  comeBack(member: Member, socket: Socket): void {
    for (const place of [...this.waiting, ...this.missed.filter(({ isTold }) => !isTold)]) {
      const isSame = place.member === member && deviceOf(place.socket) === deviceOf(socket);
      if (isSame) this.hand(place, socket);
    }
  }

  /** The device has lost its connection. */
  lose(member: Member, socket: Socket): void {
    for (const found of this.missed) {
      const isSame = found.member === member && deviceOf(found.socket) === deviceOf(socket);
      // An app in the background disconnects again, and asks once more when its member is back.
      if (isSame && !this.talks.isIn(member, found.mate)) found.isTold = false;
    }
    this.world.clock.after(ABSENCE_MS, () => {
      const place = this.waiting.find((candidate) => candidate.socket === socket);
      if (place && !place.inBackground) this.leave(member);
    });
  }

  hurry(member: Member): void {
    const place = this.placeOf(member);
    if (!place || place.isFast) return;
    const isFree = member.has_spent_boost || member.membership.is_match_premium;
    if (!isFree) this.world.wallet.pay(member, FAST_LINEUP_PRICE);
    member.has_spent_boost = false;
    place.isFast = true;
    this.waiting.sort((a, b) => Number(b.isFast) - Number(a.isFast));
  }

  /** The member takes others, too, as was offered. Answers whether there was such an offer. */
  widen(member: Member): boolean {
    const place = this.placeOf(member);
    if (!place?.asked) return false;
    place.instead = place.asked.instead;
    return true;
  }

  stayInBackground(member: Member): void {
    const place = this.placeOf(member);
    if (place) place.inBackground = true;
  }

  /** The state of its search for a device that comes back. A match that it has taken up is not told again. */
  statusOf(member: Member, device: string) {
    const isMine = (place: Waiting) => place.member === member && deviceOf(place.socket) === device;
    const missed = this.missed.find((found) => isMine(found) && !found.isTold);
    if (missed) {
      const already_hangup = this.talks.isOver(missed.mate);
      missed.isTold = !already_hangup;
      return {
        status: 'matched',
        mate: { ...mateRecord(this.world, missed.mate, member), already_hangup },
      };
    }
    const place = this.waiting.find(isMine);
    if (!place) return { status: 'none' };
    return { status: 'waiting', can_fast: !place.isFast, is_using_vozoduri: place.isFast };
  }

  markAsRead(member: Member): void {
    this.missed = this.missed.filter((place) => place.member !== member);
  }

  /** Moves the search to this connection. The old one, if still open, hears that nobody was found. */
  private hand(place: Waiting, socket: Socket): void {
    if (place.socket !== socket) place.socket.emit('match', { success: false });
    place.socket = socket;
  }

  private placeOf = (member: Member) => this.waiting.find((place) => place.member === member);

  private look(place: Waiting): void {
    if (!this.waiting.includes(place)) return;
    const partner = this.partnerFor(place);
    if (partner) {
      this.bring(place.member, partner);
      return;
    }
    if (this.isTired(place)) this.offerOthers(place);
    const number = 1 + this.waiting.indexOf(place);
    const second = Math.max(1, Math.ceil((this.world.loneWaitMs - this.waited(place)) / 1000));
    place.socket.emit('search_hint', { second, number, lineupText: '' });
    this.world.clock.after(LOOK_MS, () => this.look(place));
  }

  private waited = ({ since }: Waiting) => this.world.clock.now() - since;
  private isTired = (place: Waiting) => this.waited(place) >= this.world.loneWaitMs;

  private partnerFor(place: Waiting): Member | undefined {
    const { world } = this;
    const partner = partnerAmong(this.waiting, world, place);
    if (partner) return partner.member;
    const comesSoon = place.isFast && Number.isFinite(world.loneWaitMs);
    return this.isTired(place) || comesSoon ? residentFor(world, place) : undefined;
  }

  /** Whoever looks for somebody who isn't there would wait for ever. */
  private offerOthers(place: Waiting): void {
    const { member, socket, asked } = place;
    const at = this.world.clock.now();
    if (!socket.connected || (asked && at - asked.at < ASK_AGAIN_MS)) return;
    const widening = wideningFor(this.world, place, this.waiting);
    if (!widening) return;
    const { instead, question, yes } = widening;
    place.asked = { at, instead };
    socket.emit('radar_dialog', {
      image_type: 'radar',
      title: wordsFor(member, nobodyFits),
      desc: wordsFor(member, question),
      action: 'join',
      text: wordsFor(member, yes),
    });
  }

  private bring(one: Member, other: Member): void {
    const mate = this.world.mates.create(one, other);
    for (const place of this.waiting.filter(({ member }) => mate.members.includes(member))) {
      this.leave(place.member);
      const record = mateRecord(this.world, mate, place.member);
      const found: Found = { ...place, mate };
      this.missed.push(found);
      answerOf(place.socket, 'match', { success: true, mate: record }).then((answer) => {
        if (!answer) return;
        this.missed = this.missed.filter((one) => one !== found);
        this.talks.begin(place.member, mate, place.socket);
      });
    }
  }
}
