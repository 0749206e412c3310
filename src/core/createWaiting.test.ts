/*
 * Checks the waiting list against the real storage and file modules. Each `createWaiting` call on
 * the same key plays a new run of the app, since it starts with no keys of its own and reads what
 * is stored.
 */
import { hasFile, keepFile } from '@/platform/files';
import { keepBlob } from '@/platform/files/blobs';
import { storage } from '@/platform/storage';
import { createWaiting, placeOf } from './createWaiting';
import { forgetSession } from './session/forget';

it('keeps what waits over an end of the app, its files too, and forgets both at logout', async () => {
  keepBlob('blob:photo', new Blob(['face']));
  for (const name of ['photo', 'voice']) await keepFile('blob:photo', placeOf(name));
  const first = createWaiting<{ key: string; text: string; files?: string[] }>('letters');
  void first.keep({ key: 'a', text: 'Hi', files: ['photo'] });
  void first.keep({ key: 'b', text: 'Hey', files: ['voice'] });
  // The same key again replaces the first row in its place, so `a` stays ahead of `b`.
  void first.keep({ key: 'a', text: 'Hi!', files: ['photo'] });
  expect(await first.left()).toEqual([]);

  const second = createWaiting('letters');
  await second.keep({ key: 'c' });
  expect(await second.left()).toMatchObject([{ key: 'a', text: 'Hi!' }, { key: 'b' }]);
  // The main screen may open anew, such as after a maintenance.
  expect(await second.left()).toEqual([]);
  // Only `b` names `voice`, so that file goes, while `photo` is still held by `a`.
  await second.drop('b');
  expect(await hasFile(placeOf('voice'))).toBe(false);
  expect(await hasFile(placeOf('photo'))).toBe(true);

  await forgetSession();
  expect(await createWaiting('letters').left()).toEqual([]);
  expect(await hasFile(placeOf('photo'))).toBe(false);
});

it('begins anew after a damaged record', async () => {
  // Text that can't be parsed reads as an empty list, and the next `keep` overwrites it.
  await storage.set('letters', '{"a":');
  const waiting = createWaiting('letters');
  expect(await waiting.left()).toEqual([]);
  await waiting.keep({ key: 'a' });
  expect(await createWaiting('letters').left()).toEqual([{ key: 'a' }]);
});
