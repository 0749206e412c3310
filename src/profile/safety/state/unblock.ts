import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { EventBus } from '@/core/EventBus';
import { clearStarCache } from '@/core/session/starLists';
import type { Id } from '@/core/session/state';
import { FirebaseManager } from '@/realtime/FirebaseManager';

const PATIENCE_SECONDS = 10;

declare module '@/core/EventBus' {
  interface Events {
    /** Somebody is blocked no longer: lists that left them out load anew. */
    UserUnblocked: Id;
  }
}

/** The lists that are here have come without them. */
function bringBack(id: Id): void {
  clearStarCache();
  EventBus.emit('UserUnblocked', id);
  EventBus.emit('updateRoomList');
}

export async function unblockMember(id: Id): Promise<void> {
  await ApiClient.sharedInstance().unblockUser(id);
  bringBack(id);
}

/** Whether somebody may write in the member's live rooms. The service lifts a block together with the bar. */
export async function letComment(id: Id, mayComment: boolean, roomId?: Id): Promise<void> {
  const manager = FirebaseManager.sharedInstance();
  const done = mayComment
    ? manager.removeUserFromCommentBlackListByStreamer(id, roomId)
    : manager.addUserToCommentBlackListByStreamer(id, roomId);
  // Without a connection the database waits for one.
  await rejectAfter(PATIENCE_SECONDS, done);
  if (mayComment) bringBack(id);
}
