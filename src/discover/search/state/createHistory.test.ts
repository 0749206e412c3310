/*
 * Runs the history against the storage module and reads the stored JSON back, for the order and
 * limit of words and for damaged data.
 */
import { storage } from '@/platform/storage';
import { createHistory } from './createHistory';

const KEY = 'searches';
const kept = async () => JSON.parse((await storage.get(KEY)) ?? '');

it('keeps the last ten words, each once and the newest first', async () => {
  await storage.set(KEY, JSON.stringify(['b', 'a']));
  // The first word comes before the device has told the others.
  const history = createHistory(KEY);
  await history.add('a');
  await history.add('');
  expect(await kept()).toEqual(['a', 'b']);
  // With these nine there would be eleven words, so "b", the oldest, drops out.
  for (const word of '123456789') await history.add(word);
  expect((await kept()).join('')).toBe('987654321a');
});

it.each(['{', '{"a":1}', 'null', '[1,null]'])(
  'begins anew after damaged words: %s',
  async (text) => {
    await storage.set(KEY, text);
    await createHistory(KEY).add('a');
    expect(await kept()).toEqual(['a']);
  },
);
