/*
 * Drives RadioManager through whole visits: opening, swiping on, minimizing, leaving, being
 * removed, and hosts ending their stream. The service, the voice engine, the database and the
 * alerts are mocks, while the room steps, the event bus and the manager are the real ones. The
 * usual course is to open a room, wait with settle and compare phases(). The manager and the
 * session are shared by all tests, so each one has to end outside any room, which afterEach sees
 * to.
 */
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { liveRoom, takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { RadioManager } from './RadioManager';

const mockClient = {
  authData: {},
  roomHistoriesListenHistoriesJoin: jest.fn(),
  roomHistoriesListenHistoriesLeave: jest.fn(async () => {}),
  dialFreeProfession: jest.fn(async () => ({ id: 9 })),
  roomHistoriesCall: jest.fn(),
  toggleStream: jest.fn(async () => ({ success: true })),
  endStream: jest.fn(async () => {}),
  fetchStreamerLevel: jest.fn(async () => undefined),
  blockList: jest.fn(async (): Promise<object[]> => []),
};
/**
 * leaveAgoraRoom returns at once and emits AgoraLeaveChannel from a timer, so whatever waits for
 * that event goes on only after settle().
 */
const mockEngine = {
  joinAgoraAsAudience: jest.fn(async () => {}),
  joinAgoraAsHost: jest.fn(async () => {}),
  switchChannel: jest.fn(async () => {}),
  mute: jest.fn(async () => {}),
  leaveAgoraRoom: jest.fn(() => void setTimeout(() => EventBus.emit('AgoraLeaveChannel'))),
};
/**
 * A method becomes a jest.fn when it is first asked for and stays the same one, so the database's
 * methods need no list here.
 */
const mockDatabase = new Proxy<Record<string, jest.Mock>>(
  {},
  { get: (known, name: string) => (known[name] ??= jest.fn()) },
);
/**
 * Runs the follow-up of a failure alert at once, as if the member had dismissed it. That follow-up
 * is where refuse closes the screen.
 */
const mockExplain = jest.fn((_: unknown, then?: () => void) => then?.());

/** The modules ask for these as soon as they are loaded, which is before they are made. */
function mockLate(of: () => object) {
  // The property is looked up at each access, so `of` first runs when a method is used, and by
  // then the const behind it has its value.
  return new Proxy({}, { get: (_, name) => (of() as Record<string | symbol, unknown>)[name] });
}
jest.mock('@/core/refreshUserCoin');
jest.mock('@/api/ApiClient', () => ({
  ApiClient: { sharedInstance: () => mockLate(() => mockClient) },
}));
jest.mock('@/media/calling/CallEngine', () => ({
  CallEngine: { sharedInstance: () => mockLate(() => mockEngine) },
}));
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: { sharedInstance: () => mockLate(() => mockDatabase) },
}));
jest.mock('@/realtime/RTMManager', () => ({
  RTMManager: { sharedInstance: () => ({ joinChannel: jest.fn(), leaveChannel: jest.fn() }) },
}));
jest.mock('@/ui/dialogs/Alerts', () => ({
  Alerts: {
    alert: jest.fn(),
    // The arrow puts off reading mockExplain until a failure is reported, since the factory runs
    // before that const is assigned.
    failure: (...failure: [unknown, () => void]) => mockExplain(...failure),
  },
}));

const mina = Object.assign(new User(), { id: 1, peepRoomHistoryId: 11, peepRoomName: 'mina' });
const theo = Object.assign(new User(), { id: 2, peepRoomHistoryId: 22, peepRoomName: 'theo' });
const navigator = {
  close: jest.fn(),
  dismissLightBox: jest.fn(),
  showLightBox: jest.fn(),
} as unknown as Navigator & { close: jest.Mock };

