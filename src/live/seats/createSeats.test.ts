import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createSeats } from './createSeats';
import { type OnAir, type OnAirEntry, onAirType, seatPlaces } from './seating';

const mockWritten: [id: unknown, entry: OnAirEntry][] = [];
const mockEmojis: unknown[] = [];
const mockEngine: string[] = [];
let mockSeats: OnAir = {};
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
      setUserOnAir: (id: unknown, entry: OnAirEntry) => mockWritten.push([id, entry]),
      setSeatEmoji: (_: unknown, emoji: unknown) => mockEmojis.push(emoji),
      getUserOnAirType: async () => mockSeats,
    }),
  },
}));
jest.mock('@/api/ApiClient', () => ({
  ApiClient: { sharedInstance: () => ({ changeLiveRole: async () => ({}) }) },
}));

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
const guests = (count: number): OnAir =>
  Object.fromEntries(
    Array.from({ length: count }, (_, place) => [
      `${place + 10}`,
      { id: place + 10, type: OnMic, timestamp: place },
    ]),
  );

function openRoom() {
  const user = Object.assign(new User(), { id: HOST });
  const room = new RoomCore({ user }, {} as Navigator) as LiveRoom;
  const seats = createSeats(room);
  const hear = async (own: Partial<OnAirEntry>, others: OnAir = {}) => {
    EventBus.emit('RadioOnAir', { ...others, [ME]: { id: ME, ...own } as OnAirEntry });
    await turn();
  };
  return { room, seats, hear };
}

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  for (const list of [mockWritten, mockEmojis, mockEngine]) list.length = 0;
  mockSeats = {};
  session.user = Object.assign(new User(), { id: ME, name: 'Sam' });
});

test('a granted seat is taken, unless eight others sit there by now', async () => {
  for (const [others, type] of [
    [7, OnMic],
    [8, RaiseHand],
  ] as const) {
    const { room, hear } = openRoom();
    mockSeats = guests(others);
    await hear({ type: GetTicket });
    expect(mockWritten).toMatchObject([[ME, { type }]]);
    room.close();
    mockWritten.length = 0;
  }
});

test('a microphone opens only after its member has sat down in this visit', async () => {
  const { room, hear } = openRoom();
  await hear({ type: OnMic });
  expect(mockEngine[0]).toBe('muted');
  expect(mockWritten).toMatchObject([[ME, { type: Mute }]]);
  room.close();

  const next = openRoom();
  mockEngine.length = 0;
  await next.hear({ type: GetTicket });
  await next.hear({ type: OnMic });
  expect(mockEngine.at(-1)).toBe('open');
  next.room.close();
});

test('whoever waits for a partner leaves the line before they ask for a seat', async () => {
  const { room, seats, hear } = openRoom();
  const stopped = jest.fn();
  const listening = EventBus.addListener('StopMatching', stopped);
  session.callState = session.CallState.Seeking;
  await hear({ type: Cancel });
  seats.switchOnAirType();
  await turn();
  expect([mockWritten.length, stopped.mock.calls.length]).toEqual([0, 0]);
  mockLeave();
  expect(stopped).toHaveBeenCalled();
  expect(mockWritten).toMatchObject([[ME, { type: RaiseHand }]]);
  session.callState = session.CallState.None;
  listening.remove();
  room.close();
});

test('whoever is sent away is told, is silent at once, and reacts to no news of others', async () => {
  const { room, hear } = openRoom();
  await hear({ type: OnMic });
  mockEngine.length = 0;
  await hear({ type: Cancel, cancelByHost: true });
  expect(room.hint.get().shown?.text).toMatch('The host cancelled');
  expect(mockEngine).toEqual(['muted', 'role 2']);
  await hear({ type: Cancel }, guests(3));
  expect(mockEngine).toHaveLength(2);
  room.close();
});

test('an own voice on a closed microphone is silenced again', async () => {
  const { room, hear } = openRoom();
  await hear({ type: Mute });
  mockEngine.length = 0;
  EventBus.emit('AgoraUserSpeaking', { value: '0,12,' });
  await turn();
  expect(mockEngine).toEqual(['muted']);
  room.close();
});

test('only who sits there can send an emoji, which goes by itself', async () => {
  const { room, seats, hear } = openRoom();
  jest.spyOn(room, 'after').mockImplementation((_, action) => {
    action();
    return () => {};
  });
  seats.userSendEmoji('wow');
  await hear({ type: OnMic });
  seats.userSendEmoji('wow');
  expect(mockEmojis).toEqual(['wow', false]);
  room.close();
});

test('the host sits first, then guests as they were let in, then free places by number', () => {
  const onAir: OnAir = {
    a: { id: 5, type: OnMic, timestamp: 30 },
    b: { id: 6, type: GetTicket, timestamp: 20 },
    c: { id: 8, type: RaiseHand, timestamp: 10 },
    d: { id: HOST, type: Mute },
  };
  const places = seatPlaces(onAir, (id) => id === HOST);
  expect(places.map(({ id, username }) => id ?? username)).toEqual([
    ...[HOST, 6, 5],
    ...['Mic 4', 'Mic 5', 'Mic 6', 'Mic 7', 'Mic 8'],
  ]);
});
