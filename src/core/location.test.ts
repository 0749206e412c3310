/*
 * Mocks the phone's positioning and takes the stored position through a success, two failures and
 * unreadable storage. The steps build on each other: the failures return what the first call has
 * kept.
 */
import * as position from '@/platform/position';
import { storage } from '@/platform/storage';
import { Constants } from './Constants';
import { fetchLocation, updateLocation } from './location';

const find = jest.spyOn(position, 'currentPosition');

it('keeps the position it finds, and gives it back when the phone finds none', async () => {
  // The phone doesn't report `city`, so it survives only if the new coordinates are merged into
  // the stored record.
  await storage.set(Constants.LOCATION_KEY, '{"latitude":1,"longitude":2,"city":"Taipei"}');
  find.mockResolvedValueOnce({ coords: { latitude: 25, longitude: 121.5 } });
  const data = { latitude: 25, longitude: 121.5, city: 'Taipei' };
  expect(await updateLocation()).toEqual({ errcode: 0, message: 'ok', data });

  // A plain string instead of an `Error`: it becomes the message as it is.
  find.mockRejectedValueOnce('E: PERMISSION_DENIED');
  expect(await updateLocation()).toEqual({
    errcode: -1,
    message: 'E: PERMISSION_DENIED',
    content: 'PERMISSION_DENIED',
    data,
  });
  // This fits no known failure, so "Unknown" replaces the message.
  find.mockRejectedValueOnce(new Error('?'));
  expect(await updateLocation()).toMatchObject({ errcode: -2, message: 'Unknown' });
  expect(await fetchLocation()).toEqual({ lat: 25, lon: 121.5 });

  await storage.set(Constants.LOCATION_KEY, 'unreadable');
  expect(await fetchLocation()).toEqual({});
});
