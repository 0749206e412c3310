/*
 * Plays incoming calls through the real event listeners, with the server, the browser's other
 * windows and the opening of screens replaced. A test places a call on the mock server, announces
 * it by an event, lets the promises settle, and then acts on the banner or sends further events.
 * The results are read from the session state, the shown notices, the pushed screens and the
 * events gathered in `told`. The listeners are set up once and remember calls between tests, so
 * each placed call needs an id of its own.
 */
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import type { RecordChange } from '@/messenger/recordListChanged';
import { RoomCall } from '@/models/RoomCall';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { shownNotices } from '@/platform/navigator/layers';
import { getLayers, navigatorOf } from '@/platform/navigator/navigator';
import type { NoticeContent } from '@/ui/dialogs/OLNotificationBuilder';
import { followCalls } from '../start/followCalls';

/**
 * `show` finds placed calls by id, and rejects with `failure` for any other. `asked` gathers the
 * steps requested, such as "decline 3".
 */
const mockServer = {
  calls: new Map<unknown, RoomCall>(),
  asked: [] as string[],
  failure: new ServerError({ message: 'This call does not exist' }),
};
// Jest lifts this above the imports, and lets the factory use outside variables if their names
// begin with "mock". They are read when a route is called, after they have been set.
jest.mock('./callRoutes', () => {
  const step = (name: string) => async (id: unknown) => void mockServer.asked.push(`${name} ${id}`);
  const show = async (id: unknown) => {
    const call = mockServer.calls.get(id);
    if (!call) throw mockServer.failure;
    return call;
  };
  return {
    idOf: ({ call }: RoomCall) => call?.id,
    routesOf: () => ({ show, decline: step('decline') }),
  };
});

/**
 * `hear` becomes the app's own listener once it joins, so a test can speak as another window.
 * `told` holds the ids this window has sent.
 */
const mockWindows = { hear: (_id: string) => {}, told: [] as string[] };
jest.mock('@/platform/otherWindows', () => ({
  joinWindows(_: string, hear: (id: string) => void) {
    mockWindows.hear = hear;
    return (id: string) => mockWindows.told.push(id);
  },
}));

const { None, Seeking, Ringing, Calling } = session.CallState;
const navigator = navigatorOf(1, 1);

const told: string[] = [];
beforeAll(async () => {
  await loadStrings('en');
  followCalls(new MainScreen(navigator));
  EventBus.addListener('incomingCall', () => told.push('incomingCall'));
  // Takes the part of the line: without the reset, the state would not show that the member has
  // left it.
  EventBus.addListener('StopMatching', () => {
    told.push('StopMatching');
    session.callState = None;
  });
  EventBus.addListener('recordListChanged', ({ kind }: RecordChange) =>
    told.push(`changed ${kind}`),
  );
});

beforeEach(() => {
  // Emptied in place, since the listeners keep pushing into this same array.
  told.length = 0;
  mockServer.asked.length = 0;
  mockServer.failure = new ServerError({ message: 'This call does not exist' });
  push.mockClear();
  session.user = new User();
  session.callState = None;
  session.callingViewOpened = false;
});
// Dismissing declines a call that still rings. Left waiting, its banner would keep the next test's
// call from being shown.
afterEach(() => navigator.dismissInAppNotification());

/**
 * Not reset between tests, since a repeated id would pass for a call already shown or over. The
 * room's id is the same for all calls, so it can't tell them apart.
 */
let ids = 0;
function placeCall(fields: Partial<RoomHistory> = {}): RoomCall {
  ids += 1;
  const call = Object.assign(new RoomHistory(), { id: ids, roomType: 'call', ...fields });
  const roomCall = Object.assign(new RoomCall(), {
    id: 7,
    mode: 'normal',
    other: new User(),
    call,
  });
  mockServer.calls.set(ids, roomCall);
  return roomCall;
}
/**
 * Waits for one timer turn, by which promise chains that need no timer have run. Under fake timers
 * it would not resolve by itself.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));
const banner = () =>
  shownNotices(getLayers()).at(-1)?.options.passProps as NoticeContent | undefined;
/**
 * Records the calling screen without opening it, so a test has to call `onClosed` itself.
 */
