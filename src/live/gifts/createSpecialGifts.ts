import type { GiftRecord } from '@/core/config/gifts';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { isLiveRoomShown } from '@/core/session/liveRoom';
import { equalMe } from '@/core/session/member';
import type { Id } from '@/core/session/state';
import { runningTime } from '@/platform/runningTime';
import type { LiveRoom } from '../room/Room';
import { createTurns } from '../state/createTurns';
import { animatedGift, type Play, preparePlay } from './state/preparePlay';

declare module '../room/Room' {
  interface RoomParts {
    specialGifts: ReturnType<typeof createSpecialGifts>;
  }
}

const PAUSE_MS = 1_000;
/** A file that takes longer comes too late for the gift that was given. */
const PATIENCE_MS = 10_000;

interface GivenPlay extends Play {
  /** The member has given it. */
  isOwn: boolean;
}

/**
 * The gifts that fill the stage, one after the other. Who doesn't look at the room misses them. What the member gives is
 * seen at once: in a lively room it would come after all that others have given, when nobody remembers it.
 */
export function createSpecialGifts(room: LiveRoom) {
  const plays = createTurns<GivenPlay>(
    room,
    ({ ms, document }) => ms + (document ? PAUSE_MS : 0),
    ({ isOwn }) => (isOwn ? 0 : 1),
  );
  let last: { by?: Id; until: number } = { until: 0 };

  async function show(gift: GiftRecord, by?: Id): Promise<void> {
    const since = runningTime();
    const play = await preparePlay(gift);
    const now = runningTime();
    if (!play || now - since > PATIENCE_MS || !isLiveRoomShown()) return;
    if (!gift.animation?.allow_combo) {
      // Of most gifts a run is seen once.
      if (sameId(last.by, by) && now <= last.until) return;
      last = { by, until: now + play.ms + PAUSE_MS };
    }
    const isOwn = equalMe({ id: by });
    plays.add({ ...play, isOwn });
    if (isOwn && !plays.get()?.entry.isOwn) plays.next();
  }
  room.gifts.onGift(({ gift, user }) => {
    const record = animatedGift(String(gift?.name), room.about.get().regionId);
    if (record && isLiveRoomShown()) quietly(() => show(record, user?.id));
  });
  return plays;
}
