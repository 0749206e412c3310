import { createStore } from '@/core/createStore';
import { liveRoom } from '@/core/session/liveRoom';
import type { LiveRoom } from '../../room/Room';
import type { ChatLine, RoomMessage } from '../ChatLine';

/** The number of lines kept, smaller while the room is minimized. */
const LONGEST = 120;
const WAITING = 80;

/** The lines of a room's conversation, the newest last. */
export function createLines(room: LiveRoom) {
  const lines = createStore<readonly ChatLine[]>([]);
  let queue: ChatLine[] = [];
  let count = 0;

  function lineOf(message: RoomMessage): ChatLine {
    count += 1;
    return { ...message, key: String(count) };
  }
  function add(added: readonly ChatLine[]): void {
    const limit = liveRoom.get().phase === 'minimized' ? WAITING : LONGEST;
    if (added.length > 0) lines.set([...lines.get(), ...added].slice(-limit));
  }
  room.everySecond(() => {
    const added = queue;
    queue = [];
    add(added);
  });

  return {
    lines,
    show: (...messages: RoomMessage[]) => add(messages.map(lineOf)),
    /** Lines from before the member came stand above all others. */
    showBefore: (messages: readonly RoomMessage[]) =>
      lines.set([...messages.map(lineOf), ...lines.get()].slice(-LONGEST)),
    /** New lines are drawn together once a second, however many they are. */
    append: (message: RoomMessage) => void queue.push(lineOf(message)),
    keepOnly(stays: (line: ChatLine) => boolean): void {
      queue = queue.filter(stays);
      lines.set(lines.get().filter(stays));
    },
  };
}
