import { remembering } from './remembering';

export const storage = remembering({
  get: async (key) => localStorage.getItem(key),
  set: async (key, value) => localStorage.setItem(key, value),
  remove: async (key) => localStorage.removeItem(key),
});

/** A browser has no key store. */
export const secureStorage = storage;
