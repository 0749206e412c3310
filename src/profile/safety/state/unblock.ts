import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { EventBus } from '@/core/EventBus';
import { clearStarCache } from '@/core/session/starLists';
import type { Id } from '@/core/session/state';
import { FirebaseManager } from '@/realtime/FirebaseManager';

const PATIENCE_SECONDS = 10;

declare module '@/core/EventBus' {
  interface Events {
    /** A member was unblocked: lists reload to include them. */
    UserUnblocked: Id;
  }
}

/** The loaded lists lack them. */
function bringBack(id: Id): void {
  clearStarCache();
  EventBus.emit('UserUnblocked', id);
  EventBus.emit('updateRoomList');
}

export async function unblockMember(id: Id): Promise<void> {
  await ApiClient.sharedInstance().unblockUser(id);
  bringBack(id);
}

/** Lets a member write in the live rooms, or bars them. The service also lifts a block then. */
export async function letComment(id: Id, mayComment: boolean, roomId?: Id): Promise<void> {
  const manager = FirebaseManager.sharedInstance();
  const done = mayComment
    ? manager.removeUserFromCommentBlackListByStreamer(id, roomId)
    : manager.addUserToCommentBlackListByStreamer(id, roomId);
  // Offline, the database would wait for ever.
  await rejectAfter(PATIENCE_SECONDS, done);
  if (mayComment) bringBack(id);
}
