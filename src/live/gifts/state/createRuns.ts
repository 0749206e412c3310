import type { RoomMessage } from '../../messages/ChatLine';
import type { LiveRoom } from '../../room/Room';

const RUN_MS = 2_000;

/** Counts equal gifts that a member gives in quick succession. `end` gets the last one and the count. */
export function createRuns(room: LiveRoom, end: (last: RoomMessage, count: number) => void) {
  const runs = new Map<string, { count: number; stop: () => void }>();
  /** Answers the present length of the run. */
  return (message: RoomMessage): number => {
    const key = `${message.user?.id} ${message.gift?.name}`;
    const run = runs.get(key);
    run?.stop();
    const count = (run?.count ?? 0) + 1;
    const stop = room.after(RUN_MS, () => {
      runs.delete(key);
      end(message, count);
    });
    runs.set(key, { count, stop });
    return count;
  };
}
