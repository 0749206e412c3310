/*
 * Decides once, when the room's count reaches 180 seconds, whether a guest gets a hint about
 * gifts, and holds the answer in a slice that can be watched and dismissed. A host gets none.
 */
import { createSlice } from '@/core/createSlice';
import { session } from '@/core/session/state';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    reminders: ReturnType<typeof createReminders>;
  }
}

const GIFT_SECONDS = 180;

/** Reminds guests of the gifts after a while, once per visit. */
export function createReminders(room: LiveRoom) {
  const shown = createSlice({ giftHintVisible: false });
  let isOver = room.isHost;
  room.everySecond((seconds) => {
    if (isOver || seconds < GIFT_SECONDS) return;
    // Set whatever the outcome, so neither a guest who has already sent a gift nor one who
    // dismisses the hint is asked again.
    isOver = true;
    const giftHintVisible = !room.gifts.given.get().hasSentGift && !session.user?.isAngel;
    shown.change({ giftHintVisible });
  });
  return {
    ...shown,
    dismissGiftHint: () => shown.change({ giftHintVisible: false }),
  };
}
