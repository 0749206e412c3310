import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { isLiveRoomShown } from '@/core/session/liveRoom';
import type { Id } from '@/core/session/state';
import { createTurns } from '../createTurns';
import type { LiveRoom } from '../room/Room';
import { animatedGift, type Play, preparePlay } from './state/preparePlay';

declare module '../room/Room' {
  interface RoomParts {
    specialGifts: ReturnType<typeof createSpecialGifts>;
  }
}

const PAUSE_MS = 1_000;
/** A file that takes longer comes too late for the gift that was given. */
const PATIENCE_MS = 10_000;

/** The gifts that fill the stage, one after the other. Who doesn't look at the room misses them. */
export function createSpecialGifts(room: LiveRoom) {
  const plays = createTurns<Play>(room, ({ ms, document }) => ms + (document ? PAUSE_MS : 0));
  let last: { by?: Id; until: number } = { until: 0 };

  room.gifts.onGift(({ gift, user }) => {
    const now = Date.now();
    const record = animatedGift(String(gift?.name), room.about.get().regionId);
    if (!record || !isLiveRoomShown()) return;
    const { allow_combo, duration = 0 } = record.animation ?? {};
    // Of most gifts a run is seen once.
    if (!allow_combo && sameId(last.by, user?.id) && now <= last.until) return;
    if (!allow_combo) last = { by: user?.id, until: now + duration + PAUSE_MS };
    quietly(async () => {
      const play = await preparePlay(record);
      if (play && Date.now() - now < PATIENCE_MS && isLiveRoomShown()) plays.add(play);
    });
  });
  return plays;
}
