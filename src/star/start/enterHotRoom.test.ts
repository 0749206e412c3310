/*
 * Checks which room the event 'EnterHotLiveRoom' leads into. The service's rooms, the random
 * number and the config are fixed, and joining is replaced by a mock that notes the host's id.
 * isAsked() emits the event and returns the ids joined since.
 */
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { enterHotRoom } from './enterHotRoom';

const mockJoin = jest.fn();
jest.mock('@/live/openLiveRoom', () => ({
  joinEnableSwipeAngelRadio: ({ user }: { user: User }) => mockJoin(user.id),
}));

it('leads into one of the first rooms that are not pinned, and nowhere from a call', async () => {
  const room = (id: number, isPinned = false) =>
    Object.assign(new User(), { id, isPinned, peepRoomName: 'r', peepRoomHistoryId: id });
  const client = ApiClient.sharedInstance();
  const rooms = [room(5, true), room(6), room(7), room(8)];
  jest.spyOn(client, 'fetchProfessionStreamers').mockResolvedValue(rooms);
  // So high a number draws the last room of the pool. Room 5 is pinned, which leaves 6 and 7 for a
  // pool of 2, so 7 is expected and 8 is out of reach.
  jest.spyOn(Math, 'random').mockReturnValue(0.9);
  session.config = { radio_live_config_v2: { force_enter_room: true, force_enter_room_pool: 2 } };
  enterHotRoom(new MainScreen(navigatorOf(1, 1)));

  const isAsked = async () => {
    EventBus.emit('EnterHotLiveRoom');
    // The listener imports and loads in the background and emit() gives nothing to await, hence
    // the pause.
    await new Promise((resolve) => setTimeout(resolve, 100));
    // `splice(0)` also empties the record, so the next question starts from none.
    return mockJoin.mock.calls.splice(0).flat();
  };
  session.user = Object.assign(new User(), { id: 1, gender: true });
  expect(await isAsked()).toEqual([7]);
  // By default it is the first.
  session.user = Object.assign(new User(), { id: 1 });
  expect(await isAsked()).toEqual([6]);
  session.callState = session.CallState.Calling;
  expect(await isAsked()).toEqual([]);
  session.callState = session.CallState.None;
});
