/*
 * Plays an iPhone's own call screen, the service and the app's news against followCalls() and
 * checks where each call ends up. The mocks share two objects: `phone` holds the calls that the
 * phone shows and the listeners the app has set, `mockService` the record that the routes answer
 * with. Each case is a list of small steps such as ring, answer or giveUp, with a pause after each
 * for the app to react. followCalls() is started once for all tests, so each test gets a call id
 * of its own.
 */
import { EventBus } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { NativeBridge } from '@/core/NativeBridge';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { RoomCall } from '@/models/RoomCall';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { shownNotices } from '@/platform/navigator/layers';
import { getLayers, navigatorOf } from '@/platform/navigator/navigator';
import type { NoticeContent } from '@/ui/dialogs/OLNotificationBuilder';
import { followCalls } from './followCalls';

interface Shown {
  id: string;
  push: { type: string; rid: number };
  isAnswered: boolean;
  isVideo?: boolean;
}

/** An iPhone's own call screen, as `modules/callScreen` tells of it. */
jest.mock('@/platform/native', () => {
  const phone = {
    shown: [] as Shown[],
    tell: {} as Record<string, ((news: Shown) => void) | undefined>,
    addListener(name: string, listener: () => void) {
      phone.tell[name] = listener;
      return { remove: () => {} };
    },
    calls: async () => phone.shown,
    async announceVideo(id: string) {
      phone.shown = phone.shown.map((call) => ({ ...call, isVideo: call.id === id }));
    },
    async end(id: string) {
      phone.shown = phone.shown.filter((call) => call.id !== id);
    },
  };
  return { phone, nativeModule: () => phone };
});
/**
 * The object is made inside the mock's factory, since jest lifts jest.mock above the imports;
 * requireMock fetches the same one for the tests.
 */
const { phone } = jest.requireMock('@/platform/native');
jest.mock('react-native-webrtc', () => ({
  RTCAudioSession: { audioSessionDidActivate: () => {}, audioSessionDidDeactivate: () => {} },
}));
jest.mock('@/platform/callDisplay', () =>
  jest.requireActual('../../platform/callDisplay/index.ts'),
);

/**
 * jest lets a lifted factory use outer names that begin with `mock`. The functions read the fields
 * at each call, so tests can change them between steps; beforeEach empties `told`, whose [''] only
 * gives it a type.
 */
const mockService = { call: undefined as RoomCall | undefined, isReached: true, told: [''] };
jest.mock('../state/callRoutes', () => ({
  idOf: ({ call }: RoomCall) => call?.id,
  routesOf: () => ({
    async show() {
      if (!mockService.isReached) throw new Error('No connection');
      return mockService.call;
    },
  }),
}));
jest.mock('@/api/ApiClient', () => ({
  ApiClient: {
    sharedInstance: () => ({
      fetchCallCoupons: async () => ({}),
      roomHistoriesDecline: async (id: number) => mockService.told.push(`declined ${id}`),
    }),
  },
}));

const navigator = navigatorOf(1, 1);
const push = jest.spyOn(navigator, 'push').mockReturnValue();
/**
 * Gives promises and lazily loaded code 10 ms to finish, for the steps aren't awaited themselves.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 10));
const banner = () =>
  shownNotices(getLayers()).at(-1)?.options.passProps as NoticeContent | undefined;

beforeAll(async () => {
  await loadStrings('en');
  followCalls(new MainScreen(navigator));
  NativeBridge.followCallDisplay();
});

/**
 * Rises with each test: the listeners live on, and an id used before could be taken for an old
 * call.
 */
let rid = 0;
beforeEach(() => {
  rid += 1;
  const call = Object.assign(new RoomHistory(), { id: rid, roomType: 'call' });
  const known = { id: 7, mode: 'normal', other: new User(), call };
  Object.assign(mockService, {
    call: Object.assign(new RoomCall(), known),
    isReached: true,
    told: [],
  });
  phone.shown = [];
  push.mockClear();
  session.user = new User();
  session.callState = session.CallState.None;
  session.callingViewOpened = false;
});
// Ends what a test left ringing or running, so it doesn't reach into the next.
afterEach(() => EventBus.emit('CallEvent', { type: 'stop', rid }));

function ring() {
  const call = { id: `screen ${rid}`, push: { type: 'star_call', rid }, isAnswered: false };
  phone.shown.push(call);
  phone.tell.callRings(call);
}
/**
 * Losing the connection only makes show() fail. Coming back also sends 'online', so the app can
 * notice it.
 */
