/*
 * Refreshes the online state of the rows a list already holds. The ids are read from the list,
 * sent to the server in parts side by side, and the replies merged into one table of times by id.
 * The table is then applied to the rows that `change` hands over, not to those read before the
 * requests.
 */
import { ApiClient } from '@/api/ApiClient';
import { withChanges } from '@/core/createPagedList';
import { getTimePeriodFromNow } from '@/core/time/periods';
import type { User } from '@/models/User';
import type { StarList } from './createStarList';

const ONLINE_SECONDS = 300;
/** As many ids fit into an address. */
const AT_ONCE = 500;

type LastActive = Record<string, number | string>;

function withPresence(row: User, seen: LastActive): User {
  const time = seen[String(row.id)];
  // Whoever is missing from the replies keeps the state they had.
  if (time === undefined) return row;
  const online = getTimePeriodFromNow(time) < ONLINE_SECONDS;
  const lastActive = new Date(time).toISOString();
  const isSame = online === row.online && lastActive === row.lastActive;
  // An unchanged row stays the same object, so comparing by reference finds no change.
  return isSame ? row : withChanges(row, { online, lastActive });
}

/** Updates who is still online. */
export async function renewPresence(list: Pick<StarList, 'get' | 'change'>): Promise<void> {
  const ids = list.get().rows.flatMap(({ id }) => id ?? []);
  // 1200 ids make parts of 500, 500 and 200; an empty list makes none, so nothing is asked.
  const parts = Array.from({ length: Math.ceil(ids.length / AT_ONCE) }, (_, part) =>
    ids.slice(part * AT_ONCE, (part + 1) * AT_ONCE),
  );
  const client = ApiClient.sharedInstance();
  // If one part fails, the whole call rejects before any row is changed.
  const replies = await Promise.all(parts.map((part) => client.fetchUserStatus(part.join(','))));
  const seen: LastActive = Object.assign({}, ...replies);
  list.change((rows) => rows.map((row) => withPresence(row, seen)));
}
