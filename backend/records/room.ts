import type { Member } from '../world/Member';
import { type Entry, isAnonymous, type Room, type RoomKind } from '../world/Rooms';
import type { World } from '../world/World';
import { entryRecord } from './entry';
import { memberRecord } from './member';
import { strangerRecord } from './stranger';

export const otherIn = (room: Room, member: Member): Member =>
  room.members.find((other) => other !== member) ?? member;

/** The other one, as far as the member may know them. */
export function partnerRecord(world: World, room: Room, me: Member) {
  const other = otherIn(room, me);
  return isAnonymous(room)
    ? strangerRecord(world, room, me, other)
    : memberRecord(world, me, other);
}

/** Blocking the other one removes the conversation, but not that of a clan. */
export const isGone = (world: World, room: Room, me: Member): boolean =>
  room.kind !== 'clan' && world.relations.has('block', me, otherIn(room, me));

/** Whether nobody is left to read the member's messages. */
export function isClosed({ members, relations }: World, room: Room, me: Member): boolean {
  const other = otherIn(room, me);
  return (
    room.kind !== 'clan' && (!members.all.includes(other) || relations.has('block', other, me))
  );
}

const stateFor = (world: World, room: Room, member: Member): string => {
  if (isClosed(world, room, member)) return 'be_unfriended';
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
  return {
    id: room.id,
    mode: modes[room.kind],
    state: stateFor(world, room, me),
    is_pro: room.host === me,
    is_free: room.kind !== 'professional',
    ...(!isAnonymous(room) && {
      liked: world.relations.has('like', me, other),
      liked_by_other: world.relations.has('like', other, me),
    }),
    ...(textRoom && {
      is_random_text_room: true,
      room_state: room.endsAt && room.endsAt < world.clock.now() ? 'locked' : 'available',
    }),
  };
};

const previews: Partial<Record<Entry['kind'], string>> = {
  like: '👋',
  present: '🎁',
  matched: '🎉',
};

/** When something last happened in it. */
export const changedAt = ({ entries, since }: Room): number => entries.at(-1)?.at ?? since;

export function roomRecord(world: World, room: Room, me: Member) {
  const entry = room.entries.at(-1);
  const latest = entry && entryRecord(world, entry, me);
  const clan = room.kind === 'clan' ? world.clans.of(me) : undefined;
  return {
    ...roomHead(world, room, me),
    other: partnerRecord(world, room, me),
    unread_count: world.rooms.unread(room, me),
    updated_at: world.clock.text(changedAt(room)),
    detail: latest?.message ?? (entry && previews[entry.kind]) ?? '',
    latest_room_history: latest,
    ...(clan && { is_group_room: true, name: clan.name, group_picture: clan.picture }),
  };
}
