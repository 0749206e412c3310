/*
 * Checks how picking from the library reports failures and when it compresses, with the platform's
 * dialogs and resizing mocked. The permission alert and the general `Alerts` are watched
 * separately, since a refusal leads to the first and a lost picture to the second. The callback
 * mock is shared, so its calls carry over from one test to the next.
 */
import { alert } from '@/platform/alerts';
import * as pictures from '@/platform/pictures';
import { resizePicture } from '@/platform/pictures/resizePicture';
import { failures } from '@/platform/pictures/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { openPicker } from './pick';

jest.mock('@/platform/os', () => ({ isIOS: true, isAndroid: false }));
jest.mock('@/platform/alerts');
jest.mock('@/platform/pictures');
jest.mock('@/platform/pictures/resizePicture');

const picked = jest.mocked(pictures.openPicker);
const callback = jest.fn();

it('tells an iPhone member of a refused library only from the second time on', async () => {
  picked.mockRejectedValue(new Error(failures.library));
  await openPicker({ callback });
  expect(alert).not.toHaveBeenCalled();
  await openPicker({ callback });
  expect(alert).toHaveBeenCalledTimes(1);

  // The failure is already on record here, so only the different message keeps the alert from a
  // second showing.
  picked.mockRejectedValue(new Error(failures.cancelled));
  await openPicker({ callback });
  expect(alert).toHaveBeenCalledTimes(1);
  expect(callback).not.toHaveBeenCalled();
});

it('tells the member of a picture that finds no room on the phone', async () => {
  const told = jest.spyOn(Alerts, 'alert').mockReturnValue();
  picked.mockRejectedValueOnce(new Error('No space left on device'));
  await openPicker({ callback });
  picked.mockResolvedValueOnce({ path: 'large', width: 1, height: 1, size: 3 * 1024 * 1024 });
  jest.mocked(resizePicture).mockRejectedValueOnce(new Error('No space left on device'));
  await openPicker({ callback, shouldCompress: true });
  expect(told).toHaveBeenCalledTimes(2);
  // The second pick has called back with null, which would otherwise head the list compared in the
  // next test.
  callback.mockClear();
});

it('makes a large picture smaller when asked to', async () => {
  const picture = { path: 'large', width: 30, height: 40, size: 3 * 1024 * 1024 };
  jest.mocked(resizePicture).mockResolvedValueOnce({ uri: 'smaller', width: 30, height: 40 });
  picked.mockResolvedValue(picture);
  await openPicker({ callback, shouldCompress: true });
  expect(resizePicture).toHaveBeenCalledWith('large', 30, 40, 90);

  jest.mocked(resizePicture).mockRejectedValueOnce(new Error('unreadable'));
  await openPicker({ callback, shouldCompress: true, allInfo: true });
  await openPicker({ callback });
  picked.mockResolvedValue({ ...picture, size: 1024 });
  await openPicker({ callback, shouldCompress: true });
  // In order: compressed, unreadable with all details, not asked to compress, and only 1024 bytes,
  // thus below the limit.
  expect(callback.mock.calls.flat()).toEqual([
    'smaller',
    { ...picture, uri: null },
    'large',
    'large',
  ]);
});
