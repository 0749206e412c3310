import { createStore } from '@/core/createStore';
import { liveRoom } from '@/core/session/liveRoom';
import type { User } from '@/models/User';
import { runningTime } from '@/platform/runningTime';
import type { LiveRoom } from '../room/Room';
import { isLow } from '../state/lowScreen';
import type { RoomMessage } from './ChatLine';
import { emptyLanes, join, keepOnly, type Lanes, land } from './state/lanes';

declare module '../room/Room' {
  interface RoomParts {
    bullets: ReturnType<typeof createBullets>;
  }
}

export type BulletKind = NonNullable<User['bulletsInfo']>[number];

/** A paid comment that flies through the room. */
interface BulletComment extends RoomMessage, Partial<BulletKind> {
  message?: string;
}

export const FLIGHT_MS = 15_000;
/** More lanes would hide the conversation on low screens. */
const LANES = isLow ? 2 : 3;

export interface Flight {
  readonly comment: BulletComment;
  readonly number: number;
  /** Milliseconds; 0 while it waits. */
  startedAt: number;
}

/** Paid comments, each flying once. They end by the clock, whether or not they were shown. */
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
    // Comments during the minimized time are not shown later.
    if (liveRoom.get().phase === 'minimized') return;
    number += 1;
    take(join(lanes.get(), { comment, number, startedAt: 0 }));
  }
  room.messages.play('BulletComment', add);
  room.messages.onHidden(() =>
    take(keepOnly(lanes.get(), ({ comment }) => !room.messages.isHidden(comment))),
  );
  return { use: lanes.use, add };
}
