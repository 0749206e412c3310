import { blocked } from '@/core/blocked';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { Alerts } from '@/ui/dialogs/Alerts';
import { PresetDialogs } from '@/ui/dialogs/PresetDialogs';
import { type LiveRoom, RoomCore, type RoomEntry } from '../room/Room';
import { createSeats } from './createSeats';
import { isVeiled, type OnAir, type OnAirEntry, onAirType, readSeats, seatPlaces } from './seating';

/**
 * Jest lifts `jest.mock` above the other code and lets its factories use outer variables only if
 * their names begin with "mock". The names of these must keep that start.
 */
const mockWritten: [id: unknown, entry: OnAirEntry][] = [];
/**
 * While set, writes fail. It is not reset before each test, so whoever sets it must clear it.
 */
let mockRefusal: Error | undefined;
const mockEmojis: unknown[] = [];
const mockEngine: string[] = [];
/**
 * What the database answers when asked for the seats. It is separate from the stage in the events,
 * so a test can make the two differ.
 */
let mockSeats: OnAir = {};
let mockWasMuted = false;
// Roles and muting go into one list, so that tests can check their order too.
jest.mock('@/media/calling/CallEngine', () => ({
  CallEngine: {
    sharedInstance: () => ({
      mute: async (isMuted: boolean) => void mockEngine.push(isMuted ? 'muted' : 'open'),
      switchClientRole: async (role: number) => void mockEngine.push(`role ${role}`),
    }),
  },
}));
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: {
    sharedInstance: () => ({
      // The entry is logged before the refusal, so `mockWritten` holds failed writes as well.
      async setUserOnAir(id: unknown, entry: OnAirEntry) {
        mockWritten.push([id, entry]);
        if (mockRefusal) throw mockRefusal;
      },
      setSeatEmoji: (_: unknown, emoji: unknown) => mockEmojis.push(emoji),
      getUserOnAirType: async () => mockSeats,
      isStreamerMuted: async () => mockWasMuted,
      setRadioStreamerMute: () => {},
    }),
  },
}));
jest.mock('@/api/ApiClient', () => ({
  ApiClient: { sharedInstance: () => ({ changeLiveRole: async () => ({}) }) },
}));

/**
 * Holds the dialog's confirmation, so that a test can press it when it likes.
 */
let mockLeave = () => {};
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () => ({
    leaveSeekingAndroid: (leave: () => void) => {
      mockLeave = leave;
    },
  }),
}));

const { OnMic, GetTicket, RaiseHand, Cancel, Mute } = onAirType;
const ME = 7;
const HOST = 1;
const turn = () => new Promise((resolve) => setTimeout(resolve));
/**
 * `guests(3)` has the ids 10 to 12 and the timestamps 0 to 2. The ids start at 10 to stay clear of
 * HOST and ME.
 */
const guests = (count: number): OnAir =>
  Object.fromEntries(
    Array.from({ length: count }, (_, place) => [
      `${place + 10}`,
      { id: place + 10, type: OnMic, timestamp: place },
    ]),
  );

/**
 * A fresh visit is returned open and with an empty stage. With `isRestore` neither event is sent,
 * as those tests choose the order themselves.
 */
function openRoom(entry: Partial<RoomEntry> = {}) {
  const user = Object.assign(new User(), { id: HOST });
  const room = new RoomCore({ user, ...entry }, {} as Navigator) as LiveRoom;
  // Created before the events below, which it has to hear.
  const seats = createSeats(room);
  /** The seats are known, and none of them is the member's. */
  if (!entry.isRestore) {
    room.about.change({ phase: 'open' });
    EventBus.emit('RadioOnAir', {});
  }
  // Replaces the whole stage, as each event does. Without `own` the member has no entry on it, and
  // guests passed to an earlier call are gone unless passed again.
  const hear = async (own?: Partial<OnAirEntry>, others: OnAir = {}) => {
    const onAir = { ...others, ...(own && { [ME]: own as OnAirEntry }) };
    EventBus.emit('RadioOnAir', onAir);
    await turn();
  };
  // Leaves the member waiting with a raised hand, and drops the request from the log so that tests
  // see only what follows.
  const ask = async () => {
    seats.switchOnAirType();
    await hear({ type: RaiseHand });
    mockWritten.length = 0;
  };
  // Goes the whole way from the request through the grant to the microphone. It checks that the
  // microphone is open, since later expectations of "muted" would mean little otherwise.
  const sitDown = async () => {
    await ask();
    await hear({ type: GetTicket });
    await hear({ type: OnMic });
    expect([mockEngine.at(-1), seats.isOnMic()]).toEqual(['open', true]);
    mockEngine.length = 0;
    mockWritten.length = 0;
  };
  return { room, seats, hear, ask, sitDown };
}

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  for (const list of [mockWritten, mockEmojis, mockEngine]) list.length = 0;
  mockSeats = {};
  session.user = Object.assign(new User(), { id: ME, name: 'Sam' });
});

