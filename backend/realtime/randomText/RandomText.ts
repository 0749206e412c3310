import type { Socket } from 'socket.io';
import { partnerRecord } from '../../records/room';
import { strangerSender } from '../../records/stranger';
import type { Member } from '../../world/Member';
import { mayMatch, mayMeet, visibleTo } from '../../world/meeting';
import type { Room } from '../../world/Rooms';
import type { World } from '../../world/World';
import type { Connections } from '../Connections';
import { handle } from '../handle';

const RESIDENT_AFTER_MS = 4_000;
/** After so long without connection the other one is told not to wait. */
const SILENCE_MS = 60_000;
/** A resident makes up its mind a moment after the time is up. */
const DECIDING_MS = 2_000;

/** Pairs strangers for a short anonymous conversation in text. */
export class RandomText {
  /** How long two strangers may write to each other. */
  lengthMs = 180_000;
  private pool: Member[] = [];
  /** The conversations that somebody has left before the time was up, and who. */
  private readonly leavers = new Map<Room, Member>();
  /** Call off what happens to members who have lost the connection. */
  private readonly absences = new Map<Member, () => void>();

  constructor(
    private readonly world: World,
    private readonly connections: Connections,
  ) {
    world.events.on('entry', ({ room, entry }) => {
      if (!this.isOpen(room)) return;
      const { message, from } = entry;
      const payload = { message, user: strangerSender(room, from), roomId: room.id };
      for (const member of room.members) {
        if (member !== from) connections.push(member, 'message', payload);
      }
    });
    world.events.on('blocked', ({ by, member }) => {
      for (const room of world.rooms.all)
        if (room.members.includes(by) && room.members.includes(member)) this.leave(by, room);
    });
    world.events.on('left', ({ member }) => {
      this.forget(member);
      for (const room of world.rooms.all)
        if (room.members.includes(member)) this.leave(member, room);
    });
  }

  serve(socket: Socket, member: Member): void {
    this.absences.get(member)?.();
    // The news may have gone to a connection that was lost.
    for (const [room, leaver] of this.leavers) {
      const isAlone = leaver !== member && room.members.includes(member);
      if (isAlone && this.isOpen(room)) socket.emit('leave', { roomId: room.id });
    }
    handle(socket, member, {
      'join-pool': () => this.join(member),
      leave: ({ roomId }) => this.leave(member, this.world.rooms.of(member, roomId)),
      disconnect: () => {
        if (this.connections.has(member)) return;
        this.forget(member);
        const vanish = () => this.vanish(member);
        this.absences.set(member, this.world.clock.after(SILENCE_MS, vanish));
      },
    });
  }

  /** Whoever has disappeared has not left, and finds the conversation when they come back. */
  private vanish(member: Member): void {
    this.absences.delete(member);
    for (const room of this.world.rooms.all) {
      if (room.members.includes(member) && this.isOpen(room)) this.tellGone(member, room);
    }
  }

  private isOpen = ({ kind, endsAt = 0 }: Room) =>
    kind === 'random_text' && endsAt > this.world.clock.now();

  /** Whoever has written with somebody before would have a second conversation with them. */
  private areStrangers = (one: Member, other: Member) =>
    mayMatch(this.world, one, other) && !this.world.rooms.between(one, other);

  private forget(member: Member) {
    this.pool = this.pool.filter((other) => other !== member);
  }

  private join(member: Member): void {
    this.forget(member);
    const others = visibleTo(this.world, member).filter((other) =>
      this.areStrangers(member, other),
    );
    const begun = this.world.rooms.all.find(
      (room) =>
        room.members.includes(member) &&
        this.isOpen(room) &&
        !this.leavers.has(room) &&
        room.members.some((other) => others.includes(other)),
    );
    // A repeated request means the news got lost.
    if (begun) {
      this.tellMatch(begun, member);
      return;
    }
    const partner = this.pool.find((other) => others.includes(other));
    if (partner) {
      this.pair(member, partner);
      return;
    }
    this.pool.push(member);
    this.world.clock.after(RESIDENT_AFTER_MS, () => {
      const resident = others.find(
        (other) => this.world.residents.has(other) && mayMeet(this.world, member, other),
      );
      if (resident && this.pool.includes(member)) this.pair(member, resident);
    });
  }

  private leave(member: Member, room: Room): void {
    if (!this.isOpen(room)) return;
    this.leavers.set(room, member);
    this.world.clock.after(this.lengthMs, () => this.leavers.delete(room));
    this.tellGone(member, room);
  }

  private tellGone(member: Member, room: Room): void {
    for (const other of room.members) {
      if (other !== member) this.connections.push(other, 'leave', { roomId: room.id });
    }
  }

  private pair(...members: [Member, Member]): void {
    const { world, lengthMs } = this;
    const room = world.rooms.create('random_text', members, {
      endsAt: world.clock.now() + lengthMs,
    });
    for (const member of members) {
      this.forget(member);
      this.tellMatch(room, member);
      if (world.residents.has(member))
        world.clock.after(lengthMs + DECIDING_MS, () => {
          if (mayMeet(world, ...members)) world.rooms.decide(room, member, true);
        });
    }
  }

  private tellMatch(room: Room, member: Member): void {
    const partner = partnerRecord(this.world, room, member);
    this.connections.push(member, 'matched', {
      roomId: room.id,
      endTime: room.endsAt,
      matchedUserId: partner.id,
      matchedUser: partner,
    });
  }
}
