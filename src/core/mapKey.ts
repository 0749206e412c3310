import { ApiClient } from '@/api/ApiClient';
import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { quietly } from './quietly';

/** Asks the server whether the map service's key has changed. Nobody waits for it; the next start asks again. */
export const getMapKey = () =>
  quietly(async () => {
    const stored = await storage.get(Constants.MAP_KEY);
    const key = await ApiClient.sharedInstance().fetchMapKey();
    if (key && key !== stored) await storage.set(Constants.MAP_KEY, key);
  });
