/*
 * Keeps the ids of blocked members in the session, and stores them after a change as one
 * comma-separated text. Ids become strings, so 7 and '7' are one entry.
 */
import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { type Id, session } from '@/core/session/state';
import { storage } from '@/platform/storage';

const { BLOCK_USERS_KEY_V2 } = Constants;

/** Whom the member has blocked, as far as this device knows. */
export async function loadBlockList(): Promise<readonly string[]> {
  if (!session.blockUserList) {
    // A failed read counts as nobody blocked. A list that was set during the wait is kept.
    const stored = await storage.get(BLOCK_USERS_KEY_V2).catch(() => null);
    session.blockUserList ??= stored ? stored.split(',') : [];
  }
  return session.blockUserList;
}

async function keep(change: (ids: Set<string>) => unknown): Promise<void> {
  const ids = new Set(await loadBlockList());
  change(ids);
  session.blockUserList = [...ids];
  setAsyncStorageItem(BLOCK_USERS_KEY_V2, session.blockUserList.join(','));
}

export const addToBlockList = (id: Id) => keep((ids) => ids.add(String(id)));
export const removeFromBlockList = (id: Id) => keep((ids) => ids.delete(String(id)));
