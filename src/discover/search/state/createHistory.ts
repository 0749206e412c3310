/*
 * Holds the words in a store for the screen and writes each change back to the device under the
 * given key.
 */
import { createStore } from '@/core/createStore';
import { setAsyncStorageItem } from '@/core/keep';
import { storage } from '@/platform/storage';

const MOST = 10;

async function stored(key: string): Promise<string[]> {
  try {
    const words: unknown = JSON.parse((await storage.get(key)) ?? '[]');
    // A lone value becomes a list of one, and whatever is not a string is dropped.
    return [words].flat().filter((word) => typeof word === 'string');
  } catch {
    return [];
  }
}

/** The member's earlier searches, the newest first. The device keeps it. */
export function createHistory(key: string) {
  const words = createStore<readonly string[]>([]);
  const ready = stored(key).then(words.set);
  return {
    use: words.use,

    async add(word: string): Promise<void> {
      if (!word) return;
      // Otherwise the loaded words could later overwrite the new one.
      await ready;
      words.set([word, ...words.get().filter((one) => one !== word)].slice(0, MOST));
      await setAsyncStorageItem(key, words.get());
    },
  };
}
