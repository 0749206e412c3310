/*
 * Runs `visitHost` through each way it can end: a move, a hint, a dialog, or nothing. Only the
 * profile request, the room manager and the dialogs are mocked, so the decision whether a host can
 * be visited is the real one. The room always belongs to host 1, and the member is user 7.
 */
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Unreached } from '@/platform/SpokenError';
import { type LiveRoom, RoomCore } from '../room/Room';
import { visitHost } from './visitHost';

const mockFetch = jest.fn();
const mockMove = jest.fn();
const mockDialog = jest.fn();
jest.mock('@/api/ApiClient', () => ({
  ApiClient: { sharedInstance: () => ({ fetchProfessionUser: (id: number) => mockFetch(id) }) },
}));
jest.mock('../room/RadioManager', () => ({
  RadioManager: { moveTo: (entry: { user: User }) => mockMove(entry.user.id) },
}));
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({ cannotJoinRadioDialog: mockDialog }),
}));

/**
 * A user on air carries a room name and a history id; without them the user counts as not on air.
 */
const host = (id: number, isOnAir = true) =>
  Object.assign(new User(), {
    id,
    ...(isOnAir && { peepRoomName: `live-${id}`, peepRoomHistoryId: id * 10 }),
  });

interface Situation {
  isHost?: boolean;
  isOnMic?: boolean;
}
function openRoom({ isHost, isOnMic = false }: Situation = {}) {
  const room = new RoomCore({ user: host(1), isHost }, {} as Navigator) as LiveRoom;
  return Object.assign(room, { seats: { isOnMic: () => isOnMic } }) as unknown as LiveRoom;
}

beforeAll(() => loadStrings('en'));
// Clearing forgets calls but not implementations, so the profile answer is set anew before each
// test. Host 3 is the one who is not on air.
beforeEach(() => {
  jest.clearAllMocks();
  session.user = host(7);
  mockFetch.mockImplementation(async (id: number) => host(id, id !== 3));
});

// Each row gives the situation, the host to visit, the moves expected and the hint expected.
it.each([
  ['leads to a host who is on air', {}, 2, [2], undefined],
  ['says that somebody is not on air', {}, 3, [], "This user isn't in any live stream."],
  ['stays where the member is already', {}, 1, [], undefined],
  ['never takes a host out of the own room', { isHost: true }, 2, [], undefined],
  ['leaves nobody’s seat', { isOnMic: true }, 2, [], undefined],
])('%s', async (_, situation, to, visited, hint) => {
  const room = openRoom(situation);
  await visitHost(room, async () => to);
  expect(mockMove.mock.calls.flat()).toEqual(visited);
  expect(room.hint.get().shown?.text).toBe(hint);
  // The dialog is expected just where the row names `isOnMic`, so a row for somebody without a
  // seat must leave that key out, not set it to false.
  expect(mockDialog).toHaveBeenCalledTimes(Number('isOnMic' in situation));
  room.close();
});

it('says why it could not find out', async () => {
  const room = openRoom();
  // The search for the host succeeds here; it is the profile request that fails, and its reason
  // becomes the hint.
  mockFetch.mockRejectedValue(new Unreached());
  await visitHost(room, async () => 2);
  expect(room.hint.get().shown?.text).toBe('Failed to connect to server');
  room.close();
});