function connect(isReached: boolean) {
  mockService.isReached = isReached;
  if (isReached) dispatchEvent(new Event('online'));
}
const loseConnection = () => connect(false);
const comeBack = () => connect(true);
/**
 * Changes the record without any news, so the app learns of it only when it loads the call again.
 */
const giveUp = () => Object.assign(mockService.call?.call ?? {}, { stopTime: '2027-01-01' });
const takeElsewhere = () =>
  Object.assign(mockService.call?.call ?? {}, { acceptTime: '2027-01-01' });
const tellApp = () => mockService.call && EventBus.emit('incomingCall', mockService.call);
/**
 * Marks the listed call itself as answered, so calls() and the event agree. Without a shown call
 * nothing happens.
 */
function answer() {
  const [call] = phone.shown;
  if (call) phone.tell.callAnswered(Object.assign(call, { isAnswered: true }));
}
function decline() {
  const [call] = phone.shown.splice(0);
  if (call) phone.tell.callEnded(call);
}

const { None, Calling, Ringing } = session.CallState;

it.each<[string, (() => unknown)[], { state: number; isShownByPhone: boolean; told?: string }]>([
  ['rings alone', [ring], { state: Ringing, isShownByPhone: true }],
  [
    'rings for a call that the app is told of, too',
    [ring, tellApp],
    { state: Ringing, isShownByPhone: true },
  ],
  ['is answered', [ring, answer], { state: Calling, isShownByPhone: true }],
  [
    'rings after the app has, and is answered',
    [tellApp, ring, answer],
    { state: Calling, isShownByPhone: true },
  ],
  [
    'is answered without a connection, which comes back',
    [loseConnection, ring, answer, tellApp],
    { state: Calling, isShownByPhone: true },
  ],
  [
    'is answered without a connection, which comes back unnoticed by the match server',
    [loseConnection, ring, answer, comeBack],
    { state: Calling, isShownByPhone: true },
  ],
  [
    'is answered without a connection, while the caller gives up',
    [loseConnection, ring, answer, giveUp, comeBack],
    { state: None, isShownByPhone: false },
  ],
  [
    'is answered and ended without a connection, before the app is told of the call',
    [loseConnection, ring, answer, decline, tellApp, comeBack],
    { state: None, isShownByPhone: false, told: 'declined' },
  ],
  ['is answered too late', [ring, giveUp, answer], { state: None, isShownByPhone: false }],
  [
    "rings after the member's other phone has answered",
    [takeElsewhere, ring],
    { state: None, isShownByPhone: false },
  ],
  [
    "is answered after the member's other phone has answered",
    [ring, takeElsewhere, answer],
    { state: None, isShownByPhone: false },
  ],
  ['is declined', [ring, decline], { state: None, isShownByPhone: false, told: 'declined' }],
  [
    'rings on while the member answers in the app',
    [tellApp, ring, () => banner()?.accept?.()],
    { state: Calling, isShownByPhone: false },
  ],
  [
    'rings until the caller gives up',
    [ring, () => EventBus.emit('CallEvent', { type: 'stop', rid })],
    { state: None, isShownByPhone: false },
  ],
])('follows an iPhone whose own call screen %s', async (_, steps, expected) => {
  for (const step of steps) {
    step();
    await settle();
  }
  expect(session.callState).toBe(expected.state);
  expect(phone.shown).toHaveLength(expected.isShownByPhone ? 1 : 0);
  // With a `told` of 'declined' and the id 3 the service must have heard exactly 'declined 3';
  // without it, nothing at all.
  expect(mockService.told).toEqual(expected.told ? [`${expected.told} ${rid}`] : []);
  expect(getLayers().notices).toEqual([]);
  const opened = { passProps: expect.objectContaining({ type: 'callIn', acceptPhone: true }) };
  // A call that is being taken opens the calling screen exactly once, with acceptPhone; in the
  // other states nothing may be opened.
  const screens = expected.state === Calling ? [[expect.objectContaining(opened)]] : [];
  expect(push.mock.calls).toEqual(screens);
});

it("says on an iPhone's own call screen that a call is by video", async () => {
  // The record says video before the app is told, while the phone's call starts without isVideo,
  // so the mark can only come from the app.
  Object.assign(mockService.call?.call ?? {}, { roomType: 'video_call' });
  tellApp();
  ring();
  await settle();
  expect(phone.shown).toMatchObject([{ isVideo: true }]);
});
