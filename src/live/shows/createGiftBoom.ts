/*
 * Merges the room's gifts into two lanes and publishes them through a store. `lanes` is the
 * working copy: each accepted gift changes it at once, while `shown` follows immediately for the
 * member's own gifts and throttled for those of others. After each accepted gift a single timer is
 * set anew for the earliest end of a run.
 */
import { createStore } from '@/core/createStore';
import { equalMe } from '@/core/session/member';
import { runningTime } from '@/platform/runningTime';
import type { LiveRoom } from '../room/Room';
import { endOf, type GiftLanes, HOLD_MS, keepOnly, withGift, withoutOld } from './state/giftLanes';

declare module '../room/Room' {
  interface RoomParts {
    giftBoom: ReturnType<typeof createGiftBoom>;
  }
}

/** Shorter intervals would be unreadable. */
const READING_MS = 500;

/** The latest gifts. While the member gives, those of others show only in the conversation. */
export function createGiftBoom(room: LiveRoom) {
  const shown = createStore<GiftLanes>([undefined, undefined]);
  let lanes = shown.get();
  let ownUntil = 0;
  let stop = () => {};

  const show = () => shown.set(lanes);
  const showSoon = room.throttled<true>(READING_MS, show);

  /** Empties a lane when its time is over. */
  function plan() {
    stop();
    const now = runningTime();
    const ends = lanes.flatMap((run) => (run ? [endOf(run)] : []));
    if (ends.length === 0) return;
    stop = room.after(Math.min(...ends) - now, () => {
      lanes = withoutOld(lanes, runningTime());
      show();
      plan();
    });
  }

  room.gifts.onGift((message, count) => {
    const isOwn = equalMe(message.user);
    const at = runningTime();
    // An own gift at 10,000 keeps others out until 14,000, although its own run already ends at
    // 12,000.
    if (isOwn) ownUntil = at + HOLD_MS;
    else if (at < ownUntil) return;
    lanes = withGift(withoutOld(lanes, at), { message, count, isOwn, at });
    if (isOwn) show();
    else showSoon(true);
    plan();
  });
  // The timer can stay as it is: if its run is gone, it removes nothing and plans again.
  room.messages.onHidden(() => {
    lanes = keepOnly(lanes, ({ message }) => !room.messages.isHidden(message));
    show();
  });
  return shown;
}
