import { entryKinds } from '@/models/entryKinds';
import type { Member } from '../world/Member';
import { maySee } from '../world/meeting';
import type { Present } from '../world/presents';
import { type Entry, isAnonymous, type Room } from '../world/Rooms';
import type { World } from '../world/World';
import { say, wordsFor } from '../world/words';
import { strangerSender } from './stranger';

/** The little of a member that an entry carries. */
export const senderRecord = ({ id, name, gender, picture }: Member) => ({
  id,
  name,
  gender,
  picture,
});

/** Calls into a live room. */
const toOwn = say('Come to my live room!', '來我的直播間坐坐吧！', '제 라이브에 놀러 오세요!');
const toRoomOf = ({ name }: Member) =>
  say(
    `Come with me to ${name}’s live room!`,
    `一起去 ${name} 的直播間吧！`,
    `${name}님의 라이브에 같이 가요!`,
  );

const presentFor = ({ name }: Member, { title }: Pick<Present, 'title'>) =>
  say(`For ${name}: ${title.en}`, `給 ${name}：${title.zh}`, `${name}님에게: ${title.ko}`);

/** What an entry says to this reader. Those that call into a live room say it in the reader's language. */
export const contentFor = (
  world: World,
  { stream, from, to, present, ...entry }: Entry,
  reader: Member,
) => ({
  ...entry,
  ...(present && { present: { ...present, gift_name: wordsFor(reader, present.title) } }),
  // Others in the clan have to see for whom it is.
  ...(to &&
    present &&
    maySee(world, reader, to) && { message: wordsFor(reader, presentFor(to, present)) }),
  ...(stream && {
    message: wordsFor(reader, stream.host === from ? toOwn : toRoomOf(stream.host)),
    streamer_info: senderRecord(stream.host),
  }),
});

/** An entry as the newest one of a room shows it, with its kind as a word. */
export function entryRecord(world: World, entry: Entry, reader: Member) {
  const { id, key, kind, at, call, ...rest } = contentFor(world, entry, reader);
  const { from } = entry;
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
  };
}

/** An entry in a page of the conversation, as the member reads it. */
export function historyRecord(world: World, room: Room, entry: Entry, reader: Member) {
  const others = room.members.filter((member) => member !== entry.from);
  const kind = entryKinds[entry.kind][room.kind === 'clan' ? 'clan' : 'pair'];
  const stranger =
    isAnonymous(room) && entry.from !== reader ? strangerSender(room, entry.from) : undefined;
  return {
    ...entryRecord(world, entry, reader),
    ...(stranger && { user_id: stranger.id, user: stranger }),
    key: entry.from === reader ? entry.key : undefined,
    room_type: kind?.[0],
    is_read: others.some((member) => (room.read.get(member) ?? 0) >= entry.id),
  };
}
