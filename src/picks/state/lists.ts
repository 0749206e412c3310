import { ApiClient } from '@/api/ApiClient';
import { createPagedList } from '@/core/createPagedList';
import { createStore } from '@/core/createStore';
import { EventBus } from '@/core/EventBus';
import { forgetAtLogout } from '@/core/session/forget';
import { serviceNow } from '@/core/time/serviceClock';
import { MINUTE } from '@/core/time/units';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';

const client = () => ApiClient.sharedInstance();
const keyOf = ({ id }: User) => id;

/** Whom the member has liked. An answer that was on its way meanwhile does not bring them back. */
export const liked = new Set<string>();
const shows = ({ id }: User) => !liked.has(String(id));

/** When there will be other picks. */
export const renewal = createStore<number | undefined>(undefined);

/** Whom the service suggests to the member until then. */
export const picks = createPagedList<User>({
  async fetch() {
    const { users, meta } = await client().fetchTopPicks();
    if (!users) throw new Error();
    const at = Date.parse(meta?.reload_time ?? '');
    // By a clock that is ahead of the service's, that time may have passed already.
    renewal.set(at > serviceNow() ? at : serviceNow() + MINUTE);
    return { rows: ModelMapper(users, User), cursor: null };
  },
  keyOf,
  shows,
});

/** How many have liked the member besides those who are loaded. */
const others = createStore(0);

/** Who has liked the member, and waits for an answer. */
export const likers = createPagedList<User>({
  async fetch({ limit, offset }) {
    const { users, meta } = await client().fetchWhoLikesMe({ limit, offset });
    if (!users) throw new Error();
    others.set(Math.max(0, (meta?.total ?? 0) - offset - users.length));
    return ModelMapper(users, User);
  },
  keyOf,
  shows,
});

export const useLikersCount = () => likers.use().rows.length + others.use();

/** The members with whom the liking is mutual. */
export const matches = createPagedList<User>({
  fetch: async (page) => (await client().fetchTopPicksMatches(page)) ?? [],
  keyOf,
});

const all = [picks, likers, matches];
EventBus.addListener('blockUserChanged', (id) => {
  for (const list of all) list.remove(id);
});
forgetAtLogout(() => {
  for (const list of all) list.clear();
  liked.clear();
  others.set(0);
  renewal.set(undefined);
});
