/*
 * Builds all parts on a bare room and compares the message types they register with the table of
 * live messages.
 */
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { liveMessages, type MessageType } from '@/realtime/liveMessages';
import { type LiveRoom, RoomCore } from './room/Room';
import { roomParts } from './roomParts';

it('plays every message that does not stand in the conversation', () => {
  jest.useFakeTimers();
  session.user = Object.assign(new User(), { id: 7 });
  const room = new RoomCore({ user: new User() }, {} as Navigator) as LiveRoom;
  const played = new Set<MessageType>();
  for (const [name, create] of Object.entries(roomParts)) {
    Object.assign(room, { [name]: create(room) });
    // `messages` is replaced as soon as it exists, so that the parts created after it register
    // with the recorder. Parts created earlier can't be recorded at their creation.
    if (name !== 'messages') continue;
    room.messages.play = (type) => void played.add(type);
    // A type that is merely counted is taken as played too.
    room.messages.count = room.messages.play;
  }
  const kinds = Object.keys(liveMessages) as MessageType[];
  expect(kinds.filter((kind) => liveMessages[kind].line !== 'now' && !played.has(kind))).toEqual(
    [],
  );
  room.close();
  jest.useRealTimers();
});
