import { ApiClient } from '@/api/ApiClient';
import type { Once } from '@/api/route';
import { runningTime } from '@/platform/runningTime';
import { changeOnce } from './changeOnce';
import { createStore } from './createStore';
import { EventBus } from './EventBus';
import { sendOnce } from './sendOnce';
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

interface Change {
  readonly isFollowed: boolean;
  readonly at: number;
}

/** What has changed since the app was started: records that came before know nothing of it. */
const changes = createStore<ReadonlyMap<string, Change>>(new Map());
forgetAtLogout(() => changes.set(new Map()));

/** Whether the member follows somebody. `told` is what their record says. */
export const useFollowed = (id: Id, told?: boolean): boolean | undefined =>
  changes.usePart((known) => known.get(String(id)))?.isFollowed ?? told;

const note = (id: Id, isFollowed: boolean) =>
  changes.set(new Map(changes.get()).set(String(id), { isFollowed, at: runningTime() }));

/** All records in an answer, however deep they lie. */
function* recordsIn(answer: unknown): Generator<{ id?: Id; followed?: unknown }> {
  if (typeof answer !== 'object' || answer === null) return;
  yield answer;
  for (const part of Object.values(answer)) yield* recordsIn(part);
}

/** The newest word counts, also for older copies of a record: another phone may have changed it since. */
EventBus.addListener('Answered', ({ answer, askedAt }) => {
  if (changes.get().size === 0) return;
  for (const { id, followed } of recordsIn(answer)) {
    const known = changes.get().get(String(id));
    if (id === undefined || typeof followed !== 'boolean' || !known || known.at > askedAt) continue;
    if (known.isFollowed !== followed) change(id, followed);
  }
});

function change(id: Id, isFollowed: boolean): void {
  note(id, isFollowed);
  EventBus.emit('FollowChanged', { id, isFollowed });
}

const client = () => ApiClient.sharedInstance();

/** One operation for both, so that the last press counts. */
const setFollowed = (id: Id, isFollowed: boolean, once: Once) =>
  isFollowed ? client().followUser({ other_user_id: id }, once) : client().unfollowUser(id, once);

/** Follows a member, or no longer. Whoever lists the followed hears of it when the service has agreed. */
export const follow = (id: Id, isFollowed = true): Promise<void> =>
  changeOnce(setFollowed, [id, isFollowed], {
    which: id,
    show() {
      change(id, isFollowed);
      tellFollows(isFollowed ? undefined : id);
    },
  });

export async function followAll(ids: readonly Id[]): Promise<void> {
  if (ids.length === 0) return;
  function show() {
    for (const id of ids) change(id, true);
    tellFollows();
  }
  await sendOnce(client().batchFollowUser, [{ other_user_ids: [...ids] }], { arrive: show });
  show();
}

/** For changes that the service has made beside something else, such as a block. */
export function tellFollows(gone?: Id): void {
  if (gone !== undefined) note(gone, false);
  EventBus.emit('updateFollowingStreamer', gone);
}
