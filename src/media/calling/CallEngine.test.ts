import { EventBus, type EventName } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { AgoraToken } from '@/models/AgoraToken';
import { Mate } from '@/models/Mate';
import { RoomCall } from '@/models/RoomCall';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { Refused } from '@/platform/calling/types';
import { emitDeviceEvent } from '@/platform/deviceEvents';
import { CallEngine } from './CallEngine';
import { CallRecordStore } from './CallRecordStore';
import { ownMute } from './ownMute';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`.
 */
const mockCalled: unknown[] = [];
let mockFailure: Error | undefined;
jest.mock('@/platform/calling', () => ({
  calling: new Proxy(
    {},
    {
      // Any property yields an async function, so the engine can pick up methods such as
      // `calling.mute` at its creation without a list of them here.
      get:
        (_, name) =>
        async (...args: unknown[]) => {
          // Recorded before the failure is thrown, so that failed attempts count too.
          mockCalled.push([name, ...args]);
          if (mockFailure) throw mockFailure;
        },
    },
  ),
}));
const { Status } = CallEngine;
const engine = CallEngine.sharedInstance();

const heard: unknown[] = [];
const listen = (...names: EventName[]) => {
  for (const name of names)
    EventBus.addListener(name, (...sent) => void heard.push([name, ...sent]));
};
listen('ConnectionStateChange', 'AgoraJoinChannel', 'AgoraUserOffline', 'AudioQuality');
listen('AgoraStartScreenCapture', 'AgoraStopVideoCapture');

/**
 * `splice(0)` returns the entries and clears the list, so each look shows only what came since the
 * last one.
 */
const called = () => mockCalled.splice(0);
const told = () => heard.splice(0);

const mate = (fields: Partial<Mate> = {}) =>
  Object.assign(new Mate(), { id: 5, connection: 'agora', roomname: 'mate-5' }, fields);
const roomCall = (fields: Partial<RoomCall> = {}, connection = 'agora') => {
  const call = Object.assign(new RoomHistory(), { id: 8, connection, roomname: 'call-8' });
  return Object.assign(new RoomCall(), { call }, fields);
};

beforeEach(() => {
  session.user = Object.assign(new User(), { id: 7, token: 'mine' });
  // `start` replaces an earlier forwarding, and `stopCall` resets the status and the running call.
  // The native calls that both cause are then thrown away. `mode` and `model` still hold the last
  // call of the previous test.
  engine.start();
  engine.stopCall();
  called();
});

// The joined values are channel name, member id, user count and token. A match of three counts 2,
// and a public call brings its own token, which goes before the member's.
test.each([
  ['a match', ['MATE', mate()], ['mate-5', 7, 1, 'mine']],
  [
    'a match of three',
    ['MATE', mate({ users: [1, 2, 3].map((id) => ({ id, name: '' })) })],
    ['mate-5', 7, 2, 'mine'],
  ],
  ['a call', ['CALL', roomCall()], ['call-8', 7, 1, 'mine']],
  [
    'a public call',
    [
      'CALL',
      roomCall({ mode: 'peep_free', agora: Object.assign(new AgoraToken(), { token: 'its' }) }),
    ],
    ['call-8', 7, 1_000_000, 'its'],
  ],
] as const)('%s joins its channel', (_, [mode, model], joined) => {
  engine.startCall(...([mode, model] as Parameters<typeof engine.startCall>));
  // The first attempt to join runs synchronously within `startCall`, so nothing needs to be
  // awaited. The mute state is set before it.
  expect(called()).toEqual([
    ['mute', false],
    ['startAndJoinChannel', ...joined],
  ]);
  expect([engine.mode, engine.model]).toEqual([mode, model]);
});

test('who has muted themselves stays so among friends and after an end of the app, but in no other talk', async () => {
  const muted = () =>
    called().flatMap((one) => (Object(one)[0] === 'mute' ? [Object(one)[1]] : []));
  engine.startCall('MATE', mate());
  ownMute.set(true);
  called();
  engine.stopCall();
  // Another channel name but the same mate id 5: the choice belongs to the talk, not to the
  // channel.
  engine.startCall('MATE', mate({ roomname: 'friends-5' }));
  expect(muted()).toEqual([true]);
  engine.startCall('CALL', roomCall());
  expect(muted()).toEqual([false]);

  // A fresh copy of the module acts as the restarted app. It begins unmuted and mutes again a
  // moment later, hence the wait for a timer before looking.
  await jest.isolateModulesAsync(async () => {
    const { ownMute: anew } = await import('./ownMute');
    anew.begin('match 5');
    await new Promise((resolve) => setTimeout(resolve));
    expect(muted()).toEqual([false, true]);
  });
});

test('a match that is taken up before the start hears who is there, and hears it once after the start', () => {
  listen('AgoraUserJoined');
  const joins = () => {
    told();
    emitDeviceEvent('AgoraUserJoined', { value: 9 });
    return told().length;
  };
  engine.stop();
  // `startCall` starts the engine itself when nothing is being forwarded. The later `start` stops
  // that forwarding first, otherwise the second count would be 2.
  engine.startCall('MATE', mate());
  const before = joins();
  engine.start();
  expect([before, joins()]).toEqual([1, 1]);
});

test('a call is entered until it is over, or refused', async () => {
  jest.useFakeTimers();
  const attempts = async () => {
    await jest.advanceTimersByTimeAsync(5_000);
    return called().filter((call) => Object(call)[0] === 'startAndJoinChannel').length;
  };
  mockFailure = new Error('No network');
  engine.startCall('CALL', roomCall());
  // With a pause of 2 seconds the attempts fall at 0, 2 and 4 seconds, which makes three within
  // the 5 that pass. The next one, at 6 seconds, succeeds and ends the loop.
  expect(await attempts()).toBe(3);
  mockFailure = undefined;
  expect(await attempts()).toBe(1);
  expect(await attempts()).toBe(0);

  mockFailure = new Error('No network');
  engine.startCall('CALL', roomCall());
  engine.stopCall();
  // The attempt made within `startCall` is the only one: after the pause the loop finds that its
  // call is no longer the running one.
  expect(await attempts()).toBe(1);
  mockFailure = new Refused('The call is over');
  engine.startCall('CALL', roomCall());
  expect(await attempts()).toBe(1);
  mockFailure = undefined;
  jest.useRealTimers();
});

test('a call of an older service opens no channel and leaves none', () => {
  engine.startCall('CALL', roomCall({}, 'sinch'));
  engine.stopCall();
  // Muting is settled for any connection type, but joining and leaving are only for `agora`. The
  // mode stays `CALL` because stopping does not clear it.
  expect(called()).toEqual([['mute', false]]);
  expect([engine.mode, engine.status]).toEqual(['CALL', Status.Initial]);
});

test('what happens in channels is told once, however often the member signed in', () => {
  engine.stop();
  emitDeviceEvent('AgoraJoinChannel', undefined);
  expect([told(), engine.status]).toEqual([[], Status.Initial]);

  engine.start();
  // The second start must not add a second set of listeners, or each event below would be told
  // twice.
  engine.start();
  emitDeviceEvent('AgoraJoinChannel', undefined);
  expect(engine.status).toBe(Status.Incall);
  emitDeviceEvent('AgoraUserOffline', { value: 3 });
  emitDeviceEvent('AgoraQuality', { value: 2 });
  emitDeviceEvent('AgoraStartScreenCapture', undefined);
  emitDeviceEvent('AgoraStopVideoCapture', undefined);
  expect(told()).toEqual([
    ['ConnectionStateChange', 'connected'],
    ['AgoraJoinChannel', undefined],
    ['ConnectionStateChange', 'agora_user_offline'],
    ['AgoraUserOffline', { value: 3 }],
    ['AudioQuality', { value: 2 }],
    ['AgoraStartScreenCapture', undefined],
    ['AgoraStopVideoCapture', undefined],
  ]);
  // Leaving the channel alone does not touch the status. Only `stopCall` sets it back.
  engine.leaveAgoraRoom();
  expect(engine.status).toBe(Status.Incall);
  engine.stopCall();
  expect(engine.status).toBe(Status.Initial);
});

test('effects get what is left open, and none is asked for without a name', async () => {
  await engine.playAudioEffect({ soundId: 3, filePath: 'rain.mp3', publish: true });
  await engine.playAudioEffect({ soundId: 3, filePath: '' });
  // An id of 0 counts as no id, so the native module is not called.
  await engine.stopEffectBySoundId(0);
  // The caller's fields are spread over the defaults: `publish: true` replaces false, and these
  // five stay as they are.
  const rest = { loopCount: 0, pitch: 1, pan: 0, gain: 100, startPos: 0 };
  expect(called()).toEqual([
    ['playAudioEffect', { soundId: 3, filePath: 'rain.mp3', publish: true, ...rest }],
  ]);
});

test('leaving the app in a match is counted, in a call it is not', () => {
  const recordMate = jest.spyOn(CallRecordStore.sharedInstance(), 'recordMate');
  engine.startCall('CALL', roomCall());
  engine.enterBackground();
  engine.startCall('MATE', mate());
  engine.enterBackground();
  engine.stopCall();
  engine.enterBackground();
  // The call leaves no entry. After `stopCall` the mode is still `MATE` but no call is running, so
  // the last entry has no id.
  expect(recordMate.mock.calls).toEqual([
    [5, 'flee_event'],
    [undefined, 'flee_event'],
  ]);
});
