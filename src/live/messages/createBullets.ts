import { createStore } from '@/core/createStore';
import { liveRoom } from '@/core/session/liveRoom';
import type { User } from '@/models/User';
import { runningTime } from '@/platform/runningTime';
import type { LiveRoom } from '../room/Room';
import { isLow } from '../state/lowScreen';
import type { RoomMessage } from './ChatLine';
import { emptyLanes, join, type Lanes, land } from './state/lanes';

declare module '../room/Room' {
  interface RoomParts {
    bullets: ReturnType<typeof createBullets>;
  }
}

export type BulletKind = NonNullable<User['bulletsInfo']>[number];

/** A comment that somebody has paid for, so that everybody sees it. */
interface BulletComment extends RoomMessage, Partial<BulletKind> {
  message?: string;
}

export const FLIGHT_MS = 15_000;
/** Under more of them a low screen would show nothing of the conversation. */
const LANES = isLow ? 2 : 3;

export interface Flight {
  readonly comment: BulletComment;
  readonly number: number;
  /** Milliseconds; 0 while it waits. */
  startedAt: number;
}

/** The comments that cross the room, each once. They land by the clock: nobody has to have watched them. */
export function createBullets(room: LiveRoom) {
  const lanes = createStore<Lanes<Flight>>(emptyLanes(LANES));
  let number = 0;

  function take(next: Lanes<Flight>): void {
    for (const flight of next.flying) {
      if (!flight || flight.startedAt) continue;
      flight.startedAt = runningTime();
      room.after(FLIGHT_MS, () => take(land(lanes.get(), flight)));
    }
    lanes.set(next);
  }
  function add(comment: BulletComment): void {
    // Whoever comes back to the room has nothing from earlier flying at them.
    if (liveRoom.get().phase === 'minimized') return;
    number += 1;
    take(join(lanes.get(), { comment, number, startedAt: 0 }));
  }
  room.messages.play('BulletComment', add);
  return { use: lanes.use, add };
}
