import { MINUTE } from '@/core/time/units';
import type { Book } from './Book';
import type { Clock } from './Clock';
import type { Coupon } from './Coupons';
import type { Member } from './Member';
import type { Room, Rooms } from './Rooms';
import { notThere } from './refusals';
import type { Wallet } from './Wallet';
import type { WorldEmitter } from './WorldEvents';

/** One side's step in a call, as the other side is told. */
export type CallStep = 'has_call' | 'answer' | 'decline' | 'busy' | 'stop' | 'hangup';

export interface Call {
  readonly id: number;
  readonly room: Room;
  readonly caller: Member;
  readonly callee: Member;
  readonly video: boolean;
  /** The one who talks with a host, whichever of the two has placed the call. */
  readonly payer: Member;
  /** Cans a minute; 0 between friends. */
  readonly price: number;
  /** Pays for the first minutes. */
  coupon?: Coupon;
  readonly roomname: string;
  readonly placedAt: number;
  answeredAt?: number;
  /** Who is in the voice channel. */
  readonly present: Set<Member>;
  /** Since when both can talk: from then on the call costs. */
  connectedAt?: number;
  /** The call is over; `ending` tells how. */
  endedAt?: number;
  ending?: Exclude<CallStep, 'has_call' | 'answer'>;
  /** Until when the call is paid. */
  paidUntil?: number;
  /** Since when somebody is awaited in the voice channel, or was. */
  readonly awaited: Map<Member, number>;
  /** On which device each of the two talks. */
  readonly devices: Map<Member, string | undefined>;
}

const RINGING_SECONDS = 60;
const ABSENCE_SECONDS = 60;

const areBothIn = ({ present }: Call): boolean => present.size === 2;

export class Calls {
  readonly all: Call[] = [];

  constructor(
    private readonly clock: Clock,
    private readonly events: WorldEmitter,
    private readonly nextId: () => number,
    private readonly rooms: Rooms,
    private readonly wallet: Wallet,
    private readonly book: Book,
  ) {
    events.on('blocked', ({ by, member }) => {
      const call = this.current(by);
      if (!call || this.other(call, by) !== member) return;
      const ending = call.callee === by ? 'decline' : 'stop';
      this.end(call, by, call.answeredAt ? 'hangup' : ending);
      // They may talk on another phone than the one on which they have blocked.
      events.emit('call', { call, to: by, step: 'hangup' });
    });
  }

  /** The call a member is in, or that rings at either end. */
  current = (member: Member): Call | undefined =>
    this.all.find((call) => !call.endedAt && (call.caller === member || call.callee === member));

  of(member: Member, id: unknown): Call {
    const call = this.all.find((candidate) => candidate.id === Number(id));
    if (!call || (call.caller !== member && call.callee !== member)) {
      throw notThere();
    }
    return call;
  }

  other = (call: Call, member: Member): Member =>
    call.caller === member ? call.callee : call.caller;

  place(
    room: Room,
    caller: Member,
    callee: Member,
    {
      video = false,
      price = 0,
      coupon,
      device,
    }: { video?: boolean; price?: number; coupon?: Coupon; device?: string } = {},
  ): Call {
    const id = this.nextId();
    const roomname = `call-${id}`;
    const placedAt = this.clock.now();
    const call: Call = {
      id,
      room,
      caller,
      callee,
      payer: room.host === caller ? callee : caller,
      video,
      price,
      coupon,
      roomname,
      placedAt,
      present: new Set(),
      awaited: new Map(),
      devices: new Map([[caller, device]]),
    };
    this.all.push(call);
    this.rooms.write(room, caller, video ? 'video_call' : 'call', { id, call, price });
    this.events.emit('call', { call, to: callee, step: 'has_call' });
    this.clock.after(RINGING_SECONDS * 1000, () => {
      if (!call.answeredAt) this.end(call, caller, 'stop');
    });
    return call;
  }

