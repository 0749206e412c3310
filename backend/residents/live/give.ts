import type { Database } from '../../realtime/database/Database';
import { sayIn } from '../../realtime/live/rooms';
import { givenGift } from '../../records/gift';
import type { Member } from '../../world/Member';
import type { Present } from '../../world/presents';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';

/** A resident gives the host of a live room something. Their cans stay as many as they were. */
export function give(
  world: World,
  live: Database,
  { stream, by, present }: { stream: Stream; by: Member; present: Present },
): void {
  if (stream.endedAt || !world.members.has(by)) return;
  const to = stream.host;
  // Clans live on what is done by those who come and go.
  world.book.give(present, { work: 'stream', from: by, to, stream, clan: undefined });
  sayIn(live, stream, by, { type: 'gift', ...givenGift(world, stream, { present, to }) });
}
