import { ApiClient } from '@/api/ApiClient';
import { createStore } from '../createStore';
import { quietly } from '../quietly';
import { forgetAtLogout } from '../session/forget';

/** What waits for the member behind the main tabs. */
interface UnreadCounts {
  /** Activity around the member's posts. */
  forum: number;
  /** Paid chats and missed paid calls. */
  star: number;
  /** Chats with friends. */
  message: number;
  whoViewsU: number;
  /** Followed streamers on air. */
  olliveStreamerFollowedCnt: number;
}

const none: UnreadCounts = {
  forum: 0,
  star: 0,
  message: 0,
  whoViewsU: 0,
  olliveStreamerFollowedCnt: 0,
};
const counts = createStore(none);
/** What has changed while the newest answer was on its way. */
let since: Partial<UnreadCounts> = {};

function change(changed: Partial<UnreadCounts>): void {
  since = { ...since, ...changed };
  counts.set({ ...counts.get(), ...changed });
}

export const useUnreadCounts = counts.use;

type Counted = Promise<Partial<UnreadCounts>>;

async function fetchCounts(): Counted {
  const client = ApiClient.sharedInstance();
  const parts: Counted[] = [
    client.fetchNotificationUnreadCountV2().then((posts) => ({ forum: posts?.unread_count || 0 })),
    client
      .chatUnreadCount()
      .then((chats) => ({ star: chats?.other || 0, message: chats?.friend || 0 })),
    client.tabUnreadCount().then((tabs) => ({
      whoViewsU: tabs?.who_views_you_unread_count || 0,
      olliveStreamerFollowedCnt: tabs?.streaming_count || 0,
    })),
  ];
  const told = await Promise.all(parts.map((part) => part.catch(() => ({}))));
  return Object.assign({}, ...told);
}

let newest: Counted | undefined;

/** What waits for the member does not go away with the connection: a count that doesn't come stays as it was. */
export async function loadUnreadNotificationCount(): Promise<void> {
  const load = fetchCounts();
  newest = load;
  since = {};
  const loaded = await load;
  // A slow answer must not undo a newer one, nor reach the next account.
  if (newest === load) counts.set({ ...counts.get(), ...loaded, ...since });
}

forgetAtLogout(() => {
  newest = undefined;
  counts.set(none);
});

/** A message has just arrived: there is at least one. */
export const markUnread = (kind: 'star' | 'message') => change({ [kind]: 1 });

/** The messages tab shows what was unread; without counts it has shown all. */
export const clearMessageUnreadCount = (
  shown: Partial<UnreadCounts> = { star: 0, message: 0 },
): void => change(shown);

/** The member has seen who called; the tab's own mark follows with the next load. */
export const clearStarUnreadCount = () =>
  quietly(() => ApiClient.sharedInstance().clearStarMissedCallCount());

export function clearForumNotificationCount(): void {
  change({ forum: 0 });
  quietly(() => ApiClient.sharedInstance().clearNotificationUnreadCount());
}

/** The member has seen who has looked at them. */
export function clearVisitorCount(): void {
  change({ whoViewsU: 0 });
  quietly(() => ApiClient.sharedInstance().clearWhoViewsUUnreadCount());
}
