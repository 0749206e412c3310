import { Constants } from '@/core/Constants';
import { createSlice } from '@/core/createSlice';
import { setAsyncStorageItem } from '@/core/keep';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { SECOND } from '@/core/time/units';
import { storage } from '@/platform/storage';
import type { LiveRoom } from '../../room/Room';

interface Kept {
  id?: Id;
  startedAt: number;
  audience: number;
  followers: number;
}

const KEEP_MS = 10 * SECOND;

const readKept = async (): Promise<Kept> =>
  JSON.parse((await storage.get(Constants.STREAM_TALLY)) ?? '{}');

/** What a stream has brought. A host whose app has ended, and who comes back to the stream, goes on counting. */
export function createTally(room: LiveRoom) {
  const { entry, clock, isHost } = room;
  const tally = createSlice({ audience: 0, followers: 0, messageCount: 0, earlierSeconds: 0 });

  async function goOn(): Promise<void> {
    const id = room.about.get().roomHistoryId;
    const here = serviceNow() - clock.get().seconds * SECOND;
    const kept = entry.isRestore ? await readKept().catch(() => undefined) : undefined;
    const before =
      kept && sameId(kept.id, id) ? kept : { startedAt: here, audience: 0, followers: 0 };
    const { startedAt } = before;
    tally.change(({ audience, followers }) => ({
      audience: audience + before.audience,
      followers: followers + before.followers,
      earlierSeconds: Math.max(0, Math.round((here - startedAt) / SECOND)),
    }));
    const keep = room.throttled(KEEP_MS, () => {
      const { audience, followers } = tally.get();
      void setAsyncStorageItem(Constants.STREAM_TALLY, { id, startedAt, audience, followers });
    });
    keep(true);
    tally.watch(() => keep(true));
  }

  if (isHost) room.whenOpen(() => void goOn());
  return tally;
}