/** Lets answers arrive one by one. */
function answers<T>(fn: jest.Mock) {
  // Calls queue up in order, so the first entry settles the first call.
  const waiting: { resolve: (value: T) => void; reject: (error: Error) => void }[] = [];
  fn.mockImplementation(
    () => new Promise<T>((resolve, reject) => waiting.push({ resolve, reject })),
  );
  return waiting;
}
/**
 * Real time, long enough for the mocked promises and for the timer in leaveAgoraRoom.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 20));
const granted = (id: number) => ({ listenHistory: { id }, regionId: 1 });
/**
 * The two can differ: a minimized room still exists, but its call state is None.
 */
const phases = () => [liveRoom.get().phase, session.callState];
const { None, Calling } = session.CallState;

beforeEach(() => {
  session.user = Object.assign(new User(), { id: 7, coin: 5 });
  session.config = {};
  // The visit gets the same id as the room, which is why leaving mina's room is expected as [11,
  // 11].
  mockClient.roomHistoriesListenHistoriesJoin.mockImplementation(async (id) => granted(id));
});
afterEach(async () => {
  RadioManager.leave();
  await settle();
  // This forgets calls but keeps implementations. A replaced one lasts into later tests unless it
  // is put back, as beforeEach does for joining.
  jest.clearAllMocks();
});

it('keeps nothing of a room that was left before the service let the member in', async () => {
  const joins = answers(mockClient.roomHistoriesListenHistoriesJoin);
  RadioManager.open({ user: mina }, navigator);
  await settle();
  expect(phases()).toEqual(['joining', None]);
  RadioManager.leave();
  // Visit 5 is granted only after the member has left. begin then finds that the room is no longer
  // current and gives the visit back instead of entering.
  joins[0]?.resolve(granted(5) as never);
  await settle();
  expect(mockClient.roomHistoriesListenHistoriesLeave).toHaveBeenCalledWith(11, 5);
  expect(mockEngine.joinAgoraAsAudience).not.toHaveBeenCalled();
  expect(phases()).toEqual(['none', None]);
});

it('gives a room back when the member goes on to the next, whatever the service answers', async () => {
  // moveTo does not wait for the old room's farewell, so this rejection must not keep theo's room
  // from opening.
  mockClient.roomHistoriesListenHistoriesLeave.mockRejectedValueOnce(new Error('busy'));
  RadioManager.open({ user: mina }, navigator);
  await settle();
  expect(phases()).toEqual(['inside', Calling]);
  RadioManager.moveTo({ user: theo }, navigator);
  await settle();
  expect(mockClient.roomHistoriesListenHistoriesLeave.mock.calls).toEqual([[11, 11]]);
  expect([RadioManager.get()?.host.id, ...phases()]).toEqual([2, 'inside', Calling]);
});

it('goes on with a minimized room without joining again, and is free for calls meanwhile', async () => {
  RadioManager.open({ user: mina }, navigator);
  await settle();
  const room = RadioManager.get();
  RadioManager.minimize();
  expect(phases()).toEqual(['minimized', None]);
  RadioManager.open({ user: mina }, navigator);
  await settle();
  // The very same object has to come back: host, history id and name are unchanged, so open
  // resumes the room instead of making one.
  expect([RadioManager.get() === room, ...phases()]).toEqual([true, 'inside', Calling]);
  expect(mockClient.roomHistoriesListenHistoriesJoin).toHaveBeenCalledTimes(1);

  RadioManager.minimize();
  RadioManager.open({ user: theo }, navigator);
  await settle();
  expect(mockClient.roomHistoriesListenHistoriesLeave.mock.calls).toEqual([[11, 11]]);
});

