import { ApiClient } from '@/api/ApiClient';
import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { EventBus } from './EventBus';
import { quietly } from './quietly';

declare module './EventBus' {
  interface Events {
    /** The map service has a new key. */
    MAP_KEY_CHANGED: string;
  }
}

export async function storeMapKey(key: string): Promise<void> {
  try {
    await storage.set(Constants.MAP_KEY, key);
    EventBus.emit('MAP_KEY_CHANGED', key);
  } catch {
    // The next start asks for the key again.
  }
}

/** Asks the server whether the map service's key has changed. Nobody waits for it. */
export const getMapKey = () =>
  quietly(async () => {
    const stored = await storage.get(Constants.MAP_KEY);
    const key = await ApiClient.sharedInstance().fetchMapKey();
    if (key && key !== stored) await storeMapKey(key);
  });
