/*
 * Tests `createCalling` against a mocked connection, microphone and sounds. A mocked link connects
 * only when the test calls `connect`, so that a test can act between the steps of joining, and it
 * records its requests in `asked`. Device events, open microphones and played tracks gather in
 * lists shared by the tests. One `calling` serves them all, so `afterEach` has to leave the
 * channel and empty the lists.
 */
import { type DeviceEventName, onDeviceEvent } from '../deviceEvents';
import { createCalling } from './createCalling';
import type { createLink } from './createLink';
import { plainCamera } from './faceFilter/types';
import type { Sounds } from './Sounds';
import { Refused } from './types';

type Listener = Parameters<typeof createLink>[1];

/** Connections whose relay answers on command of the test. */
const mockLinks: {
  listener: Listener;
  connect(): void;
  asked: unknown[];
  isClosed: boolean;
  isOpening: boolean;
  isUp: boolean;
}[] = [];
/**
 * While set, requests are rejected with it. Connecting still succeeds, so the refusal comes only
 * at the join or a later request.
 */
let mockRefusal: Refused | undefined;
/** The relay has silently stopped answering on this connection. */
let mockIsSilent = false;

// Jest moves this call above the imports and lets its factory use outer variables only if their
// names begin with `mock`.
jest.mock('./createLink', () => ({
  createLink(_: unknown, listener: Listener) {
    let settle = { connect: () => {}, fail: (_: Error) => {} };
    // The executor runs at once, so `settle` holds the real functions before `link` can use them.
    const ready = new Promise<void>((connect, fail) => (settle = { connect, fail }));
    const link = {
      listener,
      asked: [] as unknown[],
      isClosed: false,
      isOpening: true,
      isUp: false,
      connect() {
        Object.assign(link, { isOpening: false, isUp: true });
        // Hands over the tracks before `ready` resolves. On a connection that stands by,
        // `createChannels` has to keep them until a call comes.
        listener.ears([]);
        settle.connect();
      },
    };
    // A link may be closed before anybody waits for `ready`; without a handler that would be an
    // unhandled rejection.
    ready.catch(() => {});
    mockLinks.push(link);
    return {
      ready,
      isUp: () => link.isUp,
      isOpening: () => link.isOpening,
      tell: (...told: unknown[]) => void link.asked.push(told),
      async ask(...asked: unknown[]) {
        link.asked.push(asked);
        // Only the first link falls silent, so the one that replaces it can answer. The request is
        // recorded all the same.
        if (mockIsSilent && link === mockLinks[0]) await new Promise(() => {});
        if (mockRefusal) throw mockRefusal;
      },
      replaceTracks() {},
      stats: async () => undefined,
      trackAt: () => undefined,
      close() {
        link.isClosed = true;
        // Fails a join that still waits for the connection, which is where the tests' 'closed'
        // comes from. After `connect` it has no effect.
        settle.fail(new Error('closed'));
      },
    };
  },
}));

/** The open microphones. */
const open = new Set<object>();
/**
 * Each track leaves `open` when it is stopped, so the size of `open` tells how many microphones
 * are still in use.
 */
const getUserMedia = jest.fn(async () => {
  const track = { enabled: true, stop: () => open.delete(track) };
  open.add(track);
  return { getTracks: () => [track], getAudioTracks: () => [track] };
});
Object.defineProperty(navigator, 'mediaDevices', { value: { getUserMedia } });

const ears: MediaStreamTrack[] = [];
const played: unknown[] = [];
const sounds = {
  begin() {},
  end() {},
  setMicrophone() {},
  play: (tracks: unknown) => void played.push(tracks),
} as unknown as Sounds;
let share = (_: boolean) => {};
const calling = createCalling((heard) => {
  share = heard.share;
  return sounds;
}, plainCamera);

const heard: string[] = [];
const names: DeviceEventName[] = [
  'AgoraJoinChannel',
  'AgoraLeaveChannel',
  'AgoraError',
  'AgoraNoMicrophone',
];
for (const name of names) onDeviceEvent(name, () => heard.push(name));

