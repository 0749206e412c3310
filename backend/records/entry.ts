import type { Member } from '../world/Member';
import type { Entry, EntryKind, Room } from '../world/Rooms';
import type { World } from '../world/World';

/** How pages of a conversation number the kinds of entries: between two members, and in a clan. */
const pairKinds: Record<EntryKind, number> = {
  message: 4,
  picture: 15,
  audio: 5,
  gift: 6,
  present: 13,
  like: 7,
  call: 3,
  video_call: 14,
  share_streaming: 18,
  matched: 17,
  donation: 0,
};
const clanKinds: Partial<Record<EntryKind, number>> = {
  message: 0,
  gift: 1,
  picture: 2,
  present: 3,
  donation: 4,
  share_streaming: 6,
};

/** The little of a member that an entry carries. */
export const senderRecord = ({ id, name, gender, picture }: Member) => ({
  id,
  name,
  gender,
  picture,
});

/** An entry as the newest one of a room shows it, with its kind as a word. */
export function entryRecord(world: World, { id, kind, from, at, call, streamer, ...rest }: Entry) {
  const { text } = world.clock;
  const time = (moment: number | undefined) => moment && text(moment);
  const started = call?.answeredAt;
  const ended = time(call?.endedAt);
  return {
    id,
    room_type: kind,
    user_id: from.id,
    user: senderRecord(from),
    created_at: text(at),
    updated_at: text(call?.endedAt ?? at),
    ...rest,
    ...(call && {
      connection: 'agora',
      roomname: call.roomname,
      call_time: text(call.placedAt),
      accept_time: time(started),
      hangup_time: started ? ended : undefined,
      stop_time: started ? undefined : ended,
      decline_time: call.ending === 'decline' ? ended : undefined,
    }),
    ...(streamer && { streamer_info: senderRecord(streamer) }),
  };
}

/** The same in a page of the conversation. */
export function historyRecord(world: World, room: Room, entry: Entry) {
  const others = room.members.filter((member) => member !== entry.from);
  const numbers = room.kind === 'clan' ? clanKinds : pairKinds;
  return {
    ...entryRecord(world, entry),
    room_type: numbers[entry.kind],
    is_read: others.some((member) => (room.read.get(member) ?? 0) >= entry.id),
  };
}
