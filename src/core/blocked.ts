import { ApiClient } from '@/api/ApiClient';
import { retryUntilAnswered } from '@/api/retry';
import { createStore } from './createStore';
import { EventBus } from './EventBus';
import { forgetAtLogout } from './session/forget';
import type { Id } from './session/state';

const LIMIT = 100;

/**
 * Whom the member has blocked: their names by id. What the service sends to one member comes without them; what it
 * sends to everybody alike, such as the lines and seats of a live room, the phone itself has to show without them.
 */
export const blocked = createStore<ReadonlyMap<string, string>>(new Map());
/** The number of the newest request. Older answers are ignored. */
let newest = 0;

export const isBlocked = (id?: Id) => blocked.get().has(String(id));

function take(now: ReadonlyMap<string, string>): void {
  const before = blocked.get();
  const isSame =
    now.size === before.size && [...now].every(([id, name]) => before.get(id) === name);
  if (!isSame) blocked.set(now);
}

async function load(): Promise<void> {
  newest += 1;
  const number = newest;
  const found = new Map<string, string>();
  for (let offset = 0, last = -1; found.size > last; ) {
    last = found.size;
    const page = await ApiClient.sharedInstance().blockList({ limit: LIMIT, offset });
    if (number !== newest) return;
    for (const { id, name = '' } of page) found.set(String(id), name);
    offset += page.length;
    take(new Map([...blocked.get(), ...found]));
  }
  take(found);
}

/** Asks the service, since the member blocks others on other phones, too. */
export const renewBlocked = (): Promise<void> => retryUntilAnswered(load).catch(() => {});

function change(id: Id, isOn: boolean): void {
  const now = new Map(blocked.get());
  now.delete(String(id));
  if (isOn) now.set(String(id), '');
  take(now);
  // A running request may have been answered before. The next one also brings the name.
  if (newest > 0) void renewBlocked();
}
EventBus.addListener('blockUserChanged', (id) => change(id, true));
EventBus.addListener('UserUnblocked', (id) => change(id, false));

forgetAtLogout(() => {
  newest += 1;
  blocked.set(new Map());
});
