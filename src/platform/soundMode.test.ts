/*
 * Tests `soundMode` together with the `phoneSounds` of a call, while the audio library, the call
 * manager and the system are mocks that record what they are told. Both modules are loaded once,
 * so a joined channel or the ear mode lasts from one test into the next unless the test ends it.
 */
import type { AudioMode } from 'expo-audio';

const mockSetMode = jest.fn<Promise<void>, [Partial<AudioMode>]>(async () => {});
const mockForceSpeaker = jest.fn();
/**
 * The order of calls across different mocks. `clearAllMocks` doesn't empty it, so a test that
 * reads it must do so first.
 */
const mockSteps: string[] = [];
const mockPlayer = { play() {}, addListener: () => ({ remove() {} }), setPlaybackRate() {} };
const mockCreate = jest.fn((_source: object, _options: object) => mockPlayer);
/**
 * One object for all tests: `isIOS` is read from it at each call, so a test can change the system
 * midway.
 */
const mockOs = { isIOS: true, isAndroid: false };
jest.mock('./os', () => mockOs);
jest.mock('./permissions/askForHeadset', () => ({ askForHeadset: async () => {} }));
jest.mock('expo-audio', () => ({
  setAudioModeAsync: mockSetMode,
  createAudioPlayer: mockCreate,
}));
jest.mock('react-native-incall-manager', () => ({
  __esModule: true,
  default: {
    start: () => mockSteps.push('start'),
    stop: () => mockSteps.push('stop'),
    setForceSpeakerphoneOn: mockForceSpeaker,
  },
}));

/**
 * Loaded here and not by an import, which would run before the constants that the mocks need have
 * their values.
 */
const { setSoundMode, playAtEar } = jest.requireActual<typeof import('./soundMode')>('./soundMode');
const { phoneSounds } =
  jest.requireActual<typeof import('./calling/phoneSounds')>('./calling/phoneSounds');

const sounds = phoneSounds({ send() {}, share() {}, lend() {} });
afterEach(() => jest.clearAllMocks());

it("leaves a phone's sound to the voices while a channel is joined", async () => {
  const playing = { playsInSilentMode: true };
  const recording = { allowsRecording: true };
  sounds.begin(false);
  await setSoundMode(playing);
  expect(mockSetMode).not.toHaveBeenCalled();
  // A recording mode gets through on an iPhone even while the sound is taken.
  await setSoundMode(recording);
  expect(mockSetMode).toHaveBeenCalledWith(recording);
  const effect = { soundId: 1, filePath: '/a', loopCount: 0, publish: false, pitch: 1, pan: 0 };
  sounds.makePlayer({ ...effect, gain: 100, startPos: 0 }, () => {});
  // Without this option the end of an effect could close the audio session that the voices use.
  expect(mockCreate.mock.calls[0]?.[1]).toEqual({ keepAudioSessionActive: true });

  sounds.end();
  await setSoundMode(playing);
  expect(mockSetMode).toHaveBeenLastCalledWith(playing);
});

it('plays a recorded talk at the ear, also when its voice begins only then', async () => {
  const playing = { playsInSilentMode: true };
  await playAtEar(true);
  await setSoundMode(playing);
  // The second call names only `playing`; the other two fields come from the ear mode, which is
  // added to every mode set meanwhile.
  expect(mockSetMode.mock.lastCall).toEqual([
    { ...playing, allowsRecording: true, shouldRouteThroughEarpiece: true },
  ]);
  await playAtEar(false);
  expect(mockSetMode.mock.lastCall).toEqual([playing]);
});

it('brings a call back to where it was heard before the loudspeaker', async () => {
  const switched = async (isLoudAtFirst: boolean) => {
    sounds.begin(isLoudAtFirst);
    await sounds.switchSpeaker(false);
    return mockForceSpeaker.mock.lastCall;
  };
  // A call with undefined is expected here. Without any call `lastCall` would be undefined itself,
  // not an array.
  expect(await switched(false)).toEqual([undefined]);
  expect(await switched(true)).toEqual([false]);
});

it('leaves a live room as it came, however short the visit', async () => {
  mockSteps.length = 0;
  let prepare = () => {};
  // The next mode stays unset until `prepare` is called, so the room is left while it is still
  // pending.
  mockSetMode.mockReturnValueOnce(
    new Promise((resolve) => {
      prepare = resolve;
    }),
  );
  sounds.begin(true);
  sounds.end();
  prepare();
  // Lets all waiting promise callbacks run, so that a late `start` would show up after `stop`.
  await new Promise((resolve) => setTimeout(resolve));
  expect(mockSteps).toEqual(['start', 'stop']);
});

it('brings an Android phone out of the call in which it rang at the other end', async () => {
  // Not set back afterwards: a test added below would run as Android too.
  Object.assign(mockOs, { isIOS: false, isAndroid: true });
  mockSteps.length = 0;
  mockSetMode.mockImplementationOnce(async () => void mockSteps.push('mode'));
  sounds.begin(false);
  await sounds.switchSpeaker(false);
  // After the call Android restores the mode from before `start`.
  expect(mockSteps).toEqual(['mode', 'start']);
});
