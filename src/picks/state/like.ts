import { ApiClient } from '@/api/ApiClient';
import type { PagedList } from '@/core/createPagedList';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import type { User } from '@/models/User';
import { Alerts } from '@/ui/dialogs/Alerts';
import { liked, likers, matches, picks } from './lists';

/** Answers how to put the member back into their place. */
function takeOut(list: PagedList<User>, id: Id): (() => void) | undefined {
  const { rows } = list.get();
  const place = rows.findIndex((row) => sameId(row.id, id));
  const member = rows[place];
  if (!member) return undefined;
  list.remove(id);
  return () =>
    list.change((now) =>
      now.some((row) => sameId(row.id, id))
        ? now
        : [...now.slice(0, place), member, ...now.slice(place)],
    );
}

/** A liked member leaves the lists at once, and comes back if the service refuses the like. */
export async function like(id: Id): Promise<boolean> {
  liked.add(String(id));
  const asPick = takeOut(picks, id);
  const asLiker = takeOut(likers, id);
  try {
    await ApiClient.sharedInstance().sendTopPickLike({ user_id: id });
  } catch (error) {
    liked.delete(String(id));
    asPick?.();
    asLiker?.();
    Alerts.failure(error);
    return false;
  }
  if (asLiker) void matches.refetch();
  return true;
}