/**
 * A timer runs only after the waiting promise callbacks, so their effects can be checked
 * afterwards.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));
const last = () => {
  const link = mockLinks.at(-1);
  if (!link) throw new Error('Nothing was opened');
  return link;
};

afterEach(async () => {
  // Has to come before the lists are emptied, since leaving reports `AgoraLeaveChannel` even if no
  // channel was joined.
  await calling.leaveChannel(false);
  heard.length = 0;
  played.length = 0;
  // Closes an idle connection that a test has left; the next test would otherwise enter by it.
  calling.standBy(false);
  mockRefusal = undefined;
  mockIsSilent = false;
  mockLinks.length = 0;
});

test('a call that is left while it connects opens nothing later', async () => {
  // The expectation is attached before the call is left, so the rejection already has a handler
  // when it comes.
  const joining = expect(calling.joinChannel('call-1', 7, 1, 'mine')).rejects.toThrow('closed');
  calling.leaveChannel(false);
  await joining;
  // The microphone was asked for before the call was left. Its stream arrives too late and is
  // stopped, hence 0. No `AgoraError` is reported, because the visit had already ended.
  expect([last().isClosed, open.size, heard]).toEqual([true, 0, ['AgoraLeaveChannel']]);
});

test('a second call takes the place of the first, whose end does not disturb it', async () => {
  const first = expect(calling.joinChannel('call-1', 7, 1, 'mine')).rejects.toThrow('closed');
  const second = calling.joinChannel('call-2', 7, 1, 'mine');
  // The second join has closed the first link and opened its own, so this connects the second.
  last().connect();
  await Promise.all([first, second]);
  await settled();
  expect([last().isClosed, open.size]).toEqual([false, 1]);
  expect(heard).toEqual(['AgoraLeaveChannel', 'AgoraJoinChannel']);
});

test('a refused call ends by itself', async () => {
  mockRefusal = new Refused('not open to you');
  const joining = expect(calling.joinChannel('call-1', 7, 1, 'x')).rejects.toThrow(mockRefusal);
  last().connect();
  await joining;
  expect([last().isClosed, open.size]).toEqual([true, 0]);
  // The error is reported before the end, and only because this visit was still the current one.
  expect(heard).toEqual(['AgoraError', 'AgoraLeaveChannel']);
});

test('after a broken connection the relay is told everything anew, and may have closed the channel', async () => {
  const joining = calling.joinChannel('call-1', 7, 1, 'mine');
  const { connect, listener, asked } = last();
  connect();
  await joining;
  await calling.mute(true);
  // Puts member 9 among the known ones as not muted, which the repeated join below has to contain
  // as `{ 9: false }`.
  listener.joined('call-1', 9);
  // Leaves only what `returned` sends to be compared.
  asked.length = 0;
  listener.returned();
  expect(asked).toEqual([
    ['state', { isMuted: true, showsVideo: false }],
    [
      'join',
      { channel: 'call-1', token: 'mine', role: 1, known: { 9: false }, visit: expect.any(String) },
    ],
  ]);
  mockRefusal = new Refused('over');
  listener.returned();
  // The refusal reaches `onRemoved` through a promise, so the end of the call is not reported
  // within `returned` itself.
  await settled();
  expect(heard).toEqual(['AgoraJoinChannel', 'AgoraLeaveChannel']);
});

test('a call goes on without a microphone, and says so', async () => {
  getUserMedia.mockRejectedValueOnce(new Error('Permission denied'));
  const joining = calling.joinChannel('call-1', 7, 1, 'mine');
  last().connect();
  await joining;
  expect(heard).toEqual(['AgoraNoMicrophone', 'AgoraJoinChannel']);
});

describe('in a live room', () => {
  // With `isHost` false the member joins as a listener, so no microphone is opened.
  const room = { uid: 7, userCount: 1, hostID: 1, scenario: 3, token: 'mine', isHost: false };
  async function listen() {
    const joining = calling.joinLiveChannelAsAudience({ ...room, channelName: 'live-1' });
    const link = last();
    link.connect();
    await joining;
    link.asked.length = 0;
    return link;
  }
  /** The requests about channels that the relay received. */
  const toldOf = ({ asked }: { asked: unknown[] }) =>
    asked.flatMap((one) => {
      // A join carries an object and a leave just the name, so both become texts such as 'join
      // live-2' and 'leave live-1'.
      const [name, about] = Object(one);
      return name === 'state' ? [] : [`${name} ${about.channel ?? about}`];
    });

  test('another one is entered before the first one is left', async () => {
    const link = await listen();
    await calling.switchChannel('live-2', 'mine');
    // In the other order no channel would remain for a moment, and the connection would close.
    expect(toldOf(link)).toEqual(['join live-2', 'leave live-1']);
    expect([link.isClosed, open.size]).toEqual([false, 0]);
    expect(heard).toEqual(['AgoraJoinChannel', 'AgoraJoinChannel']);
  });

  test('whoever goes on at once stays only where they came last', async () => {
    const link = await listen();
    // Both switches start before either ends. The first one starts from live-1 and the second from
    // live-2, so each leaves the channel it came from. Only live-3 is still current at its end,
    // which gives one join event besides that of `listen`.
    await Promise.all(['live-2', 'live-3'].map((name) => calling.switchChannel(name, 'mine')));
    expect(toldOf(link).filter((told) => told.startsWith('leave'))).toEqual([
      'leave live-1',
      'leave live-2',
    ]);
    expect(heard).toEqual(['AgoraJoinChannel', 'AgoraJoinChannel']);
  });

  test('whoever leaves on the way to another one is in none', async () => {
    const link = await listen();
    const switching = expect(calling.switchChannel('live-2', 'mine')).rejects.toThrow('left');
    await calling.leaveChannel(false);
    await switching;
    // At this moment live-1 and live-2 are both registered. The first is left by a message; the
    // second is the last one, so closing the connection takes the place of its message.
    expect([link.isClosed, toldOf(link)]).toEqual([true, ['leave live-1']]);
    expect(heard).toEqual(['AgoraJoinChannel', 'AgoraLeaveChannel']);
  });
});

