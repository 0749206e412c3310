import { ClientRole } from '@/platform/calling/types';
import type { Member } from '../world/Member';
import { maySee } from '../world/meeting';
import { notYours } from '../world/refusals';
import { isListening } from '../world/Streams';
import type { World } from '../world/World';
import { channelRight } from './channelRights';
import type { Guest } from './Guest';

/** The memory of a device that may come back to a channel. */
interface Before {
  /** Whom the guest has been told of, and whether they are muted. */
  readonly known?: ReadonlyMap<number, boolean>;
  readonly visit?: string;
}

interface Seat {
  guest: Guest;
  role: number;
  /** Those on the stage whom the guest may hear and see. */
  audible: readonly Guest[];
  readonly known: Map<number, boolean>;
  readonly visit: string;
  /** The device has lost its connection. */
  isLost?: boolean;
  /** The device is no longer connected to the live room by its voice. */
  readonly stop: () => void;
}

interface Visit {
  readonly channel: string;
  readonly id: string;
}
const REMEMBERED = 10;

interface Channel {
  readonly seats: Map<Member, Seat>;
}

/** The voice channels: who is in them, and who hears and sees whom. */
export class Relay {
  private readonly channels = new Map<string, Channel>();
  /** The latest visits of each member, in the order in which they have begun. */
  private readonly visits = new WeakMap<Member, readonly Visit[]>();
  /** Who spoke when a guest was last told. */
  private readonly told = new Map<Guest, string>();

  constructor(private readonly world: World) {
    for (const event of ['blocked', 'unblocked', 'left'] as const)
      world.events.on(event, () => this.review());
  }

  names = (): string[] => [...this.channels.keys()];

  guestsIn = (name: string): Guest[] =>
    [...(this.channels.get(name)?.seats.values() ?? [])].map(({ guest }) => guest);

  /**
   * Each member is in a channel once: another device of the same member takes the seat over. The first one does not take
   * it back when it only returns from a pause.
   */
  join(name: string, guest: Guest, role: number, { known, visit = '' }: Before = {}): void {
    const { attendance, streams } = this.world;
    const stream = streams.onAir.find(({ roomname }) => roomname === name);
    const stop = stream ? attendance.connect(stream, guest.member) : () => {};
    if (!channelRight(this.world, guest.member, name)) {
      stop();
      throw notYours();
    }
    const channel = this.channels.get(name) ?? { seats: new Map() };
    const before = channel.seats.get(guest.member);
    const isOther = before !== undefined && before.visit !== visit;
    const isLatest = this.begin(guest.member, { channel: name, id: visit });
    if (isOther && !isLatest) {
      stop();
      this.dismiss(name, guest);
      return;
    }
    this.channels.set(name, channel);
    channel.seats.set(guest.member, {
      guest,
      role,
      audible: [],
      known: new Map(known),
      visit,
      stop,
    });
    before?.stop();
    // An app that was started anew may take up its place again.
    if (isOther && !before.isLost && stream && stream.host !== guest.member)
      streams.standDown(stream, guest.member);
    if (before && before.guest !== guest) this.dismiss(name, before.guest);
    const call = this.callIn(name);
    if (call) this.world.calls.enter(call, guest.member);
    this.update(name);
  }

  private callIn = (name: string) => this.world.calls.all.find(({ roomname }) => roomname === name);

  /** Answers whether the member has begun no other visit to the channel since. */
  private begin(member: Member, { channel, id }: Visit): boolean {
    const all = this.visits.get(member) ?? [];
    const ids = all.filter((one) => one.channel === channel).map((one) => one.id);
    if (ids.includes(id)) return ids.at(-1) === id;
    this.visits.set(member, [...all, { channel, id }].slice(-REMEMBERED));
    return true;
  }

  changeRole(name: string, guest: Guest, role: number): void {
    const seat = this.channels.get(name)?.seats.get(guest.member);
    if (seat?.guest !== guest) return;
    if (role === ClientRole.Speaker && channelRight(this.world, guest.member, name) !== 'speak') {
      throw notYours();
    }
    seat.role = role;
    this.update(name);
  }

  leave(name: string, guest: Guest): void {
    const channel = this.channels.get(name);
    const seat = channel?.seats.get(guest.member);
    if (!channel || seat?.guest !== guest) return;
    channel.seats.delete(guest.member);
    this.miss(name, seat);
    this.connect(guest);
    this.update(name);
  }

