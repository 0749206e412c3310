/*
 * Runs the completion hook with mocked answers of the client: a picture is uploaded and perhaps
 * removed, an intro is written, and all is saved. Each case checks the fields of the last update
 * and the user that comes back.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { useCompletion } from './useCompletion';

// Resizing and moderation both fail in these cases, yet the ids of the uploads are expected in the
// update.
jest.mock('@/platform/pictures/resizePicture', () => ({
  resizePicture: () => Promise.reject(new Error('There is nothing to draw on')),
}));

const client = ApiClient.sharedInstance();
const update = jest.spyOn(client, 'meUpdate');

// The upload yields picture 7 for the profile and 8 for matches. Removing clears only the first,
// so 8 is sent alone and no field replaces picture 3.
it.each<[string, Partial<User>, { isKept: boolean }, object]>([
  ['the new picture', {}, { isKept: true }, { profile_picture_id: 7, picture_id: 8 }],
  [
    'none that was removed again',
    { profilePicture: { id: 3 } },
    { isKept: false },
    { picture_id: 8 },
  ],
])('publishes %s', async (_, fields, { isKept }, sent) => {
  session.user = Object.assign(new User(), { name: 'Lea', gender: true }, fields);
  jest.spyOn(client, 'imageModeration').mockRejectedValueOnce(new Error('Nobody is there'));
  jest.spyOn(client, 'normalPicturesCreate').mockResolvedValueOnce({ id: 7 });
  jest.spyOn(client, 'uploadPicture').mockResolvedValueOnce({ id: 8 });
  update.mockResolvedValueOnce(session.user);

  const { result } = renderHook(() => useCompletion(session.user));
  await act(async () => result.current.upload('photo'));
  if (!isKept) act(() => result.current.removePicture());
  act(() => result.current.setIntro('Hi'));
  await act(async () => void result.current.save());
  expect(update).toHaveBeenLastCalledWith({ ...sent, intro: 'Hi', interests: [{ title: 'Hi' }] });
  expect(result.current.saved).toBe(session.user);
});
