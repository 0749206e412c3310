import type { Member } from './Member';
import { maySee } from './meeting';
import type { Entry, Room } from './Rooms';
import type { World } from './World';

/**
 * Whether an entry is for this reader: not in a clan, where it goes on without them, what somebody writes whom they have
 * blocked, and nowhere a call into such a host's live room.
 */
export const isFor = (world: World, reader: Member, { from, stream }: Entry): boolean =>
  maySee(world, reader, from) && (!stream || maySee(world, reader, stream.host));

/** What the member reads of a conversation. */
export const entriesFor = (world: World, reader: Member, { entries }: Room): Entry[] =>
  entries.filter((entry) => isFor(world, reader, entry));

/** The newest that they read of it. */
export const latestFor = (world: World, reader: Member, { entries }: Room): Entry | undefined =>
  entries.findLast((entry) => isFor(world, reader, entry));

/** How much of it is new to them. */
export const unreadBy = (world: World, reader: Member, room: Room): number | undefined =>
  world.rooms.unread(room, reader, (entry) => isFor(world, reader, entry));
