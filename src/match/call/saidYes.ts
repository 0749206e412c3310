import { setAsyncStorageItem } from '@/core/keep';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { isOnlyWindow } from '@/platform/otherWindows';
import { storage } from '@/platform/storage';

const KEY = 'MATCH_YES_KEY';

/** The match that the member said yes to, stored because the app may restart before the partner answers. */
export const saidYes = {
  keep: (id: Id) => void setAsyncStorageItem(KEY, String(id)),
  /** With several windows another one may go on with it. */
  isHere: async (id: Id) => sameId(await storage.get(KEY), id) && (await isOnlyWindow()),
};
