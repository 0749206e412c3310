import type { KeyValueStore } from './types';

/**
 * Keeps values in memory that the device can't store, for example because it is full. Otherwise members would be asked
 * the same questions again and again. The write still rejects.
 */
export function remembering(store: KeyValueStore): KeyValueStore {
  const untaken = new Map<string, string | null>();
  async function change(key: string, value: string | null, write: () => Promise<void>) {
    untaken.set(key, value);
    await write();
    if (untaken.get(key) === value) untaken.delete(key);
  }
  return {
    get: async (key) => {
      const value = untaken.get(key);
      return value === undefined ? store.get(key) : value;
    },
    set: (key, value) => change(key, value, () => store.set(key, value)),
    remove: (key) => change(key, null, () => store.remove(key)),
  };
}
