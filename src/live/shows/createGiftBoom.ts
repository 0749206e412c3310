import { createStore } from '@/core/createStore';
import { equalMe } from '@/core/session/member';
import { runningTime } from '@/platform/runningTime';
import type { LiveRoom } from '../room/Room';
import { endOf, type GiftLanes, HOLD_MS, withGift, withoutOld } from './state/giftLanes';

declare module '../room/Room' {
  interface RoomParts {
    giftBoom: ReturnType<typeof createGiftBoom>;
  }
}

/** The gifts that are given just now. While the member gives, others wait in the conversation. */
export function createGiftBoom(room: LiveRoom) {
  const lanes = createStore<GiftLanes>([undefined, undefined]);
  let ownUntil = 0;
  let stop = () => {};

  function tidy() {
    stop();
    const now = runningTime();
    const left = withoutOld(lanes.get(), now);
    lanes.set(left);
    const ends = left.flatMap((run) => (run ? [endOf(run)] : []));
    if (ends.length > 0) stop = room.after(Math.min(...ends) - now, tidy);
  }

  room.gifts.onGift((message, count) => {
    const isOwn = equalMe(message.user);
    const at = runningTime();
    if (isOwn) ownUntil = at + HOLD_MS;
    else if (at < ownUntil) return;
    lanes.set(withGift(withoutOld(lanes.get(), at), { message, count, isOwn, at }));
    tidy();
  });
  return lanes;
}
