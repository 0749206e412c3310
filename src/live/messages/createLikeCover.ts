/*
 * The `ShowLikeMessageCover` event opens a gate for guests, and `like` passes it once, then sends
 * through `room.messages`.
 */
import { createStore } from '@/core/createStore';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import type { LiveRoom } from '../room/Room';

declare module '../room/Room' {
  interface RoomParts {
    likeCover: ReturnType<typeof createLikeCover>;
  }
}

/** Lets guests send one like message per room. */
export function createLikeCover(room: LiveRoom) {
  const mayLike = createStore(false);
  room.hear({ ShowLikeMessageCover: () => mayLike.set(!room.isHost) });
  return {
    use: mayLike.use,
    like(): void {
      if (!mayLike.get()) return;
      // Closed before the sending, so a second tap returns at the check above.
      mayLike.set(false);
      FirebaseManager.sharedInstance().setUserIdToSendLikeMessageArray();
      room.messages.sendLikeThis();
    },
  };
}
