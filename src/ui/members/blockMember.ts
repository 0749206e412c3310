import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { tellFollows } from '@/core/follow';
import { reasonOf } from '@/core/reasonOf';
import { sendOnce } from '@/core/sendOnce';
import { clearStarCache } from '@/core/session/starLists';
import type { Id } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { alert } from '@/platform/alerts';

declare module '@/core/EventBus' {
  interface Events {
    /** The member has blocked somebody, or somebody has left Orlem. */
    blockUserChanged: Id;
    /** A member was unblocked: lists reload to include them. */
    UserUnblocked: Id;
    /** Removes this streamer's live room from the lists. */
    RadioListRefresh: Id;
  }
}

/** Removes somebody who is blocked, or has left, from everything that this phone shows. */
export function removeEverywhere(id: Id): void {
  tellFollows(id);
  EventBus.emit('RadioListRefresh', id);
  EventBus.emit('blockUserChanged', id);
  EventBus.emit('updateRoomList');
}

/** Shows a member again who was unblocked. The loaded lists lack them. */
export function bringBack(id: Id): void {
  clearStarCache();
  EventBus.emit('UserUnblocked', id);
  EventBus.emit('updateRoomList');
}

/**
 * Blocks a member, and removes them from all lists and chats. A failure is shown with a retry, since nobody may wrongly
 * believe that somebody is blocked.
 */
export async function blockMember(id: Id, blocked: () => void = () => {}): Promise<void> {
  const arrive = () => removeEverywhere(id);
  try {
    await sendOnce(ApiClient.sharedInstance().blockUserV2, [{ blocked_user_id: id }], { arrive });
  } catch (error) {
    alert(reasonOf(error), undefined, [
      { text: Strings.cancel, style: 'cancel' },
      {
        text: Strings.reportUserAlert_blockTitle,
        onPress: () => void blockMember(id, blocked),
      },
    ]);
    return;
  }
  arrive();
  blocked();
}
