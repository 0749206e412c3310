import { ApiClient } from '@/api/ApiClient';
import { EventBus } from './EventBus';
import type { Id } from './session/state';

declare module './EventBus' {
  interface Events {
    /** Whom the member follows has changed. An id has left the list; without one it is loaded anew. */
    updateFollowingStreamer: Id | undefined;
    /** The member follows somebody now, or no longer. */
    FollowChanged: { id: Id; isFollowed: boolean };
  }
}

/** Follows a member, or no longer. Whoever lists the followed hears of it when the service has agreed. */
export async function follow(id: Id, isFollowed = true): Promise<void> {
  const client = ApiClient.sharedInstance();
  if (isFollowed) await client.followUser({ other_user_id: id });
  else await client.unfollowUser(id);
  EventBus.emit('FollowChanged', { id, isFollowed });
  tellFollows(isFollowed ? undefined : id);
}

export async function followAll(ids: readonly Id[]): Promise<void> {
  if (ids.length === 0) return;
  await ApiClient.sharedInstance().batchFollowUser({ other_user_ids: [...ids] });
  for (const id of ids) EventBus.emit('FollowChanged', { id, isFollowed: true });
  tellFollows();
}

/** For changes that the service has made beside something else, such as a block. */
export const tellFollows = (gone?: Id) => EventBus.emit('updateFollowingStreamer', gone);
