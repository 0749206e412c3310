/*
 * Feeds five kinds of room messages into one list of turns, with a playing time and a rank for
 * each message. Messages that become hidden are taken out again.
 */
import type { MessageType } from '@/realtime/liveMessages';
import type { RoomMessage } from '../messages/ChatLine';
import type { LiveRoom } from '../room/Room';
import { createTurns } from '../state/createTurns';

declare module '../room/Room' {
  interface RoomParts {
    marquees: ReturnType<typeof createMarquees>;
  }
}

const PLAY_MS = 13_500;
const SHORT_MS = 3_000;

/** The news for all rooms, the most important first. */
const kinds: readonly MessageType[] = [
  'gift_marquee',
  'game_marquee',
  'redEnvolope_marquee',
  'monster_last_hit_marquee',
  'monster_high_attack_marquee',
];

/** Shows news from other rooms, line after line. */
export function createMarquees(room: LiveRoom) {
  // The last function gives the rank: 0 for `gift_marquee`, 4 for `monster_high_attack_marquee`,
  // which also gets the shorter time of 3 seconds.
  const turns = createTurns<RoomMessage>(
    room,
    ({ type }) => (type === 'monster_high_attack_marquee' ? SHORT_MS : PLAY_MS),
    ({ type }) => kinds.indexOf(type),
  );
  for (const kind of kinds) room.messages.play(kind, turns.add);
  room.messages.onHidden(() => turns.keepOnly((message) => !room.messages.isHidden(message)));
  return turns;
}