  /** The guest's device is gone, and has its seats for a moment more. */
  lose(guest: Guest): void {
    for (const name of this.channelsOf(guest)) {
      const seat = this.channels.get(name)?.seats.get(guest.member);
      if (!seat) continue;
      seat.isLost = true;
      this.miss(name, seat);
    }
  }

  /** The device hears nothing of the channel any more. */
  private miss(name: string, { guest, stop }: Seat): void {
    const call = this.callIn(name);
    if (call) this.world.calls.leave(call, guest.member);
    stop();
  }

  leaveAll(guest: Guest): void {
    for (const name of this.channelsOf(guest)) this.leave(name, guest);
    this.told.delete(guest);
  }

  /** Something about the guest has changed, such as the microphone. */
  refresh(guest: Guest): void {
    for (const name of this.channelsOf(guest)) this.update(name);
  }

  /** The world tells nobody that a call is over or a seat was taken away, so the relay looks by itself. */
  review(): void {
    for (const name of this.names()) this.update(name);
  }

  tellWhoSpeaks(): void {
    const listeners = new Set(this.names().flatMap(this.guestsIn));
    for (const guest of listeners) {
      const speaking = this.audibleTo(guest).filter(
        ({ other: { isMuted, isSpeaking } }) => isSpeaking && !isMuted,
      );
      const ids = [...new Set(speaking.map(({ other }) => other.member.id))];
      if (ids.join() === (this.told.get(guest) ?? '')) continue;
      this.told.set(guest, ids.join());
      guest.tell('speaking', ids);
    }
  }

  private channelsOf = (guest: Guest): string[] =>
    [...this.channels].flatMap(([name, { seats }]) =>
      seats.get(guest.member)?.guest === guest ? [name] : [],
    );

  private dismiss(name: string, guest: Guest): void {
    const { member } = guest;
    const isElsewhere = this.world.streams.onAir.some(
      (stream) => stream.host === member || isListening(stream, member),
    );
    guest.tell('removed', name, isElsewhere);
    this.connect(guest);
  }

  /** Brings everybody in the channel up to date. */
  private update(name: string): void {
    const channel = this.channels.get(name);
    if (!channel) return;
    const { seats } = channel;
    const stage: Guest[] = [];
    for (const [member, { guest, role, stop }] of [...seats]) {
      const right = channelRight(this.world, member, name);
      if (right === 'speak' && role === ClientRole.Speaker) stage.push(guest);
      if (right) continue;
      seats.delete(member);
      stop();
      this.dismiss(name, guest);
    }
    if (seats.size === 0) this.channels.delete(name);
    for (const seat of seats.values()) {
      const { member } = seat.guest;
      seat.audible = stage.filter((other) => maySee(this.world, member, other.member));
      introduce(name, seat);
      this.connect(seat.guest);
    }
  }

  /** Who may be heard by the guest, in each of its channels. */
  private audibleTo = (guest: Guest) =>
    this.channelsOf(guest).flatMap((channel) =>
      (this.channels.get(channel)?.seats.get(guest.member)?.audible ?? []).map((other) => ({
        channel,
        other,
      })),
    );

  /** Lets the guest hear and see who may be heard in any of its channels. */
  private connect(guest: Guest): void {
    const others = this.audibleTo(guest).filter(({ other }) => other.member !== guest.member);
    guest.hear(
      others.flatMap(({ other }) => (other.microphone && !other.isMuted ? [other.microphone] : [])),
    );
    guest.borrow(
      others.flatMap(({ other: { sound, member } }) =>
        sound ? [{ ...sound, member: member.id }] : [],
      ),
    );
    guest.see(
      others.flatMap(({ channel, other: { camera, showsVideo, member } }) =>
        camera && showsVideo ? [{ camera, channel, member: member.id }] : [],
      ),
    );
  }
}

/** Tells the guest who has come, who has left and who has closed the microphone. */
function introduce(name: string, { guest, known, audible }: Seat): void {
  const present = new Set(audible.map(({ member }) => member.id));
  for (const id of [...known.keys()].filter((id) => !present.has(id))) {
    known.delete(id);
    guest.tell('offline', name, id);
  }
  for (const { member, isMuted } of audible) {
    if (member === guest.member) continue;
    if (!known.has(member.id)) guest.tell('joined', name, member.id);
    if ((known.get(member.id) ?? false) !== isMuted) guest.tell('muted', name, member.id, isMuted);
    known.set(member.id, isMuted);
  }
}