  /**
   * Charges the minutes that have begun since the last time, and tells whether the call has to end.
   * It goes by the clock, so that asking twice costs nothing. None begins while somebody talks to nobody.
   */
  charge(call: Call): boolean {
    if (!call.connectedAt || call.endedAt || call.price === 0) return Boolean(call.endedAt);
    if (!areBothIn(call)) return false;
    call.paidUntil ??= call.connectedAt + (call.coupon?.minutes ?? 0) * MINUTE;
    const { payer } = call;
    while (call.paidUntil <= this.clock.now()) {
      if (payer.coin < call.price) return true;
      this.wallet.pay(payer, call.price);
      const host = this.other(call, payer);
      const minute = { at: call.paidUntil, minutes: 1, catnip: call.price };
      this.book.write({ work: 'call', call, from: payer, to: host, ...minute });
      call.paidUntil += MINUTE;
    }
    return false;
  }

  /** One of the two has gone, and may come back. */
  isInterrupted = (call: Call): boolean =>
    Boolean(call.connectedAt) && !call.endedAt && !areBothIn(call);

  /** A device that does not come into the call, or back, has lost it: the service hangs up for the other one. */
  private awaitIn(call: Call, member: Member): void {
    const now = this.clock.now();
    call.awaited.set(member, now);
    this.clock.after(ABSENCE_SECONDS * 1000, () => {
      if (call.awaited.get(member) !== now || call.present.has(member) || call.endedAt) return;
      this.end(call, member, 'hangup');
      // The device may only be slow.
      this.events.emit('call', { call, to: member, step: 'hangup' });
    });
  }

  answer(call: Call, by: Member, device?: string): void {
    if (call.answeredAt || call.endedAt || by !== call.callee) return;
    call.answeredAt = this.clock.now();
    call.devices.set(by, device);
    for (const [member, name] of call.devices) if (name) this.awaitIn(call, member);
    this.events.emit('call', { call, to: call.caller, step: 'answer' });
    this.events.emit('callTaken', { call, by, device });
    this.begin(call);
  }

  /** The device that calls has gone, so that an answer would reach nobody. */
  giveUp(caller: Member, device: string): void {
    const call = this.current(caller);
    if (call?.caller !== caller || call.answeredAt || call.devices.get(caller) !== device) return;
    this.end(call, caller, 'stop');
    // The device may only be slow.
    this.events.emit('call', { call, to: caller, step: 'hangup' });
  }

  /** Told by the voice service: a device that has to pay could hide it. */
  enter(call: Call, member: Member): void {
    if (call.present.has(member)) return;
    call.present.add(member);
    // After an absence they talk on for what was paid, and nobody pays for the time between.
    if (call.paidUntil) call.paidUntil = Math.max(call.paidUntil, this.clock.now());
    if (call.connectedAt) this.charge(call);
    else this.begin(call);
  }

  /** The same of a member who has gone, and may come back. */
  leave(call: Call, member: Member): void {
    if (!call.present.has(member)) return;
    this.charge(call);
    call.present.delete(member);
    if (call.answeredAt) this.awaitIn(call, member);
  }

  /** Phones enter the channel while they still answer: only the answer names the coupon, and may be refused. */
  private begin(call: Call): void {
    if (call.connectedAt || !call.answeredAt || !areBothIn(call)) return;
    call.connectedAt = this.clock.now();
    const usedWith = this.other(call, call.payer);
    if (call.coupon) Object.assign(call.coupon, { usedAt: call.connectedAt, usedWith });
    this.charge(call);
  }

  /** The member has left, and hangs up. */
  forget(member: Member): void {
    const call = this.current(member);
    if (call) this.end(call, member, call.answeredAt ? 'hangup' : 'stop');
  }

  end(call: Call, by: Member, ending: NonNullable<Call['ending']>, device?: string): void {
    if (call.endedAt) return;
    this.charge(call);
    call.endedAt = this.clock.now();
    call.ending = ending;
    if (by === call.callee && !call.answeredAt) this.events.emit('callTaken', { call, by, device });
    this.events.emit('call', { call, to: this.other(call, by), step: ending });
  }
}
