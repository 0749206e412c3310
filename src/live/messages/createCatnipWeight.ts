/*
 * Once the room opens, `load` fetches a table of rates into a store, and `get` looks up the host's
 * level there at the time of the call, so a change of level needs no new request.
 */
import { ApiClient } from '@/api/ApiClient';
import { createStore } from '@/core/createStore';
import { quietly } from '@/core/quietly';
import { isZHLanguage } from '@/core/session/languages';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    catnipWeight: ReturnType<typeof createCatnipWeight>;
  }
}

/** The host's earnings for a can: Taiwan has rates for hosts under contract, by their level. */
export function createCatnipWeight(room: LiveRoom) {
  const rates = createStore<Readonly<Record<string, unknown>>>({});
  async function load(): Promise<void> {
    const { roomHistoryId = '', regionId } = room.about.get();
    if (!isZHLanguage(regionId)) return;
    const client = ApiClient.sharedInstance();
    const known = await client.fetchStreamerCatnipWeightList({ room_history_id: roomHistoryId });
    // `Object` turns a missing answer into an empty table, so the lookup in `get` can't throw.
    rates.set(Object(known));
  }
  room.whenOpen(() => quietly(load));
  return {
    get(): number | undefined {
      const { streamerLevel } = room.hostInfo.standing.get().streamerLevel;
      // Level 3 reads the entry '3', a missing level the entry '0'. Until a table is loaded the
      // result is undefined.
      const rate = rates.get()[String(streamerLevel ?? 0)];
      return typeof rate === 'number' ? rate : undefined;
    },
  };
}
