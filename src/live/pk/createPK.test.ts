/*
 * Plays whole contests through createPK in a real RoomCore, with the API client, call engine and
 * database replaced by mocks. Records and gift totals arrive over the real EventBus, dialogs are
 * answered by calling the callbacks given to the spied PKInvitationDialog.show, and time is moved
 * by hand. Each test opens its own room as host or guest; the shared teardown closes it again and
 * lets the farewell calls finish.
 */
import { ServerError } from '@/api/ServerError';
import { blocked } from '@/core/blocked';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { SECOND } from '@/core/time/units';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { PKInvitationDialog, PKInvitationState } from './components/PKInvitationDialog';
import { createPK } from './createPK';
import { LivePKState } from './state/phase';

/**
 * The default answers let everything succeed; single tests replace one answer with a Once variant.
 * The listen id 5 comes back in the leave calls that are checked below.
 */
const mockClient = {
  roomHistoriesListenHistoriesJoin: jest.fn(async () => ({
    listenHistory: { id: 5 },
    agora: { token: 'in' },
  })),
  roomHistoriesListenHistoriesLeave: jest.fn(async () => {}),
  getStreamPKmvp: jest.fn(async (): Promise<object> => ({ name: 'Kai' })),
  setStreamPKEnd: jest.fn(async () => ({ success: true })),
  setOnStreamPKRandomMatch: jest.fn(async () => ({ success: true })),
  cancelStreamPKRandomMatch: jest.fn(async () => ({ success: true })),
  streamPKResponseInvite: jest.fn(async () => {}),
};
const mockEngine = {
  joinAgoraMultiChannel: jest.fn(async () => {}),
  leaveAgoraMultiChannel: jest.fn(async () => {}),
};
const mockDatabase = {
  startPKOtherRadioRoom: jest.fn(),
  endPKOtherRadioRoom: jest.fn(),
  setOnPKGiftInfo: jest.fn(),
  setPKInvite: jest.fn(),
};

/** The modules use these while loading, before the mocks exist. */
function mockLate(of: () => object) {
  // Jest hoists jest.mock above the imports, and createPK asks for its client while loading. The
  // proxy looks a method up only when it is used, by which time the constants are set.
  return new Proxy({}, { get: (_, name) => (of() as Record<string | symbol, unknown>)[name] });
}
jest.mock('@/api/ApiClient', () => ({
  ApiClient: { sharedInstance: () => mockLate(() => mockClient) },
}));
jest.mock('@/media/calling/CallEngine', () => ({
  CallEngine: { sharedInstance: () => mockLate(() => mockEngine) },
}));
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: { sharedInstance: () => mockLate(() => mockDatabase) },
}));

type Shown = Parameters<typeof PKInvitationDialog.show>[1];
const show = jest.spyOn(PKInvitationDialog, 'show');
/**
 * The options of the latest dialog. Calling onConfirm, onClose or onReplaced on them stands for
 * what the user or another dialog does.
 */
const shown = () => show.mock.lastCall?.[1] as Shown;

/**
 * Contests run from START to START + 180 seconds, and at() counts from START too. So at(184) is
 * four seconds past the end.
 */
const START = Date.parse('2027-01-01T20:00:00Z');
const users = [
  { user_id: 1, name: 'Mina', room_history_id: 11, room_name: 'mina' },
  { user_id: 2, name: 'Theo', room_history_id: 22, room_name: 'theo' },
];
/**
 * Without extra fields the record has no baselines, as when a contest has just been announced.
 */
const record = (fields = {}) => ({
  id: 9,
  start_at: new Date(START).toISOString(),
  end_at: new Date(START + 180 * SECOND).toISOString(),
  users,
  ...fields,
});
/**
 * Gifts from before the contest. With 100 for the main host, a later total of 130 gives 30 points.
 */
const baselines = { initialMainGift: 100, initialOtherGift: 0 };