it('is in no room without a screen to leave it from', async () => {
  const next = { close: jest.fn() } as unknown as Navigator & { close: jest.Mock };
  RadioManager.open({ user: mina }, navigator);
  await settle();
  RadioManager.minimize();
  expect(navigator.close).toHaveBeenCalledTimes(1);
  // What the closed screen still tells: its list has scrolled, it has gone.
  RadioManager.moveTo({ user: theo }, navigator);
  // minimize has already forgotten this navigator, so neither call gets past the comparison with
  // `screen`, and mina's room stays.
  RadioManager.screenClosed(navigator);
  expect(phases()).toEqual(['minimized', None]);

  RadioManager.open({ user: theo }, next);
  // From here on `next` is the open screen, and the old navigator can neither move nor end theo's
  // room.
  RadioManager.moveTo({ user: mina }, navigator);
  RadioManager.screenClosed(navigator);
  await settle();
  expect([RadioManager.get()?.host.id, ...phases()]).toEqual([2, 'inside', Calling]);
  RadioManager.screenClosed(next);
  await settle();
  expect(phases()).toEqual(['none', None]);

  session.callingViewOpened = true;
  RadioManager.open({ user: mina }, next);
  session.callingViewOpened = false;
  // The first close came from leaving theo's room, the second from open, which closes the screen
  // when the join step is refused.
  expect([next.close.mock.calls.length, ...phases()]).toEqual([2, 'none', None]);
});

// The last two values are the room whose visit the service is told to end, and how often the
// screen closes. For a member who is elsewhere the service is told nothing and the screen closes;
// otherwise hangup gives the visit back and leaves the ended room on show.
it.each([
  ['since the member is in one on another phone', true, undefined, 1],
  ['since it is over, or closed to them', false, 22, 0],
])('is in no room whose voices were taken away %s', async (_, isElsewhere, visitEnded, closed) => {
  RadioManager.open({ user: theo }, navigator);
  await settle();
  // A removal from another channel must not touch theo's room.
  EventBus.emit('AgoraRemoved', { channel: 'mina', isElsewhere });
  expect(phases()).toEqual(['inside', Calling]);
  EventBus.emit('AgoraRemoved', { channel: 'theo', isElsewhere });
  await settle();
  expect(phases()).toEqual(['none', None]);
  expect(navigator.close).toHaveBeenCalledTimes(closed);
  // The other phone's visit goes on.
  const ended = mockClient.roomHistoriesListenHistoriesLeave.mock.calls.flat();
  expect(ended[0]).toBe(visitEnded);
});

it('ends no stream that its host goes on with on another phone', async () => {
  // The answer names the host's room 'own', and the removal below has to carry that name rather
  // than mina's peepRoomName.
  mockClient.roomHistoriesCall.mockResolvedValue({ call: { id: 33, roomname: 'own' } });
  RadioManager.open({ user: mina, isHost: true }, navigator);
  await settle();
  EventBus.emit('AgoraRemoved', { channel: 'own', isElsewhere: true });
  await settle();
  expect(phases()).toEqual(['none', None]);
  // False means that the stream goes on without this device; end() would pass true for a host.
  expect(mockDatabase.leaveRadio?.mock.lastCall).toEqual([false]);
  expect(mockClient.endStream).not.toHaveBeenCalled();
});

// Only a refusal says that the room itself is gone, so only then is the list event sent, with
// mina's id 1. After a lost connection the room may still be live.
it.each([
  ['a refusal, after which no list leads there', new ServerError({ message: 'Over' }), [1]],
  ['a lost connection', new Error('offline'), []],
])('leaves nothing open after %s, and closes the screen', async (_, error, delisted) => {
  const gone: unknown[] = [];
  const listening = EventBus.addListener('RadioListRefresh', (id) => gone.push(id));
  mockClient.roomHistoriesListenHistoriesJoin.mockRejectedValueOnce(error);
  RadioManager.open({ user: mina }, navigator);
  await settle();
  listening.remove();
  expect(mockExplain).toHaveBeenCalledTimes(1);
  expect(navigator.close).toHaveBeenCalledTimes(1);
  expect([RadioManager.get(), ...phases()]).toEqual([undefined, 'none', None]);
  expect(gone).toEqual(delisted);
});