const push = jest.spyOn(navigator, 'push').mockReturnValue();

/**
 * Announces a call by its id alone, so it goes through loading first. The call is returned whether
 * or not it rang.
 */
async function ring(fields?: Partial<RoomHistory>) {
  const call = placeCall(fields);
  EventBus.emit('HasCall', { rid: call.call?.id ?? 0, isRandomText: false });
  await settle();
  return call;
}
const stop = ({ call }: RoomCall) => EventBus.emit('CallEvent', { type: 'stop', rid: call?.id });

it('shows a call once, whichever ways the news of it take', async () => {
  const call = placeCall();
  const rid = call.call?.id ?? 0;
  EventBus.emit('HasCall', { rid, isRandomText: false });
  EventBus.emit('SocketCallEvent', { type: 'has_call', rid });
  await settle();
  EventBus.emit('incomingCall', call);
  await settle();
  // The first comes from loading the call, the second is the test's own. The socket's news adds
  // none, as the call already rings.
  expect(told).toEqual(['incomingCall', 'incomingCall']);
  expect(getLayers().notices).toHaveLength(1);
  expect(session.callState).toBe(Ringing);
});

it('stops ringing after a while even if the news of its end is lost', async () => {
  jest.useFakeTimers();
  EventBus.emit('incomingCall', placeCall());
  // Ten seconds short of the 70 after which the ringing stops. The next step reaches them exactly.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(session.callState).toBe(Ringing);
  await jest.advanceTimersByTimeAsync(10_000);
  expect(session.callState).toBe(None);
  expect(told.at(-1)).toBe('changed missedCall');
  expect(getLayers().notices).toHaveLength(0);
  jest.useRealTimers();
});

it('does not ring when the caller gives up while the call is being loaded', async () => {
  const call = placeCall();
  EventBus.emit('HasCall', { rid: call.call?.id ?? 0, isRandomText: false });
  // Sent before the loading has finished. The id is remembered as over, so the loaded call is
  // dropped without being announced.
  stop(call);
  await settle();
  expect([told, session.callState]).toEqual([[], None]);
});

type Act = (call: RoomCall) => void;

// `accepted` is the `acceptPhone` the screen opens with: true for a call already answered, false
// for one still ringing there. Without it, no screen may open. `asked` and `told` are what follows
// the ringing, and nothing when left out.
it.each<[string, Act, { asked?: string; told?: string[]; accepted?: boolean }]>([
  ['answered', () => banner()?.accept?.(), { accepted: true }],
  ['looked at', () => banner()?.press(), { accepted: false }],
  [
    'swiped away',
    () => navigator.dismissInAppNotification(),
    { asked: 'decline', told: ['changed declined'] },
  ],
  ['given up by the caller', stop, { told: ['changed missedCall'] }],
  [
    'given up while there was no connection',
    (call) => {
      // The banner and the mock server share this object, so the reload after the missed news
      // finds the call over.
      Object.assign(call.call ?? {}, { stopTime: '2027-01-01' });
      EventBus.emit('NewsMissed');
    },
    { told: ['changed missedCall'] },
  ],
  [
    'over before the answer arrives',
    (call) => {
      // The press claims the call before its end is known, so no missed call is noted, not even
      // when the stop comes later.
      Object.assign(call.call ?? {}, { stopTime: '2027-01-01' });
      banner()?.accept?.();
    },
    {},
  ],
  [
    'answered on another phone first',
    (call) => {
      Object.assign(call.call ?? {}, { acceptTime: '2027-01-01' });
      banner()?.accept?.();
    },
    {},
  ],
  [
    'answered without a connection',
    ({ call }) => {
      mockServer.calls.delete(call?.id);
      // Without an answer nobody knows whether the call is over, so the screen opens all the same.
      // The refusal in the next case keeps it shut.
      mockServer.failure = new ServerError({ answered: false });
      banner()?.accept?.();
    },
    { accepted: true },
  ],
  [
    'unknown to the server by then',
    ({ call }) => {
      mockServer.calls.delete(call?.id);
      banner()?.accept?.();
    },
    {},
  ],
])('leaves the member free after a call that is %s', async (_, act, expected) => {
  const call = await ring();
  // Kept from before the act, as the banner is gone afterwards.
  const { press } = banner() ?? {};
  told.length = 0;
  act(call);
  await settle();
  // A late press changes nothing.
  press?.();
  // The late news of the end must not free a member whose calling screen has opened: it resets a
  // ringing state, not `Calling`.
  stop(call);
  await settle();
  const { asked, accepted } = expected;
  const opens = accepted !== undefined;
  expect(getLayers().notices).toEqual([]);
  expect(mockServer.asked).toEqual(asked ? [`${asked} ${call.call?.id}`] : []);
  expect(told).toEqual(expected.told ?? []);
  expect(session.callingViewOpened).toBe(opens);
  expect(session.callState).toBe(opens ? Calling : None);
  const props = { passProps: expect.objectContaining({ acceptPhone: accepted }) };
  expect(push.mock.calls).toEqual(opens ? [[expect.objectContaining(props)]] : []);
});