let room: LiveRoom;
let notices: Map<string, () => void>;
function open(isHost: boolean) {
  notices = new Map();
  const user = Object.assign(new User(), { id: 1 });
  room = new RoomCore({ user, isHost }, {} as Navigator) as LiveRoom;
  const seats = { get: () => ({ onAirFeature: true }), setOnAirFeature: jest.fn(async () => {}) };
  const messages = { play: (type: string, react: () => void) => notices.set(type, react) };
  Object.assign(room, { seats, messages });
  Object.assign(room, { pk: createPK(room) });
}
/**
 * Moves the clock without running timers, like a phone that slept.
 */
const at = (seconds: number) => jest.setSystemTime(START + seconds * SECOND);
/**
 * Runs the timers that fall due and lets promises settle in between; pass(0) is enough to flush
 * pending answers.
 */
const pass = (seconds: number) => jest.advanceTimersByTimeAsync(seconds * SECOND);

// Time begins 15 seconds before the start. User 1 is the room's host, which makes Mina the main
// side and Theo the opponent.
beforeEach(() => {
  jest.useFakeTimers({ now: START - 15 * SECOND });
  show.mockReset().mockReturnValue({ dismiss: jest.fn() } as never);
  session.user = Object.assign(new User(), { id: 1 });
});
// Closing starts the farewell calls, and they must settle before the mocks are cleared, or they
// would be counted in the next test.
afterEach(async () => {
  room.close();
  await pass(0);
  jest.clearAllMocks();
  jest.useRealTimers();
});

it('goes on without a contest while a guest has blocked the opponent', async () => {
  session.user = Object.assign(new User(), { id: 7 });
  open(false);
  const isShown = () => room.pk.get().contest !== undefined;
  const tell = () => EventBus.emit('RadioOnPKInformation', record(baselines));
  at(10);
  tell();
  await pass(1);
  const before = isShown();
  blocked.set(new Map([['2', 'Theo']]));
  tell();
  await pass(1);
  expect([before, isShown()]).toEqual([true, false]);
  expect(mockEngine.leaveAgoraMultiChannel).toHaveBeenCalled();
  blocked.set(new Map());
  // The same record starts the contest again, because hiding it for a block doesn't mark it as
  // over.
  tell();
  expect(isShown()).toBe(true);
});

it('leaves a contest to its host, whomever they have blocked', async () => {
  open(true);
  at(10);
  blocked.set(new Map([['2', 'Theo']]));
  EventBus.emit('RadioOnPKInformation', record(baselines));
  // Cleared before the expectation, so that a failure doesn't leave the block to later tests.
  blocked.set(new Map());
  expect(room.pk.get().contest).toBeDefined();
});

it('leads a host from the announcement to the result, and gives the other room back', async () => {
  open(true);
  EventBus.emit('RadioRoomGiftInfo', { catnip_earned: 100 });
  EventBus.emit('RadioOnPKInformation', record());
  expect([shown().state, room.pk.get().contest]).toEqual([PKInvitationState.Ready, undefined]);
  // The contest begins even if another dialog replaces this one.
  (shown().onReplaced ?? shown().onClose ?? shown().onConfirm)();
  expect(room.seats.setOnAirFeature).toHaveBeenCalledWith(false);
  // Exactly the 15 seconds up to START.
  await pass(15);
  expect(mockEngine.joinAgoraMultiChannel).toHaveBeenCalledWith({ roomName: 'theo', token: 'in' });

  // Until the other room has answered, its gifts are unknown.
  expect(mockDatabase.setOnPKGiftInfo).not.toHaveBeenCalled();
  // An answer without a total counts as zero, so both baselines are now known and written once.
  EventBus.emit('OtherRadioRoomGiftInfo', undefined);
  expect(mockDatabase.setOnPKGiftInfo.mock.calls).toEqual([[baselines]]);
  EventBus.emit('RadioOnPKInformation', record(baselines));
  EventBus.emit('RadioRoomGiftInfo', { catnip_earned: 130 });
  EventBus.emit('OtherRadioRoomGiftInfo', { catnip_earned: 20 });
  // 130 - 100 = 30 for the main host and 20 - 0 = 20 for the other.
  expect(room.pk.get().scores).toEqual({ main: 30, other: 20 });

  // One second past the end, so the 900 that follow are too late to change the scores.
  await pass(181);
  EventBus.emit('OtherRadioRoomGiftInfo', { catnip_earned: 900 });
  expect(room.pk.get()).toMatchObject({
    phase: LivePKState.PKEnd,
    scores: { main: 30, other: 20 },
    result: { winner: users[0], mvp: { name: 'Kai' } },
  });
  // Now 14 seconds past the end. Many ticks have run, but the end is reported once.
  await pass(13);
  expect(mockClient.setStreamPKEnd.mock.calls).toEqual([[{ pk_id: 9 }]]);
  // At 74 seconds past the end the contest is gone altogether, and the other room's history 22 is
  // left with listen id 5.
  await pass(60);
  expect(room.pk.get().contest).toBeUndefined();
  expect(mockEngine.leaveAgoraMultiChannel).toHaveBeenCalledTimes(1);
  expect(mockClient.roomHistoriesListenHistoriesLeave).toHaveBeenCalledWith(22, 5);
});

