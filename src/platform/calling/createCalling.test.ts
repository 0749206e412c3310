import { type DeviceEventName, onDeviceEvent } from '../deviceEvents';
import { createCalling } from './createCalling';
import type { createLink } from './createLink';
import type { Sounds } from './Sounds';

type Listener = Parameters<typeof createLink>[1];

/** Connections whose relay answers when the test says so. */
const mockLinks: { listener: Listener; connect(): void; asked: unknown[]; isClosed: boolean }[] =
  [];
let mockRefusal: string | undefined;

jest.mock('./createLink', () => {
  class Refused extends Error {}
  return {
    Refused,
    createLink(_: unknown, listener: Listener) {
      let settle = { connect: () => {}, fail: (_: Error) => {} };
      const ready = new Promise<void>((connect, fail) => (settle = { connect, fail }));
      const link = { listener, connect: settle.connect, asked: [] as unknown[], isClosed: false };
      mockLinks.push(link);
      return {
        ready,
        tell: (...told: unknown[]) => void link.asked.push(told),
        async ask(...asked: unknown[]) {
          link.asked.push(asked);
          if (mockRefusal) throw new Refused(mockRefusal);
        },
        replaceTracks() {},
        stats: async () => undefined,
        trackAt: () => undefined,
        close() {
          link.isClosed = true;
          settle.fail(new Error('closed'));
        },
      };
    },
  };
});

/** The microphones that are open now. */
const open = new Set<object>();
const getUserMedia = jest.fn(async () => {
  const track = { enabled: true, stop: () => open.delete(track) };
  open.add(track);
  return { getTracks: () => [track], getAudioTracks: () => [track] };
});
Object.defineProperty(navigator, 'mediaDevices', { value: { getUserMedia } });

const sounds = { begin() {}, end() {}, setMicrophone() {}, play() {} } as unknown as Sounds;
const calling = createCalling(() => sounds);

const heard: string[] = [];
const names: DeviceEventName[] = ['AgoraJoinChannel', 'AgoraLeaveChannel', 'AgoraError'];
for (const name of names) onDeviceEvent(name, () => heard.push(name));

const settled = () => new Promise((resolve) => setTimeout(resolve));
const last = () => {
  const link = mockLinks.at(-1);
  if (!link) throw new Error('Nothing was opened');
  return link;
};

afterEach(async () => {
  await calling.leaveChannel(false);
  heard.length = 0;
  mockRefusal = undefined;
});

test('a call that is left while it connects opens nothing later', async () => {
  const joining = expect(calling.joinChannel('call-1', 7, 1, 'mine')).rejects.toThrow('closed');
  calling.leaveChannel(false);
  await joining;
  expect([last().isClosed, open.size, heard]).toEqual([true, 0, ['AgoraLeaveChannel']]);
});

test('a second call takes the place of the first, whose end does not disturb it', async () => {
  const first = expect(calling.joinChannel('call-1', 7, 1, 'mine')).rejects.toThrow('closed');
  const second = calling.joinChannel('call-2', 7, 1, 'mine');
  last().connect();
  await Promise.all([first, second]);
  await settled();
  expect([last().isClosed, open.size]).toEqual([false, 1]);
  expect(heard).toEqual(['AgoraLeaveChannel', 'AgoraJoinChannel']);
});

test('a refused call ends by itself', async () => {
  mockRefusal = 'not open to you';
  const joining = expect(calling.joinChannel('call-1', 7, 1, 'x')).rejects.toThrow(mockRefusal);
  last().connect();
  await joining;
  expect([last().isClosed, open.size]).toEqual([true, 0]);
  expect(heard).toEqual(['AgoraError', 'AgoraLeaveChannel']);
});

test('after a broken connection the relay is told everything anew, and may have closed the channel', async () => {
  const joining = calling.joinChannel('call-1', 7, 1, 'mine');
  const { connect, listener, asked } = last();
  connect();
  await joining;
  await calling.mute(true);
  listener.joined('call-1', 9);
  asked.length = 0;
  listener.returned();
  expect(asked).toEqual([
    ['state', { isMuted: true, showsVideo: false }],
    ['join', { channel: 'call-1', token: 'mine', role: 1, known: { 9: false } }],
  ]);
  mockRefusal = 'over';
  listener.returned();
  await settled();
  expect(heard).toEqual(['AgoraJoinChannel', 'AgoraLeaveChannel']);
});

test('another live room is entered before the first one is left', async () => {
  const room = { uid: 7, userCount: 1, hostID: 1, scenario: 3, token: 'mine', isHost: false };
  const joining = calling.joinLiveChannelAsAudience({ ...room, channelName: 'live-1' });
  const link = last();
  link.connect();
  await joining;
  link.asked.length = 0;
  await calling.switchChannel('live-2', 'mine');
  expect(link.asked.map((asked) => Object(asked)[0])).toEqual(['state', 'join', 'leave']);
  expect([link.isClosed, open.size]).toEqual([false, 0]);
  expect(heard).toEqual(['AgoraJoinChannel', 'AgoraJoinChannel']);
});
