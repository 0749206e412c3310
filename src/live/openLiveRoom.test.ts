/*
 * Tests hosting and joining live rooms against a mocked service. The first four tests replace the
 * navigator by one mock that counts opened screens; the last uses the real one. Most checks
 * compare those openings with the toggleStream calls, where true starts a stream and false ends
 * it. Session and room state are shared by all tests, so each begins by ending the room and
 * signing in user 7.
 */
import { ApiClient } from '@/api/ApiClient';
import { shrinkLiveRoom, takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { closeTop, startSingleScreen, topNavigator } from '@/platform/navigator/navigator';
import type { Navigator } from '@/platform/navigator/types';
import { type OpenRoom, setOpenRoom } from '@/realtime/room/OpenRoom';
import { Alerts } from '@/ui/dialogs/Alerts';
import { hostAngelRadio, joinAngelRadio } from './openLiveRoom';

const mockRefuse = jest.fn();
/** What the host presses when their last room still runs. */
let mockAnswer: 'restoreAction' | 'cancelAction' = 'cancelAction';
// Jest lifts these mocks above the imports, and lets their factories use outer variables only if
// the names begin with "mock".
jest.mock('@/platform/navigator/screenCode');
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({
    cannotJoinRadioDialog: mockRefuse,
    restoreBroadcastingDialog(actions: Record<typeof mockAnswer, () => void>) {
      // Answers at once, before the dialog is returned. The caller still chains
      // setReplacedCallback, so an object with that method has to come back.
      actions[mockAnswer]();
      return { setReplacedCallback() {} };
    },
  }),
}));

const mockOpened = jest.fn();
// The room's code is imported only when a bubble opens, and then gets this object, which passes on
// the host's id.
jest.mock('./room/RadioManager', () => ({
  RadioManager: { open: ({ user }: { user: User }) => mockOpened(user.id), minimize() {} },
}));

const client = ApiClient.sharedInstance();
const toggled = jest.spyOn(client, 'toggleStream');
/**
 * A user without peepRoomName means that no last room can go on, so hosting asks nothing unless a
 * test queues another answer.
 */
const running = jest.spyOn(client, 'fetchBroadcastingStatus').mockResolvedValue(new User());
const sorted = jest.spyOn(client, 'setStreamOrAngelCategory');
const alerted = jest.spyOn(Alerts, 'alert').mockReturnValue();
const show = jest.fn();
const navigator = { push: show, showModal: show } as unknown as Navigator;
const room = { navigator, category: 'chat', isWanted: () => true };
const lastRoom = Object.assign(new User(), { peepRoomHistoryId: 3, peepRoomName: 'mina' });

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  // Clears the recorded calls but keeps the implementations, such as the empty answer of running.
  jest.clearAllMocks();
  takeRoomStep('end');
  session.user = Object.assign(new User(), { id: 7 });
  toggled.mockResolvedValue({ success: true });
  sorted.mockResolvedValue({});
});

it('opens the room of a host once the service knows of it', async () => {
  expect(await hostAngelRadio(room)).toBe(true);
  expect(show).toHaveBeenCalledTimes(1);
  expect(toggled.mock.calls).toEqual([[true]]);
});

it('ends the last room of a host only if they want a new one', async () => {
  // Each row holds the answer and the toggleStream calls it should cause: going back to the last
  // room starts no new stream.
  for (const [answer, news] of [
    ['restoreAction', []],
    ['cancelAction', [[true]]],
  ] as const) {
    mockAnswer = answer;
    running.mockResolvedValueOnce(lastRoom);
    toggled.mockClear();
    expect([await hostAngelRadio(room), toggled.mock.calls]).toEqual([true, news]);
  }
  expect(show.mock.calls.map(([{ passProps }]) => passProps.roomHistoryId)).toEqual([3, undefined]);

  // The last room has no name this time, so no dialog comes and a new stream starts despite this
  // answer. The count is 2: one call from the loop's second round and one from here.
  mockAnswer = 'restoreAction';
  running.mockResolvedValueOnce(Object.assign(new User(), { peepRoomHistoryId: 3 }));
  await hostAngelRadio(room);
  expect(toggled).toHaveBeenCalledTimes(2);
});

it('does not go on air when the member leaves before the service answers', async () => {
  let isOpen = true;
  // The member leaves between the start of the stream and the opening of its screen, so the true
  // has to be followed by a false.
  sorted.mockImplementationOnce(async () => {
    isOpen = false;
    return {};
  });
  expect(await hostAngelRadio({ ...room, isWanted: () => isOpen })).toBe(false);
  expect(toggled.mock.calls).toEqual([[true], [false]]);

  isOpen = true;
  // The answer is lost, which doesn't prove that the stream never started. It is ended all the
  // same, and nobody who has left gets an alert.
  toggled.mockImplementationOnce(async () => {
    isOpen = false;
    throw new Error('No connection');
  });
  expect(await hostAngelRadio({ ...room, isWanted: () => isOpen })).toBe(false);
  expect(toggled).toHaveBeenLastCalledWith(false);
  expect(show).not.toHaveBeenCalled();
  expect(alerted).not.toHaveBeenCalled();

  isOpen = true;
  mockAnswer = 'restoreAction';
  // Leaving while the last room is looked up must skip the dialog, as its prepared answer would
  // open room 3.
  running.mockImplementationOnce(async () => {
    isOpen = false;
    return lastRoom;
  });
  expect(await hostAngelRadio({ ...room, isWanted: () => isOpen })).toBe(false);
  expect(show).not.toHaveBeenCalled();
});

it('leads from room to room, but not from a match, from a seat, or to where the member is', async () => {
  // Gives the number of opened screens and of refusals for one attempt.
  const join = async (id: number) => {
    show.mockClear();
    mockRefuse.mockClear();
    joinAngelRadio(Object.assign(new User(), { id }), navigator);
    // The refusal runs in a then callback of the catalog's promise, so one turn of the microtask
    // queue is enough to see it.
    await Promise.resolve();
    return [show.mock.calls.length, mockRefuse.mock.calls.length];
  };
  takeRoomStep('join', 5);
  expect([await join(5), await join(6)]).toEqual([
    [0, 0],
    [1, 0],
  ]);
  // The member now speaks in room 5. Joining 5 again still does nothing, as the shown room is
  // checked before the voice, while 6 is refused.
  setOpenRoom({ isOnlyListening: false } as OpenRoom);
  expect([await join(5), await join(6)]).toEqual([
    [0, 0],
    [0, 1],
  ]);
  // The speaking room set above stays in place, but without a shown live room it no longer blocks
  // joining.
  takeRoomStep('end');
  expect(await join(6)).toEqual([1, 0]);
  session.callState = session.CallState.Matching;
  expect(await join(6)).toEqual([0, 1]);
  // beforeEach doesn't reset the call state, and the next test could join no room without this.
  session.callState = session.CallState.None;
});

it('lets only the latest room go on in its bubble, however often one was pressed', async () => {
  startSingleScreen({ screen: 'views.MainView' } as never);
  const press = (id: number) => joinAngelRadio(Object.assign(new User(), { id }), topNavigator());
  press(5);
  press(5);
  closeTop();
  press(6);
  // Takes the id of the first room that opens, so a listener left over from room 5 would give 5.
  const opened = new Promise((resolve) => mockOpened.mockImplementationOnce(resolve));
  shrinkLiveRoom();
  expect(await opened).toBe(6);
});
