import type { KeyValueStore } from './types';

/**
 * What the device does not take, because its storage is full for example, is remembered until the app ends. Otherwise
 * members would be asked again and again for what they have just answered. The failure is told all the same.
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