it('hears the other host as soon as their channel answers, and says so until then', async () => {
  mockEngine.joinAgoraMultiChannel.mockRejectedValueOnce(new Error('Timeout'));
  at(60);
  open(false);
  EventBus.emit('RadioOnPKInformation', record(baselines));
  await pass(1);
  expect(room.hint.get().shown).toBeDefined();
  // The second attempt follows after a pause of three seconds, so six are enough.
  await pass(6);
  expect(mockEngine.joinAgoraMultiChannel).toHaveBeenCalledTimes(2);
});

it('keeps the points when the host comes back, and ends without a supporter if need be', async () => {
  mockClient.getStreamPKmvp.mockRejectedValueOnce(new Error('busy'));
  at(60);
  open(true);
  EventBus.emit('RadioRoomGiftInfo', { catnip_earned: 130 });
  EventBus.emit('RadioOnPKInformation', record(baselines));
  EventBus.emit('OtherRadioRoomGiftInfo', { catnip_earned: 50 });
  // The record arrives 60 seconds into the contest, so the host needs no Ready dialog. It brings
  // its baselines along, and they are not written anew.
  expect(show).not.toHaveBeenCalled();
  expect([room.pk.get().scores, mockDatabase.setOnPKGiftInfo.mock.calls]).toEqual([
    { main: 30, other: 50 },
    [],
  ]);
  // The phone slept past the end.
  at(184);
  // The pending tick fires after 900 ms and finds the end already passed. Theo wins with 50 to 30,
  // and the failed request for the top donor doesn't hold up the result.
  await pass(1);
  expect(room.pk.get()).toMatchObject({
    phase: LivePKState.EndResult,
    result: { winner: users[1] },
  });
});

it('leaves the other room with the own one, and starts nothing that is long over', async () => {
  open(false);
  at(180 + 74);
  EventBus.emit('RadioOnPKInformation', record());
  expect(room.pk.get().contest).toBeUndefined();
  // The clock goes back and the same id may start: a record ignored for its age isn't remembered
  // as over.
  at(10);
  EventBus.emit('RadioOnPKInformation', record());
  await pass(1);
  room.close();
  await pass(0);
  expect(mockEngine.leaveAgoraMultiChannel).toHaveBeenCalledTimes(1);
  expect(mockClient.roomHistoriesListenHistoriesLeave).toHaveBeenCalledWith(22, 5);
});

it('ends when the other host has left, and does not begin again', async () => {
  open(false);
  at(10);
  EventBus.emit('RadioOnPKInformation', record());
  expect(room.pk.get().contest).toBeDefined();
  notices.get('stream_room_pk_notification_leave')?.();
  // The contest's id was remembered when it ended, so a newer record of it is ignored.
  EventBus.emit('RadioOnPKInformation', record(baselines));
  expect(room.pk.get().contest).toBeUndefined();
});

