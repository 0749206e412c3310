/*
 * Tests the two wrappers around a store: `moving`, which empties an older store key by key, and
 * `remembering`, which holds what the device refused. Both run on stores made from plain objects,
 * whose content the tests read and change directly.
 */
import { moving } from './moving';
import { remembering } from './remembering';
import type { KeyValueStore } from './types';

/**
 * Works on the given object itself, not on a copy. A missing key gives null, which `moving` takes
 * as a sign to ask the older store.
 */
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

    old.token = 'left behind';
    await store.set('token', 'new');
    await store.remove('token');
    expect(await store.get('token')).toBeNull();
  });

  it('keeps the old value while the new store refuses it', async () => {
    const old = { token: 'old' };
    const full = { ...memory({}), set: () => Promise.reject(new Error('locked')) };
    await expect(moving(memory(old), full).get('token')).rejects.toThrow('locked');
    // The old store is cleared only after the new one has accepted the value, so the rejected
    // write leaves it whole.
    expect(old).toEqual({ token: 'old' });
  });
});

it('remembers for the time being what a full device does not take', async () => {
  const disk: Record<string, string> = { tab: '1' };
  const whole = memory(disk);
  const full = () => Promise.reject(new Error('full'));
  // Reading still works, so the answers below show whether memory comes before the disk.
  const device = { ...whole, set: full, remove: full };
  const store = remembering(device);
  await expect(store.set('asked', 'true')).rejects.toThrow('full');
  await expect(store.remove('tab')).rejects.toThrow('full');
  // "asked" never reached the disk, and "tab" is still "1" there. The remembered null counts as
  // removed, while undefined would send the read to the disk.
  expect([await store.get('asked'), await store.get('tab')]).toEqual(['true', null]);

  // Gives the same object its working methods back; `remembering` looks them up at each call, so
  // the store needn't be made anew.
  Object.assign(device, whole);
  await store.set('asked', 'again');
  expect(disk.asked).toBe('again');
  // A successful write drops the remembered value. If "again" were kept, this change on the disk
  // would stay hidden.
  disk.asked = 'by another window';
  expect(await store.get('asked')).toBe('by another window');
});
