/*
 * Holds the paged list of a room's listeners and decides when to load it again. refresh returns
 * early while the last successful load is at most a minute old. Blocking somebody takes them out
 * of the list at once, while unblocking makes the next refresh load it again.
 */
import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import type { User } from '@/models/User';
import { runningTime } from '@/platform/runningTime';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    viewers: ReturnType<typeof createViewers>;
  }
}

const LIMIT = 30;
const FRESH_MS = 60_000;

/** The listeners. The loaded list stays for the visit, and is renewed when it is old. */
export function createViewers(room: LiveRoom) {
  const list = createPagedList<User>({
    async fetch(page) {
      const { roomHistoryId: room_history_id } = room.about.get();
      if (room_history_id === undefined) return [];
      return (
        (await ApiClient.sharedInstance().fetchJoinedUsers({ ...page, room_history_id })) ?? []
      );
    },
    keyOf: ({ id }) => id,
    limit: LIMIT,
  });
  let loadedAt = 0;
  room.hear({
    blockUserChanged: list.remove,
    UserUnblocked() {
      // The list's age becomes infinite, so it counts as old at any time.
      loadedAt = Number.NEGATIVE_INFINITY;
    },
  });
  return {
    list,
    async refresh(): Promise<void> {
      if (runningTime() - loadedAt <= FRESH_MS) return;
      // Without a room id, fetch returns an empty page that looks like a success. Counting it as
      // fresh would hold back the real listeners for a minute.
      const isKnown = room.about.get().roomHistoryId !== undefined;
      const isFirst = list.get().status === 'loading';
      const hasCome = await (isFirst ? list.start() : list.load());
      if (hasCome && isKnown) loadedAt = runningTime();
    },
  };
}