test('keeps nothing but the seat of somebody whom the member has blocked, except for the host', () => {
  const person = { username: 'Theo', avatar: 'theo.png', gender: true, sendEmoji: 'wave' };
  const sent = { 5: { ...person, type: Mute, timestamp: 3 }, 6: { ...person, type: OnMic } };
  blocked.set(new Map([['5', 'Theo']]));
  const [onAir, byHost] = [readSeats(sent), readSeats(sent, true)];
  // Cleared before the checks, so that a failing one leaves nobody blocked for later tests.
  blocked.set(new Map());
  expect(byHost[5]).toMatchObject({ id: 5, username: 'Theo' });
  const seats = seatPlaces(onAir, (id) => id === HOST);
  // The blocked member's seat still counts among the eight and keeps its type and time, but has no
  // id or name. Member 6 is not blocked and so not veiled.
  expect([seats.length, seats.filter(isVeiled)]).toEqual([8, [{ type: Mute, timestamp: 3 }]]);
});

// With seven others the member is the eighth and goes on air. With eight the wish is written again
// as RaiseHand and the engine is left alone. The events name no other guests in either round, so
// the difference comes from `mockSeats`.
test('a granted seat is taken, unless eight others sit there by now', async () => {
  for (const [others, type, role] of [
    [7, OnMic, ['role 1', 'open']],
    [8, RaiseHand, []],
  ] as const) {
    const { room, ask, hear } = openRoom();
    mockSeats = guests(others);
    await ask();
    await hear({ type: GetTicket });
    expect([mockWritten, mockEngine]).toMatchObject([[[ME, { type }]], role]);
    room.close();
    mockEngine.length = 0;
  }
});

// The member never presses before the first checks, so entries that claim a grant or an open
// microphone must not open it. "0" in the speaking event is their own voice.
test('whatever others write about a member, only the own press opens their microphone', async () => {
  const { room, seats, hear } = openRoom();
  for (const type of [RaiseHand, GetTicket, OnMic, Mute, OnMic]) await hear({ type });
  EventBus.emit('AgoraUserSpeaking', { value: '0' });
  await turn();
  expect([mockEngine, seats.isOnMic()]).toEqual([['muted'], false]);
  // Others see the seat as muted.
  expect(mockWritten.map(([, { type }]) => type)).toEqual([Mute, Mute]);

  // Asking takes the seat.
  seats.switchOnAirType();
  await turn();
  // The first entry is the "muted" from above; only what the press caused is compared.
  expect([mockEngine.slice(1), seats.isOnMic()]).toEqual([['role 1', 'open'], true]);
  room.close();
});

test.each([
  [OnMic, 'open'],
  [Mute, 'muted'],
])(
  'whoever wants back the seat that a crash took from them gets it as it was: %s',
  async (type, microphone) => {
    // The room can open before or after the stage is known, and both orders must end alike. In the
    // first one `open` runs twice, and the exact list shows that the role is still taken only
    // once.
    for (const isOpenFirst of [true, false]) {
      const { room, seats, hear } = openRoom({ isRestore: true });
      const open = () => room.about.change({ phase: 'open' });
      if (isOpenFirst) open();
      await hear({ type });
      open();
      await turn();
      expect([mockEngine, seats.isOnMic()]).toEqual([['role 1', microphone], true]);
      room.close();
      mockEngine.length = 0;
    }
  },
);

// No turn is awaited between opening and the check, so the hint has to be there synchronously.
test('members who come back for a seat that is gone hear that at once', async () => {
  const { room, hear } = openRoom({ isRestore: true });
  await hear(undefined, { [HOST]: { type: OnMic } });
  room.about.change({ phase: 'open' });
  expect(room.hint.get().shown?.text).toBe('You are no longer on air.');
  room.close();
});

