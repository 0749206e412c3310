import { createSlice } from '@/core/createSlice';
import type { LiveRoom } from './Room';

declare module './Room' {
  interface RoomParts {
    connection: ReturnType<typeof createConnection>;
  }
}

/** Shorter interruptions are not shown. */
const GAP_MS = 3_000;

/** Whether the member has lost the connection to the room: its silence would look like the host's. */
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
