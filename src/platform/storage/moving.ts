import type { KeyValueStore } from './types';

/** The new store, which takes over what the old one still holds under a key when that key is first read. */
export function moving(from: KeyValueStore, to: KeyValueStore): KeyValueStore {
  return {
    async get(key) {
      const value = await to.get(key);
      if (value !== null) return value;
      const old = await from.get(key);
      if (old !== null) {
        // Removed only after the new store has it, so that no failure loses the value.
        await to.set(key, old);
        await from.remove(key);
      }
      return old;
    },
    async set(key, value) {
      await to.set(key, value);
      await from.remove(key);
    },
    async remove(key) {
      // The old value goes first: left behind, it would come back at the next read.
      await from.remove(key);
      await to.remove(key);
    },
  };
}