test('a visit takes back what an earlier one has left on the stage', async () => {
  const user = Object.assign(new User(), { id: HOST });
  for (const type of [RaiseHand, OnMic]) {
    const room = new RoomCore({ user }, {} as Navigator) as LiveRoom;
    createSeats(room);
    EventBus.emit('RadioOnAir', { [ME]: { type } });
    // The leftover is known by now, but nothing may be written until the room is open.
    expect(mockWritten).toEqual([]);
    room.about.change({ phase: 'open' });
    expect(mockWritten).toMatchObject([[ME, { type: Cancel }]]);
    room.close();
    mockWritten.length = 0;
  }
});

test('members hear when they are on air, muted, or no longer on the stage', async () => {
  const { room, ask, hear } = openRoom();
  // Reads the hint shown at that moment, so each step has to replace the one before.
  const told = () => room.hint.get().shown?.text;
  await ask();
  await hear({ type: GetTicket });
  expect(told()).toMatch('You are on air');
  await hear({ type: OnMic });
  await hear({ type: Mute });
  expect(told()).toBe('You are muted.');
  await hear(undefined);
  expect(told()).toBe('You are no longer on air.');
  await ask();
  await hear({ type: onAirType.Reject });
  expect(told()).toBe('Your on-air request was not accepted.');
  room.close();
});

test.each([
  [true, Mute, 'muted'],
  [false, OnMic, 'open'],
])('a host who returns is as muted as they were: %s', async (wasMuted, type, microphone) => {
  // Set before the room exists, as the seats ask for it when the host returns. The last case
  // leaves it false for the tests that follow.
  mockWasMuted = wasMuted;
  const { room } = openRoom({ isHost: true, isRestore: true });
  room.about.change({ phase: 'open' });
  await turn();
  expect([mockWritten.at(-1)?.[1].type, mockEngine]).toEqual([type, [microphone]]);
  expect(room.about.get().isStreamerMute).toBe(wasMuted);
  room.close();
});

test('a grant that comes after the wish was taken back opens nothing', async () => {
  const { room, seats, ask, hear } = openRoom();
  await ask();
  // Sent without `hear`, which would wait a turn and let the grant finish. This way the member
  // leaves while taking the seat is still under way.
  EventBus.emit('RadioOnAir', { [ME]: { type: GetTicket } });
  seats.leaveSeat();
  await hear({ type: Cancel });
  expect([mockEngine.includes('open'), mockEngine.at(-1)]).toEqual([false, 'role 2']);
  room.close();
});

test.each([
  ['keeps it when they go on in the room on another phone', true, 0],
  ['gives it back when they leave', false, 1],
])('a member on a seat %s', async (_, isElsewhere, written) => {
  const { room, ask, hear } = openRoom();
  // The removal below names this channel, so the room has to bear the same name.
  room.about.change({ roomName: 'tonight' });
  await ask();
  await hear({ type: OnMic });
  // From here on the log holds only what closing the room writes: one entry on leaving, none if
  // the member goes on elsewhere.
  mockWritten.length = 0;
  if (isElsewhere) EventBus.emit('AgoraRemoved', { channel: 'tonight', isElsewhere });
  room.close();
  expect(mockWritten).toHaveLength(written);
});

test('a running search for a partner ends before the member asks for a seat', async () => {
  const { room, seats, hear } = openRoom();
  const stopped = jest.fn();
  const listening = EventBus.addListener('StopMatching', stopped);
  session.callState = session.CallState.Seeking;
  await hear({ type: Cancel });
  seats.switchOnAirType();
  await turn();
  // The press alone only brings up the question. The search goes on and no request is written
  // until it is confirmed.
  expect([mockWritten.length, stopped.mock.calls.length]).toEqual([0, 0]);
  mockLeave();
  expect(stopped).toHaveBeenCalled();
  expect(mockWritten).toMatchObject([[ME, { type: RaiseHand }]]);
  // The session is shared by the tests, so the call state is put back.
  session.callState = session.CallState.None;
  listening.remove();
  room.close();
});