test('music is heard while the microphone is closed', async () => {
  const joining = calling.joinChannel('call-1', 7, 1, 'mine');
  const link = last();
  link.connect();
  await joining;
  link.asked.length = 0;
  await calling.mute(true);
  share(true);
  share(false);
  // The three values follow `mute(true)`, `share(true)` and `share(false)`: the relay is told that
  // the member is muted only while no music is shared. The track itself stays disabled throughout.
  const told = link.asked.map((asked) => Object(asked)[1].isMuted);
  expect([told, [...open].map((track) => Object(track).enabled)]).toEqual([
    [true, false, true],
    [false],
  ]);
});

test('a microphone closes also when the relay says no, and does not open for who has left', async () => {
  const room = { uid: 7, userCount: 1, hostID: 1, scenario: 3, token: 'mine', isHost: true };
  const joining = calling.joinLiveChannelAsHost({ ...room, channelName: 'live-1' });
  last().connect();
  await joining;
  mockRefusal = new Refused('busy');
  // The microphone is closed before the relay is asked, so the rejection can't keep it open.
  await expect(calling.switchClientRole(2)).rejects.toThrow('busy');
  expect(open.size).toBe(0);

  mockRefusal = undefined;
  // Still waits for the relay when the member leaves. The changed visit then keeps `speak` from
  // running.
  const speaking = calling.switchClientRole(1);
  await calling.leaveChannel(false);
  await speaking;
  expect(open.size).toBe(0);
});

describe('a connection that stands by', () => {
  const join = () => calling.joinChannel('call-1', 7, 1, 'mine');
  // With fake timers left on, `settled` would never resolve in a later test.
  afterEach(() => jest.useRealTimers());

  test('takes the call up at once, and opens no microphone before', async () => {
    calling.standBy(true);
    calling.standBy(true);
    last().connect();
    await settled();
    // The second `standBy` uses the same link. Nothing is asked or played, since no channel is
    // entered yet.
    expect([mockLinks.length, last().asked, open.size, played]).toEqual([1, [], 0, []]);
    await join();
    await settled();
    expect([mockLinks.length, open.size, heard]).toEqual([1, 1, ['AgoraJoinChannel']]);
    // The tracks came with `connect`, before the call; entering plays them once.
    expect(played).toEqual([ears]);
    // The call goes on after the search.
    calling.standBy(false);
    expect(last().isClosed).toBe(false);
  });

  test('closes when no call has come', () => {
    calling.standBy(true);
    calling.standBy(false);
    expect(last().isClosed).toBe(true);
  });

  test('is waited for while it comes about', async () => {
    calling.standBy(true);
    // The link is not up but still opening, so it is neither tried at once nor replaced.
    const joining = join();
    last().connect();
    await joining;
    expect([mockLinks.length, heard]).toEqual([1, ['AgoraJoinChannel']]);
  });

  test.each([
    ['is broken', () => Object.assign(last(), { isUp: false })],
    [
      'was forgotten by the relay',
      () => {
        mockIsSilent = true;
      },
    ],
  ])('gives way to a new one when it %s', async (_, happen) => {
    // Comes before the join, so that the time limit for the relay's answer runs on the fake clock.
    jest.useFakeTimers();
    calling.standBy(true);
    last().connect();
    happen();
    const joining = join();
    // Just long enough for a silent relay to be given up. A broken link is replaced without this
    // wait.
    await jest.advanceTimersByTimeAsync(2_000);
    expect([mockLinks.length, mockLinks[0]?.isClosed]).toEqual([2, true]);
    last().connect();
    await joining;
    expect(heard).toEqual(['AgoraJoinChannel']);
  });
});
