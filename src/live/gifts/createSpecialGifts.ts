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
/** A gift whose files take longer is not played. */
const PATIENCE_MS = 10_000;

interface GivenPlay extends Play {
  /** Given by this member. */
  isOwn: boolean;
}

/**
 * Gifts that play on the whole stage, one after the other, only while the room is in view. The member's own gift plays
 * at once: in a lively room it would otherwise wait for all others.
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
      // Most gifts play once for a run.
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
