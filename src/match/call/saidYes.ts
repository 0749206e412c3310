import { setAsyncStorageItem } from '@/core/keep';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { isOnlyWindow } from '@/platform/otherWindows';
import { storage } from '@/platform/storage';

const KEY = 'MATCH_YES_KEY';

/** The match whose partner the member wants as a friend: the answer may come to an app that was started anew. */
export const saidYes = {
  keep: (id: Id) => void setAsyncStorageItem(KEY, String(id)),
  /** Another window may be the one that goes on with it. */
  isHere: async (id: Id) => sameId(await storage.get(KEY), id) && (await isOnlyWindow()),
};
