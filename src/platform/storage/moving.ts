import type { KeyValueStore } from './types';

/** A store that takes over a key's value from the old one when the key is first read. */
export function moving(from: KeyValueStore, to: KeyValueStore): KeyValueStore {
  return {
    async get(key) {
      const value = await to.get(key);
      if (value !== null) return value;
      const old = await from.get(key);
      if (old !== null) {
        // Removed only after the new store has it, so that a failure loses nothing.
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
      // The old value must go first, or it would return at the next read.
      await from.remove(key);
      await to.remove(key);
    },
  };
}
