/*
 * Walks enterRoomOfDay() through its refusals and its one success, in an order that matters: the
 * calls share the session, the selected tab and the stored time of the last visit. The result
 * tells whether the member was led into a room, and the mock notes which one.
 */
import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { changeTab } from '@/core/mainScreen/mainTabs';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { enterRoomOfDay } from './enterRoomOfDay';

const mockJoin = jest.fn();
jest.mock('@/live/openLiveRoom', () => ({
  joinEnableSwipeAngelRadio: ({ user }: { user: User }) => mockJoin(user.id),
}));

it('leads whom the service has chosen into the first room, once a day', async () => {
  const room = (id: number, isPinned = false) =>
    Object.assign(new User(), { id, isPinned, peepRoomName: 'r', peepRoomHistoryId: id });
  // The pinned room comes first, so joining 6 shows that it is passed over.
  const rooms = [room(5, true), room(6), room(7)];
  jest.spyOn(ApiClient.sharedInstance(), 'fetchProfessionStreamers').mockResolvedValue(rooms);
  const screen = new MainScreen(navigatorOf(1, 1));
  const me = (enabled: boolean) =>
    Object.assign(new User(), {
      id: 1,
      tabs: ['ollive', 'star'],
      forceEnterRadioRoomFlag: { enabled },
    });

  session.user = me(false);
  changeTab('ollive');
  expect(await enterRoomOfDay(screen)).toBe(false);
  session.user = me(true);
  changeTab('star');
  // A refusal stores no time, so the right tab still succeeds on the same day.
  expect(await enterRoomOfDay(screen)).toBe(false);
  changeTab('ollive');
  expect(await enterRoomOfDay(screen)).toBe(true);
  // Nothing but the time stored by the call before has changed.
  expect(await enterRoomOfDay(screen)).toBe(false);
  expect(mockJoin.mock.calls).toEqual([[6]]);
});
