/*
 * Tests the host's music against a call engine that only writes down what it is told. The order of
 * these notes shows what the room would hear, and the state and the hint show what the host sees.
 * The tests cover the change from one song to another, a song that fails early or late, and the
 * change between a song and the phone's sound.
 */
import { EventBus } from '@/core/EventBus';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { type LiveRoom, RoomCore } from '../room/Room';
import { createMusic } from './createMusic';

/**
 * Jest moves `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`. They are read when a method is called, by which time they have their
 * values.
 */
const mockHeard: string[] = [];
let mockPlay: (path: string) => Promise<void>;
let mockRoute = 'isHeadset';
jest.mock('@/realtime/FirebaseManager', () => ({
  FirebaseManager: { sharedInstance: () => ({}) },
}));
jest.mock('@/media/calling/CallEngine', () => ({
  CallEngine: {
    sharedInstance: () => ({
      async playAudioEffect({ filePath, publish }: { filePath: string; publish: boolean }) {
        mockHeard.push(`${publish ? 'all' : 'host'}: ${filePath}`);
        await mockPlay(filePath);
      },
      stopEffectBySoundId: async () => void mockHeard.push('silence'),
      getCurrentAudioRoute: async () => mockRoute,
      showBroadcastPickerView: async () => void mockHeard.push('choose'),
      stopScreenCapture: async () => void mockHeard.push('phone off'),
      updateScreenCapture: async (volume: number) => void mockHeard.push(`phone at ${volume}`),
    }),
  },
}));

const song = (name: string) => ({ name, music_url: name });

function openRoom() {
  // The room must be the host's, because only then does `createMusic` listen to the events of the
  // screen capture.
  const room = new RoomCore({ user: new User(), isHost: true }, {} as Navigator) as LiveRoom;
  return { room, music: createMusic(room) };
}

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  mockHeard.length = 0;
  mockPlay = async () => {};
  mockRoute = 'isHeadset';
});

test('a song ends before the next one begins, also after a preview', async () => {
  const { room, music } = openRoom();
  await music.play(song('rain'), false);
  await music.play(song('train'), true);
  expect(mockHeard).toEqual(['host: rain', 'silence', 'all: train']);
  expect(music.get().musicPlaying).toMatchObject({ item: song('train'), publish: true });
  room.close();
});

test('a song that cannot be played says so, unless another one plays by then', async () => {
  const { room, music } = openRoom();
  let fail = () => {};
  // The song `lost` waits until the test calls `fail`, so the failure can come after another song
  // has started.
  mockPlay = (path) =>
    path === 'lost' ? new Promise((_, reject) => (fail = reject)) : Promise.resolve();
  const first = music.play(song('lost'), true);
  await music.play(song('train'), true);
  fail();
  await first;
  expect([music.get().musicPlaying?.item.name, room.hint.get().shown]).toEqual([
    'train',
    undefined,
  ]);

  const second = music.play(song('lost'), true);
  // `play` reaches the engine before it returns its promise, so `fail` already belongs to this
  // second attempt.
  fail();
  await second;
  expect(music.get().musicPlaying).toBeUndefined();
  expect(room.hint.get().shown?.text).toMatch('could not be played');
  room.close();
});

test('the sound of the phone takes the place of a song, and needs headphones', async () => {
  const { room, music } = openRoom();
  await music.play(song('rain'), true);
  mockRoute = 'isBuiltInSpeaker';
  // The tutorial covers the room, and shows the hint itself.
  const told = jest.fn();
  EventBus.addListener('PhoneSoundWouldEcho', told);
  await music.playPhone();
  expect(told).toHaveBeenCalledTimes(1);
  // The refusal leaves the song alone: neither the dialog nor a stop is noted.
  expect(mockHeard).toEqual(['all: rain']);
  expect(room.hint.get().shown?.text).toMatch('Headphones');

  mockRoute = 'isHeadset';
  await music.playPhone();
  // The dialog alone changes nothing. The song ends when the capture is reported to have begun,
  // which is why `choose` comes before `silence`.
  EventBus.emit('AgoraStartScreenCapture');
  expect(mockHeard.slice(1)).toEqual(['choose', 'silence', 'phone at 15']);
  expect(music.get()).toMatchObject({ playingFromPhoneSource: true, musicPlaying: undefined });
  await music.play(song('train'), true);
  // There is no `silence` here, since the start of the capture had already removed the song.
  expect(mockHeard.slice(4)).toEqual(['phone off', 'all: train']);
  room.close();
});