test('a request for a seat is confirmed, or its failure is shown', async () => {
  const alerted = jest.spyOn(Alerts, 'failure').mockImplementation();
  const { room, seats, hear } = openRoom();
  await hear({ type: Cancel });
  mockRefusal = new Error('PERMISSION_DENIED');
  seats.switchOnAirType();
  await turn();
  // The failure reaches the alert as the very error that was thrown, and no hint claims that the
  // request was sent.
  expect([alerted.mock.calls, room.hint.get().shown]).toEqual([[[mockRefusal]], undefined]);
  mockRefusal = undefined;
  seats.switchOnAirType();
  await turn();
  expect(room.hint.get().shown?.text).toMatch('On-air request sent');
  room.close();
});

test('a removed member is told and muted at once, and ignores changes of other seats', async () => {
  const { room, sitDown, hear } = openRoom();
  await sitDown();
  await hear({ type: Cancel, cancelByHost: true });
  expect(room.hint.get().shown?.text).toMatch('The host cancelled');
  expect(mockEngine).toEqual(['muted', 'role 2']);
  // The member's own entry is unchanged while three guests appear. The engine must not be told
  // again, so its list stays at two.
  await hear({ type: Cancel }, guests(3));
  expect(mockEngine).toHaveLength(2);
  room.close();
});

test('the member is told when another app has the microphone', () => {
  const told = jest.spyOn(PresetDialogs, 'micDialog').mockReturnValue(undefined as never);
  const { room } = openRoom();
  EventBus.emit('AgoraNoMicrophone');
  expect(told).toHaveBeenCalledWith(room.navigator);
  room.close();
});

// Here the entry vanishes instead of turning into Cancel, and the engine must hear the same two
// steps.
test('a member whose seat has lost its entry is muted', async () => {
  const { room, sitDown, hear } = openRoom();
  await sitDown();
  await hear(undefined);
  expect(mockEngine).toEqual(['muted', 'role 2']);
  room.close();
});

test('an own voice on a closed microphone is silenced again', async () => {
  const { room, seats, sitDown } = openRoom();
  await sitDown();
  seats.setMute(true);
  // Speakers come as ids joined by commas, here with a comma at the end. The first "muted" is from
  // `setMute`, the second from hearing "0".
  EventBus.emit('AgoraUserSpeaking', { value: '0,12,' });
  await turn();
  expect(mockEngine).toEqual(['muted', 'muted']);
  room.close();
});

test('only who sits there can send an emoji, which goes by itself', async () => {
  const { room, seats, sitDown } = openRoom();
  // Runs delayed actions at once, so the emoji is taken back within the same call and no timer has
  // to pass.
  jest.spyOn(room, 'after').mockImplementation((_, action) => {
    action();
    return () => {};
  });
  seats.userSendEmoji('wow');
  await sitDown();
  seats.userSendEmoji('wow');
  // The send before sitting down left no trace. `false` is what clears the emoji afterwards.
  expect(mockEmojis).toEqual(['wow', false]);
  room.close();
});

test('the key decides whose seat it is, and damaged fields are left out', () => {
  // The entry claims the host's id and rank. Under the key 5 it is read as member 5, without
  // `isHost` and the avatar.
  const host = { id: HOST, isHost: true, type: OnMic, avatar: 'https://elsewhere.example/a.png' };
  const onAir = readSeats({
    5: { ...host, username: 'Sam' },
    6: { type: Mute, username: { is: 'no text' } },
    7: 'nothing',
    8: { type: { is: 'no text' } },
    constructor: { type: OnMic },
  });
  expect(onAir).toEqual({
    5: { id: 5, type: OnMic, username: 'Sam' },
    6: { id: 6, type: Mute },
  });
});

// Guest 6 comes before 5, as 20 is earlier than 30, and 8 only raises a hand and gets no seat.
// Three of eight places are then taken, so the free ones begin at "Mic 4".
test('the host sits first, then guests as they were let in, then free places by number', () => {
  const onAir: OnAir = {
    a: { id: 5, type: OnMic, timestamp: 30 },
    b: { id: 6, type: GetTicket, timestamp: 20 },
    c: { id: 8, type: RaiseHand, timestamp: 10 },
    d: { id: HOST, type: Mute },
  };
  const places = seatPlaces(onAir, (id) => id === HOST);
  expect(places.map(({ id, username }) => id ?? username)).toEqual([
    HOST,
    6,
    5,
    'Mic 4',
    'Mic 5',
    'Mic 6',
    'Mic 7',
    'Mic 8',
  ]);
});