it('gives up a room of which no voice ever comes, and says so', async () => {
  jest.useFakeTimers();
  // These promises are never settled, so only the time limit can end the wait.
  answers(mockEngine.joinAgoraAsAudience);
  RadioManager.open({ user: mina }, navigator);
  // The limit is 30 seconds: at 29 the room is still joining, at 31 it has been given up.
  await jest.advanceTimersByTimeAsync(29_000);
  expect(phases()).toEqual(['joining', None]);
  await jest.advanceTimersByTimeAsync(2_000);
  expect([mockExplain, navigator.close].map((fn) => fn.mock.calls.length)).toEqual([1, 1]);
  expect(mockEngine.leaveAgoraRoom).toHaveBeenCalled();
  expect(phases()).toEqual(['none', None]);
  // Both would last beyond this test, and the settle in afterEach would never finish on fake
  // timers.
  mockEngine.joinAgoraAsAudience.mockImplementation(async () => {});
  jest.useRealTimers();
});

it('shows a room that was over before the member came as one that has ended', () => {
  // This user has no room fields, so begin hangs up before its first await and nothing has to
  // settle. The room is then found only in `newest`.
  RadioManager.open({ user: Object.assign(new User(), { id: 3 }) }, navigator);
  expect(RadioManager.get()).toBeUndefined();
  expect(RadioManager.newest.get()?.about.get()).toMatchObject({ user: { id: 3 }, phase: 'ended' });
});

it('closes the room of a host whom the member blocks, also when the service was faster', async () => {
  for (const hasEnded of [false, true]) {
    RadioManager.open({ user: mina }, navigator);
    await settle();
    // After hangup the screen is still open but the room is no longer current, so the second round
    // closes the screen directly instead of through leave.
    if (hasEnded) RadioManager.hangup();
    navigator.close.mockClear();
    EventBus.emit('blockUserChanged', theo.id as number);
    expect(navigator.close).not.toHaveBeenCalled();
    EventBus.emit('blockUserChanged', mina.id as number);
    expect(navigator.close).toHaveBeenCalledTimes(1);
    await settle();
    expect(phases()).toEqual(['none', None]);
  }
});

it('asks nobody to let in a member who cannot pay for a minute', async () => {
  session.config = { radio_enter_coin_block: true } as never;
  // One minute costs 10, while beforeEach gives the member 5 coins.
  const dear = Object.assign(new User(), { ...mina, angelPeepPricePerMin: 10 });
  RadioManager.open({ user: dear }, navigator);
  await settle();
  expect(mockClient.roomHistoriesListenHistoriesJoin).not.toHaveBeenCalled();
  expect(phases()).toEqual(['none', None]);
});

it('silences a host who ends the stream, whatever the service says, and tells it again', async () => {
  mockClient.roomHistoriesCall.mockResolvedValue({ call: { id: 33, roomname: 'own' } });
  mockClient.endStream.mockRejectedValueOnce(new Error('busy'));
  // The step is already taken when open takes it again with the id of the room's host, and that
  // must not turn the host away.
  takeRoomStep('join', 7);
  RadioManager.open({ user: mina, isHost: true }, navigator);
  await settle();
  const room = RadioManager.get();
  expect([room?.about.get().phase, ...phases()]).toEqual(['open', 'inside', Calling]);
  RadioManager.end('close_by_app_asleep');
  // Nothing is awaited since end(), so muting, the phase and the database must all have changed
  // before the service could answer.
  expect(mockEngine.mute).toHaveBeenLastCalledWith(true);
  expect([room?.about.get().phase, mockDatabase.leaveRadio?.mock.lastCall]).toEqual([
    'over',
    [true],
  ]);
  await settle();
  expect(phases()).toEqual(['none', None]);
  expect(mockClient.endStream).toHaveBeenCalledWith({
    room_history_id: 33,
    close_type: 'close_by_app_asleep',
  });
});
