/*
 * Sends events through the EventBus to `tellBroadcasts`, with a mocked navigator to catch the
 * notices and a mocked `joinAngelRadio` to catch the way into a room.
 */
import { EventBus } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import type { MemberJson } from '@/models/MemberJson';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { joinAngelRadio } from '../openLiveRoom';
import { tellBroadcasts } from './tellBroadcasts';

jest.mock('../openLiveRoom', () => ({ joinAngelRadio: jest.fn() }));

const mina = { id: 5, name: 'Mina' };

it('tells free members of the live rooms of their region, and leads to one of them', () => {
  const show = jest.fn();
  const join = jest.mocked(joinAngelRadio);
  session.user = Object.assign(new User(), { favorLanguages: [2, 1] });
  tellBroadcasts(new MainScreen({ showInAppNotification: show } as unknown as Navigator));
  const tell = (region_id: number, room_items?: MemberJson[]) => {
    EventBus.emit('onlineBroadcast', { payload: { region_id, message: 'Hello', room_items } });
    // Presses the latest notice; does nothing as long as none was shown.
    show.mock.lastCall?.[0].passProps.clickAction();
  };

  // Region 1 is only second in [2, 1], so it is not told.
  tell(1, [mina]);
  session.callState = session.CallState.Seeking;
  // The region fits now, but the call state does not.
  tell(2, [mina]);
  expect(show).not.toHaveBeenCalled();

  session.callState = session.CallState.None;
  // Without hosts the notice still appears, but its press joins nothing.
  tell(2);
  expect(show).toHaveBeenCalledTimes(1);
  expect(join).not.toHaveBeenCalled();
  tell(2, [mina]);
  expect(join.mock.calls[0]?.[0]).toMatchObject(mina);
});
