/*
 * Checks when offerDailyLikes asks the service and when it shows the picks. The steps build on
 * each other and share one screen, because the day already offered is remembered per screen.
 */
import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { DAY } from '@/core/time/units';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { offerDailyLikes } from './offerDailyLikes';

const pick = jest.spyOn(ApiClient.sharedInstance(), 'dailyPick');

it('offers the picks again once they were seen, and never where there are none', async () => {
  session.user = Object.assign(new User(), { enableFemaleDailyPicks: true });
  const push = jest.fn();
  const screen = new MainScreen({ push } as unknown as Navigator);
  const offer = () => offerDailyLikes(screen).catch(() => 'offline');

  // A member who has gone into a live room meanwhile is told later.
  pick.mockImplementationOnce(async () => {
    takeRoomStep('join');
    return { users: [{ id: 1, name: 'Mina' }] };
  });
  // The offer stops before it notes the day, so the next ones still ask.
  expect(await offer()).toBe(false);
  takeRoomStep('end');

  pick.mockRejectedValueOnce(new Error());
  pick.mockResolvedValueOnce({ users: [{ id: 1, name: 'Mina' }] });
  expect([await offer(), await offer(), await offer()]).toEqual(['offline', true, false]);
  // Calling unmount forgets the day, which lets the next offer ask again.
  push.mock.calls[0][0].passProps.unmount();
  pick.mockResolvedValueOnce({ users: [] });
  // The four calls are the one during the join, the failed one, the one with Mina and the empty
  // one. The empty answer settles the day, too, so the second offer here asks nothing.
  expect([await offer(), await offer(), pick.mock.calls.length]).toEqual([false, false, 4]);

  // Phones keep an app open for days.
  jest.useFakeTimers({ now: Date.now() + DAY });
  pick.mockResolvedValueOnce({ users: [{ id: 2, name: 'Nora' }] });
  expect(await offer()).toBe(true);
  jest.useRealTimers();
});
