import { ApiClient } from '@/api/ApiClient';
import { createStore } from './createStore';
import { EventBus } from './EventBus';
import { forgetAtLogout } from './session/forget';
import type { Id } from './session/state';

declare module './EventBus' {
  interface Events {
    /** Whom the member follows has changed. An id has left the list; without one it is loaded anew. */
    updateFollowingStreamer: Id | undefined;
    /** The member follows somebody now, or no longer. */
    FollowChanged: { id: Id; isFollowed: boolean };
  }
}

/** What has changed since the app was started: records that came before know nothing of it. */
const changes = createStore<ReadonlyMap<string, boolean>>(new Map());
forgetAtLogout(() => changes.set(new Map()));

/** Whether the member follows somebody. `told` is what their record says. */
export const useFollowed = (id: Id, told?: boolean): boolean | undefined =>
  changes.usePart((known) => known.get(String(id))) ?? told;

const note = (id: Id, isFollowed: boolean) =>
  changes.set(new Map(changes.get()).set(String(id), isFollowed));

function change(id: Id, isFollowed: boolean): void {
  note(id, isFollowed);
  EventBus.emit('FollowChanged', { id, isFollowed });
}

/** Follows a member, or no longer. Whoever lists the followed hears of it when the service has agreed. */
export async function follow(id: Id, isFollowed = true): Promise<void> {
  const client = ApiClient.sharedInstance();
  if (isFollowed) await client.followUser({ other_user_id: id });
  else await client.unfollowUser(id);
  change(id, isFollowed);
  tellFollows(isFollowed ? undefined : id);
}

export async function followAll(ids: readonly Id[]): Promise<void> {
  if (ids.length === 0) return;
  await ApiClient.sharedInstance().batchFollowUser({ other_user_ids: [...ids] });
  for (const id of ids) change(id, true);
  tellFollows();
}

/** For changes that the service has made beside something else, such as a block. */
export function tellFollows(gone?: Id): void {
  if (gone !== undefined) note(gone, false);
  EventBus.emit('updateFollowingStreamer', gone);
}
