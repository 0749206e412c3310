import { ApiClient } from '@/api/ApiClient';
import { rejectAfter } from '@/api/rejectAfter';
import { sendOnce } from '@/core/sendOnce';
import type { Id } from '@/core/session/state';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { bringBack } from '@/ui/members/blockMember';

const PATIENCE_SECONDS = 10;

export async function unblockMember(id: Id): Promise<void> {
  const arrive = () => bringBack(id);
  await sendOnce(ApiClient.sharedInstance().unblockUser, [id], { arrive });
  arrive();
}

/**
 * Lets a member write in the live rooms, or bars them. The service also lifts a block then. `show` runs when it is done,
 * even if the member has read that there is no connection.
 */
export async function letComment(
  id: Id,
  mayComment: boolean,
  show: () => void,
  roomId?: Id,
): Promise<void> {
  const manager = FirebaseManager.sharedInstance();
  function arrive() {
    show();
    if (mayComment) bringBack(id);
  }
  const change = mayComment
    ? manager.removeUserFromCommentBlackListByStreamer(id, roomId, arrive)
    : manager.addUserToCommentBlackListByStreamer(id, roomId, false, arrive);
  // Offline, the database would wait for ever.
  await rejectAfter(PATIENCE_SECONDS, change.then(arrive));
}
