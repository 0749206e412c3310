import type { RoomMessage } from '../messages/ChatLine';
import { MessageType } from '../messages/MessageType';
import type { LiveRoom } from '../room/Room';
import { createTurns } from '../state/createTurns';

declare module '../room/Room' {
  interface RoomParts {
    marquees: ReturnType<typeof createMarquees>;
  }
}

const PLAY_MS = 13_500;
const SHORT_MS = 3_000;

const { GiftMarquee, GameMarquee, RedEnvolopeMarquee } = MessageType;
const { MonsterLastHitMarquee, MonsterHighAttackMarquee } = MessageType;
/** What every room hears of, the most welcome first. */
const kinds: readonly MessageType[] = [
  ...[GiftMarquee, GameMarquee, RedEnvolopeMarquee],
  ...[MonsterLastHitMarquee, MonsterHighAttackMarquee],
];

/** What happens in other rooms runs through this one, line after line. */
export function createMarquees(room: LiveRoom) {
  const turns = createTurns<RoomMessage>(
    room,
    ({ type }) => (type === MonsterHighAttackMarquee ? SHORT_MS : PLAY_MS),
    ({ type }) => kinds.indexOf(type),
  );
  for (const kind of kinds) room.messages.play(kind, turns.add);
  return turns;
}
