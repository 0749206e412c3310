/*
 * Counts the arrivals and followers of a stream, and stores the host's figures so that they
 * outlast the app. Counting begins at once. When the host's room opens, goOn adds the stored
 * figures if the host has come back to the same stream, and from then on passes changes to a
 * throttled save.
 */
import { Constants } from '@/core/Constants';
import { createSlice } from '@/core/createSlice';
import { setAsyncStorageItem } from '@/core/keep';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { SECOND } from '@/core/time/units';
import { storage } from '@/platform/storage';
import type { MessageType } from '@/realtime/liveMessages';
import type { RoomMessage } from '../../messages/ChatLine';
import type { LiveRoom } from '../../room/Room';

/**
 * The id tells which stream the figures belong to, and startedAt is that stream's first start by
 * the service's clock, in milliseconds.
 */
interface Kept {
  id?: Id;
  startedAt: number;
  audience: number;
  followers: number;
}

const KEEP_MS = 10 * SECOND;

/**
 * Nothing stored reads as an empty object. Broken JSON rejects, and goOn then begins anew.
 */
const readKept = async (): Promise<Kept> =>
  JSON.parse((await storage.get(Constants.STREAM_TALLY)) ?? '{}');

/** What a stream has brought. A host whose app has ended, and who comes back to the stream, goes on counting. */
export function createTally(room: LiveRoom) {
  const { entry, clock, isHost, messages } = room;
  // Taken at creation, as the border between messages from before a return and new ones.
  const cameAt = serviceNow();
  const tally = createSlice({ audience: 0, followers: 0, earlierSeconds: 0 });

  /** Whoever comes into a room hears its newest message, which a host who is back has counted before. */
  const isNew = ({ messageUUID = '' }: RoomMessage) =>
    !entry.isRestore || Number(messageUUID.split('-').at(-1)) >= cameAt;
  const count = (type: MessageType, figure: 'audience' | 'followers') =>
    messages.count(type, (message) => {
      // The time of a message stands after the last hyphen of its id, so "5-1000" gives 1000.
      // After a return it counts only if that isn't before cameAt; a missing id reads as 0 and is
      // left out.
      if (isNew(message)) tally.change((now) => ({ [figure]: now[figure] + 1 }));
    });
  count('join', 'audience');
  count('follow', 'followers');

  async function goOn(): Promise<void> {
    const id = room.about.get().roomHistoryId;
    // The moment at which this visit's clock stood at zero. If the stored start is 600,000 ms
    // before it, earlierSeconds becomes 600.
    const here = serviceNow() - clock.get().seconds * SECOND;
    const kept = entry.isRestore ? await readKept().catch(() => undefined) : undefined;
    const before =
      kept && sameId(kept.id, id) ? kept : { startedAt: here, audience: 0, followers: 0 };
    const { startedAt } = before;
    // Adds to the figures instead of replacing them, since messages may have been counted while
    // the storage was read.
    tally.change(({ audience, followers }) => ({
      audience: audience + before.audience,
      followers: followers + before.followers,
      earlierSeconds: Math.max(0, Math.round((here - startedAt) / SECOND)),
    }));
    const keep = room.throttled(KEEP_MS, () => {
      const { audience, followers } = tally.get();
      void setAsyncStorageItem(Constants.STREAM_TALLY, { id, startedAt, audience, followers });
    });
    // Called once without any change, so that a stream nobody has joined yet leaves its start
    // behind, too.
    keep(true);
    tally.watch(() => keep(true));
  }

  // A guest's tally counts as well, but is neither read from storage nor saved.
  if (isHost) room.whenOpen(() => void goOn());
  return tally;
}
