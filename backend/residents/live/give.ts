import type { Database } from '../../realtime/database/Database';
import { sayIn } from '../../realtime/live/rooms';
import { givenGift } from '../../records/gift';
import type { Member } from '../../world/Member';
import { likesFor, type Present } from '../../world/presents';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';

/** A resident gives the host of a live room something. Their cans stay as many as they were. */
export function give(
  world: World,
  live: Database,
  { stream, by, present }: { stream: Stream; by: Member; present: Present },
): void {
  if (stream.endedAt) return;
  const { events, wallet } = world;
  const to = stream.host;
  wallet.earn(to, 'stream', present.coin, { from: by });
  stream.likes += likesFor(present.coin);
  events.emit('streamLiked', { stream });
  events.emit('given', { stream, by, to, present });
  sayIn(live, stream, by, { type: 'gift', ...givenGift(world, stream, { present, to }) });
}