describe('invitations', () => {
  const invitation = (user_id: number) => ({
    user_id,
    room_history_id: user_id * 11,
    invite_type: 'invite',
    status: 'pending',
  });
  // The keys of the invitations written back, in the order they were settled.
  const dealtWith = () => mockDatabase.setPKInvite.mock.calls.map(([key]) => key);

  it('are asked one by one, and again when another dialog came between', async () => {
    open(true);
    // The keys are given in reverse on purpose: invitations are asked in key order, so a with host
    // 2 comes first.
    EventBus.emit('RadioPKInvitation', { b: invitation(3), a: invitation(2) });
    expect(shown().host.user_id).toBe(2);
    shown().onReplaced?.();
    await pass(1);
    // One second after being replaced, the same invitation is shown again, this time with the
    // waits argument set.
    expect([shown().host.user_id, show.mock.lastCall?.[2]]).toEqual([2, true]);
    shown().onClose?.();
    expect([shown().host.user_id, dealtWith()]).toEqual([3, ['a']]);
    expect(mockClient.streamPKResponseInvite).not.toHaveBeenCalled();
  });

  it('that have become impossible say why, and are not asked again', async () => {
    mockClient.streamPKResponseInvite.mockRejectedValueOnce(new ServerError({ code: 2017 }));
    open(true);
    EventBus.emit('RadioPKInvitation', { a: invitation(2) });
    shown().onConfirm();
    await pass(0);
    // The dialog with the reason is open, but the invitation is settled only when that one is
    // confirmed.
    expect([shown().state, dealtWith()]).toEqual([PKInvitationState.Progressing, []]);
    shown().onConfirm();
    expect(dealtWith()).toEqual(['a']);
  });

  it('whose acceptance was not answered lead to the contest all the same', async () => {
    open(true);
    at(-10);
    EventBus.emit('RadioPKInvitation', { a: invitation(2) });
    // The contest is announced before the request fails, so the room is busy when the error is
    // handled. The invitation is settled and the Ready dialog stays the latest.
    mockClient.streamPKResponseInvite.mockImplementationOnce(async () => {
      EventBus.emit('RadioOnPKInformation', record());
      throw new Error('No connection');
    });
    shown().onConfirm();
    await pass(0);
    expect([shown().state, dealtWith()]).toEqual([PKInvitationState.Ready, ['a']]);
  });

  it('during a contest are put aside', () => {
    open(true);
    at(10);
    EventBus.emit('RadioOnPKInformation', record());
    EventBus.emit('RadioPKInvitation', { a: invitation(3) });
    expect([show.mock.calls.length, dealtWith()]).toEqual([0, ['a']]);
  });
});

// The times add up from the start of the search: at 149 seconds it still runs, at 151 it is
// cancelled with a hint, at 161 the hint is gone but searching is still disabled, and at 451 it is
// allowed again. The second attempt in between sends nothing.
it('gives up a search after 150 seconds, and lets the host try again after 450', async () => {
  open(true);
  const { pairing } = room.pk;
  await pairing.setPKRandomMatch(true);
  await pass(149);
  expect(pairing.get().onPKRandomMatch).toBe(true);
  await pass(2);
  expect(pairing.get()).toMatchObject({ onPKRandomMatch: false, isShowHint: true });
  expect(mockClient.cancelStreamPKRandomMatch).toHaveBeenCalledTimes(1);
  await pairing.setPKRandomMatch(true);
  expect(mockClient.setOnStreamPKRandomMatch).toHaveBeenCalledTimes(1);
  await pass(10);
  expect(pairing.get()).toMatchObject({ isShowHint: false, disablePKRandom: true });
  await pass(290);
  expect(pairing.get()).toMatchObject({ disablePKRandom: false, coolDownTime: 0 });
});
