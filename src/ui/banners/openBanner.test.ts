/*
 * Runs follow banners through `openBanner` with a spied client and permission check. A follow must
 * be announced once and only after it succeeded, and a refusal must reach the member as an alert.
 * Two presses for one host share a request, while different hosts don't block each other.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import type { Navigator } from '@/platform/navigator/types';
import * as notifications from '@/platform/notifications';
import { Alerts } from '../dialogs/Alerts';
import { openBanner } from './openBanner';

const mockAsk = jest.fn();
// Jest lifts this above the imports and lets the factory use `mockAsk` because its name starts
// with `mock`. The variable is read only when the catalog is asked for.
jest.mock('../dialogs/catalog/catalog', () => ({
  catalog: async () => ({ requestNotificationHint: mockAsk }),
}));

const navigator = {} as Navigator;
const follow = jest.spyOn(ApiClient.sharedInstance(), 'followUser');
const permission = jest.spyOn(notifications, 'checkNotificationPermission');
const say = jest.spyOn(Alerts, 'failure').mockReturnValue();
const banner = { action: 'follow', action_user_id: 7 };

const followed = () => follow.mock.calls.map(([{ other_user_id }]) => other_user_id);

// Clears the recorded calls but keeps the mocked results, so `say` still shows nothing.
beforeEach(() => jest.clearAllMocks());

it('promises news of a host only when the service has taken the wish', async () => {
  permission.mockResolvedValue({ status: 'granted' });
  const onFollowed = jest.fn();
  follow.mockRejectedValueOnce(new ServerError({ message: 'No' }));
  await openBanner(banner, navigator, onFollowed);
  expect([onFollowed.mock.calls.length, say.mock.calls.length]).toEqual([0, 1]);

  follow.mockResolvedValue({});
  const listed = jest.fn();
  EventBus.addListener('updateFollowingStreamer', listed);
  await Promise.all([1, 2].map(() => openBanner(banner, navigator, onFollowed)));
  // One 7 is the refused request, the other the single request of the two presses.
  expect(followed()).toEqual([7, 7]);
  expect(onFollowed).toHaveBeenCalledTimes(1);
  expect(listed).toHaveBeenCalledTimes(1);

  await Promise.all(
    [8, 9].map((user_id) => openBanner({ ...banner, user_id }, navigator, () => {})),
  );
  expect(followed().slice(2)).toEqual([8, 9]);
});

it('asks for notifications first where they are off', async () => {
  permission.mockResolvedValue({ status: 'denied' });
  await openBanner(banner, navigator, () => {});
  expect(mockAsk).toHaveBeenCalled();
  expect(follow).not.toHaveBeenCalled();
});
