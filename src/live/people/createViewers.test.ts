/*
 * Checks when the viewers are asked for: not without a room id, again after a failure, and not
 * again while the list is fresh. The request and the clock are mocked, so no real time has to
 * pass.
 */
import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createViewers } from './createViewers';

it('asks again until the viewers have come, and then not for a minute', async () => {
  const fetch = jest.spyOn(ApiClient.sharedInstance(), 'fetchJoinedUsers');
  fetch.mockRejectedValueOnce(new Error('offline')).mockResolvedValue([]);
  const now = jest.spyOn(performance, 'now').mockReturnValue(1_000_000);
  const room = new RoomCore({ user: new User(), isHost: true }, {} as Navigator) as LiveRoom;
  const viewers = createViewers(room);
  // The room has no id yet, so nobody can be in it.
  await viewers.refresh();
  expect(fetch).not.toHaveBeenCalled();

  room.about.change({ roomHistoryId: 8 });
  // The first request fails, so the second is made at the same moment and succeeds. After 50
  // seconds the list is still fresh, after 70 it is asked for again.
  for (const [at, calls] of [
    [1_000_000, 1],
    [1_000_000, 2],
    [1_050_000, 2],
    [1_070_000, 3],
  ] as const) {
    now.mockReturnValue(at);
    await viewers.refresh();
    expect(fetch).toHaveBeenCalledTimes(calls);
  }
  room.close();
  now.mockRestore();
});
