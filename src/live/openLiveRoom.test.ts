import { ApiClient } from '@/api/ApiClient';
import { liveRoom, takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { hostAngelRadio } from './openLiveRoom';

jest.mock('@/platform/navigator/screenCode');

const client = ApiClient.sharedInstance();
const toggled = jest.spyOn(client, 'toggleStream');
const sorted = jest.spyOn(client, 'setStreamOrAngelCategory');
const alerted = jest.spyOn(Alerts, 'alert').mockReturnValue();
const show = jest.fn();
const navigator = { push: show, showModal: show } as unknown as Navigator;
const room = { navigator, category: 'chat', isWanted: () => true };

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.clearAllMocks();
  takeRoomStep('end');
  session.user = Object.assign(new User(), { id: 7 });
  toggled.mockResolvedValue({ success: true });
  sorted.mockResolvedValue({});
});

it('opens the room of a host once the service knows of it', async () => {
  expect(await hostAngelRadio(room)).toBe(true);
  expect(show).toHaveBeenCalledTimes(1);
  expect(liveRoom.get()).toEqual({ phase: 'joining', hostId: 7 });
  expect(toggled.mock.calls).toEqual([[true]]);
});

it('puts nobody on air who leaves while the service answers', async () => {
  let isOpen = true;
  sorted.mockImplementationOnce(async () => {
    isOpen = false;
    return {};
  });
  expect(await hostAngelRadio({ ...room, isWanted: () => isOpen })).toBe(false);
  expect(toggled.mock.calls).toEqual([[true], [false]]);

  isOpen = true;
  toggled.mockImplementationOnce(async () => {
    isOpen = false;
    throw new Error('No connection');
  });
  expect(await hostAngelRadio({ ...room, isWanted: () => isOpen })).toBe(false);
  expect(toggled).toHaveBeenLastCalledWith(false);
  expect(show).not.toHaveBeenCalled();
  expect(alerted).not.toHaveBeenCalled();
  expect(liveRoom.get().phase).toBe('none');
});
