/*
 * Describes rooms as one member sees them. roomHead gives the fields shared with other records,
 * and roomRecord adds the partner or clan, the unread count and the latest entry. What is told of
 * the other one depends on the kind of room, on blocks and on whether it is anonymous.
 */
import type { Member } from '../world/Member';
import { maySee } from '../world/meeting';
import { type Entry, isAnonymous, type Room, type RoomKind } from '../world/Rooms';
import { latestFor, unreadBy } from '../world/reading';
import type { World } from '../world/World';
import { entryRecord } from './entry';
import { memberRecord } from './member';
import { strangerRecord } from './stranger';

/**
 * A member alone in a room gets themselves, so callers needn't handle a missing partner. In a clan
 * it is merely the first of the others, which is why the checks on a partner leave clans out.
 */
export const otherIn = (room: Room, member: Member): Member =>
  room.members.find((other) => other !== member) ?? member;

/** The other one, as far as the member may know them. */
export function partnerRecord(world: World, room: Room, me: Member) {
  const other = otherIn(room, me);
  return isAnonymous(room)
    ? strangerRecord(world, room, me, other)
    : memberRecord(world, me, other);
}

/** The conversation goes with the other one's account, and when the member blocks them. That of a clan stays. */
export const isGone = (world: World, room: Room, me: Member): boolean =>
  room.kind !== 'clan' && !maySee(world, me, otherIn(room, me));

/**
 * The first match wins: an account that is gone comes before a block by the other one, and that
 * before the member's own muting, which is sent as 'block'.
 */
const stateFor = ({ members, relations }: World, room: Room, member: Member): string => {
  const other = otherIn(room, member);
  if (room.kind !== 'clan' && !members.has(other)) return 'left';
  if (room.kind !== 'clan' && relations.has('block', other, member)) return 'be_unfriended';
  return room.muted.has(member) ? 'block' : 'normal';
};

const modes: Record<RoomKind, string> = {
  normal: 'normal',
  random_text: 'normal',
  clan: 'professional',
  professional: 'professional',
  studio: 'professional',
};

/** The fields of a room that its list, a conversation and a call share. */
export const roomHead = (world: World, room: Room, me: Member) => {
  const other = otherIn(room, me);
  const textRoom = room.kind === 'random_text';
  // In an anonymous room the likes and the spotlight are left out as keys, not sent as false. A
  // text room without an end stays available.
  return {
    id: room.id,
    mode: modes[room.kind],
    state: stateFor(world, room, me),
    is_pro: room.host === me,
    is_free: room.kind !== 'professional',
    ...(!isAnonymous(room) && {
      is_from_spotlight_period: room.kind !== 'clan' && world.spotlights.wasOn(other, room.since),
      liked: world.relations.has('like', me, other),
      liked_by_other: world.relations.has('like', other, me),
    }),
    ...(textRoom && {
      is_random_text_room: true,
      room_state: room.endsAt && room.endsAt < world.clock.now() ? 'locked' : 'available',
    }),
  };
};

/**
 * Stand in for entries that have no message; kinds not listed give an empty text.
 */
const previews: Partial<Record<Entry['kind'], string>> = {
  like: '👋',
  present: '🎁',
  matched: '🎉',
};

/** When something last happened in it. */
export const changedAt = ({ entries, since }: Room): number => entries.at(-1)?.at ?? since;

export function roomRecord(world: World, room: Room, me: Member) {
  // An empty room has no entry: its time is then that of its beginning, and its detail empty.
  const entry = latestFor(world, me, room);
  const latest = entry && entryRecord(world, entry, me);
  const clan = room.kind === 'clan' ? world.clans.of(me) : undefined;
  return {
    ...roomHead(world, room, me),
    other: clan ? undefined : partnerRecord(world, room, me),
    unread_count: unreadBy(world, me, room),
    updated_at: world.clock.text(entry?.at ?? room.since),
    detail: latest?.message ?? (entry && previews[entry.kind]) ?? '',
    latest_room_history: latest,
    ...(clan && { is_group_room: true, name: clan.name, group_picture: clan.picture }),
  };
}
