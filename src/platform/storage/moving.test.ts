/*
 * Tests `moving` between two stores held in plain objects, so that a test can look into each and
 * change it directly.
 */
import { moving } from './moving';
import type { KeyValueStore } from './types';

const memory = (held: Record<string, string>): KeyValueStore => ({
  get: async (key) => held[key] ?? null,
  set: async (key, value) => void Object.assign(held, { [key]: value }),
  remove: async (key) => void Reflect.deleteProperty(held, key),
});

describe('a store that takes over from an older one', () => {
  it('moves a value at its first read and never brings an old one back', async () => {
    const old: Record<string, string> = { token: 'old', other: 'stays' };
    const next: Record<string, string> = {};
    const store = moving(memory(old), memory(next));

    expect(await store.get('token')).toBe('old');
    expect([old, next]).toEqual([{ other: 'stays' }, { token: 'old' }]);

    // Puts a value into the old store behind the new one's back. If it survived `set` and
    // `remove`, the last read would bring it back.
    old.token = 'left behind';
    await store.set('token', 'new');
    await store.remove('token');
    expect(await store.get('token')).toBeNull();
  });

  it('keeps the old value while the new store refuses it', async () => {
    const old = { token: 'old' };
    // Only writing fails: `get` still answers null, so the read goes on to the old store and
    // rejects while moving the value.
    const full = { ...memory({}), set: () => Promise.reject(new Error('locked')) };
    await expect(moving(memory(old), full).get('token')).rejects.toThrow('locked');
    expect(old).toEqual({ token: 'old' });
  });
});
