/*
 * Keeps the blocked ids in the session and, joined by commas, in the device's storage. Storage is
 * read once, on first need; later calls use the session's list.
 */
import { Constants } from '@/core/Constants';
import { setAsyncStorageItem } from '@/core/keep';
import { type Id, session } from '@/core/session/state';
import { storage } from '@/platform/storage';

const { BLOCK_USERS_KEY_V2 } = Constants;

/** Whom the member has blocked, as far as this device knows. */
export async function loadBlockList(): Promise<readonly string[]> {
  if (!session.blockUserList) {
    const stored = await storage.get(BLOCK_USERS_KEY_V2).catch(() => null);
    // A failed read counts as an empty list. `??=` looks again after the wait, so a list that
    // another call has set meanwhile is kept.
    session.blockUserList ??= stored ? stored.split(',') : [];
  }
  return session.blockUserList;
}

export async function addToBlockList(id: Id): Promise<void> {
  await loadBlockList();
  // The set drops duplicates and keeps the order: adding 7 to '5,7' leaves '5,7'. Ids become
  // strings first, as the number 7 would not equal the stored '7'.
  const ids = [...new Set(session.blockUserList).add(String(id))];
  session.blockUserList = ids;
  setAsyncStorageItem(BLOCK_USERS_KEY_V2, ids.join(','));
}