it('rings in no window of a browser any more once the member has chosen in one', async () => {
  const elsewhere = String((await ring()).call?.id);
  // The id of a different call must leave this one ringing.
  mockWindows.hear('another');
  expect(session.callState).toBe(Ringing);
  mockWindows.hear(elsewhere);
  expect([session.callState, getLayers().notices]).toEqual([None, []]);
  const here = String((await ring()).call?.id);
  banner()?.press();
  // A choice heard from another window isn't passed on, only one made here. The list also holds
  // ids from earlier tests, hence the look at its last entry.
  expect([mockWindows.told.at(-1), mockWindows.told.includes(elsewhere)]).toEqual([here, false]);
});

it('leaves the member free after a call whose screen could not be drawn', async () => {
  await ring();
  banner()?.accept?.();
  await settle();
  // Closes the screen before any call has reset the flag. Left set, it would keep every later call
  // from opening.
  push.mock.calls[0]?.[0].onClosed?.();
  expect([session.callState, session.callingViewOpened]).toEqual([None, false]);
});

it.each<[string, () => void, number]>([
  ['is over', () => {}, None],
  [
    'comes during another call',
    () => {
      session.callState = Calling;
    },
    Calling,
  ],
])('shows no call that %s', async (_, prepare, state) => {
  prepare();
  // The expected state also picks the call: an ended one for `None`, a ringing one during another
  // call.
  await ring(state === None ? { stopTime: '2027-01-01' } : {});
  expect(told).toEqual([]);
  expect(session.callState).toBe(state);
});

describe('while a match is sought', () => {
  beforeEach(async () => {
    session.callState = Seeking;
    await ring();
    told.length = 0;
  });

  it('a declined call leaves the member in the line', async () => {
    navigator.dismissInAppNotification();
    expect(session.callState).toBe(Seeking);
  });

  it('an answered one takes them out of it first', async () => {
    banner()?.accept?.();
    await settle();
    // `StopMatching` sets the state to `None` here, so ending in `Calling` proves that the line
    // was left before the call started.
    expect(told).toEqual(['StopMatching']);
    expect(session.callState).toBe(Calling);
  });
});

it('keeps the banner of one call when a second one comes', async () => {
  const first = await ring();
  const shown = banner();
  // The second call comes both ways, by its id and already loaded, since each has its own check.
  // It is passed over, not declined.
  await ring();
  EventBus.emit('incomingCall', placeCall());
  await settle();
  expect(banner()).toBe(shown);
  expect(mockServer.asked).toEqual([]);
  stop(first);
});
