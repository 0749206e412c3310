import { createSlice } from '@/core/createSlice';
import type { LiveRoom } from './Room';

declare module './Room' {
  interface RoomParts {
    connection: ReturnType<typeof createConnection>;
  }
}

/** Shorter gaps close before anybody would have read of them. */
const GAP_MS = 3_000;

/** Whether the member is cut off from the room. They would take its silence for that of the host. */
export function createConnection(room: LiveRoom) {
  const state = createSlice({ isLost: false });
  let stop = () => {};
  room.hear({
    RadioRoomConnection(isThere) {
      stop();
      if (isThere) state.change({ isLost: false });
      else stop = room.after(GAP_MS, () => state.change({ isLost: true }));
    },
  });
  return state;
}
