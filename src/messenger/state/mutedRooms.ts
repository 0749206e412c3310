import { setAsyncStorageItem } from '@/core/keep';
import { forgetAtLogout } from '@/core/session/forget';
import type { Id } from '@/core/session/state';
import { Room } from '@/models/Room';
import { storage } from '@/platform/storage';

const MUTED_KEY = 'MUTED_ROOMS';

/** The ids of muted conversations. */
const muted = new Set<string>();
const store = () => setAsyncStorageItem(MUTED_KEY, [...muted].join(','));
forgetAtLogout(() => {
  muted.clear();
  return store();
});

/** Loads the last start's state, until the service sends a new one. */
export async function loadMutedRooms(): Promise<void> {
  const stored = await storage.get(MUTED_KEY).catch(() => null);
  for (const id of stored?.split(',') ?? []) muted.add(id);
}

export const isMuted = (id?: Id) => muted.has(String(id));

type Known = { id?: Id } & Partial<Pick<Room, 'state' | 'isGroupRoom' | 'isRandomTextRoom'>>;

/** Notes which conversations of two are muted. The other kinds number their rooms separately. */
export function learnStates(rooms: readonly Known[]): void {
  const before = [...muted].join(',');
  for (const { id, state, isGroupRoom, isRandomTextRoom } of rooms) {
    if (isGroupRoom || isRandomTextRoom) continue;
    if (state === Room.State.Block) muted.add(String(id));
    else muted.delete(String(id));
  }
  if ([...muted].join(',') !== before) store();
}
