/*
 * Runs the phone and browser versions of `requestPermission` side by side, with the microphone as
 * the example. Mocks replace the system's answers: `look` gives the state before asking, `ask` the
 * state after it, and `phone` the kind of device. The modules are loaded after the mocks, since
 * `doMock` affects only later loading.
 */
import type { PermissionResponse } from 'expo-image-picker';

const phone = { isIOS: false, hasHeadset: false };
// The mock hands out this very object, so a row that changes it changes what the loaded code reads
// next.
jest.doMock('../os', () => phone);
jest.doMock('../native', () => ({
  nativeModule: () => ({ hasWirelessHeadset: () => phone.hasHeadset }),
}));

const look = jest.fn<Promise<Partial<PermissionResponse>>, []>();
const ask = jest.fn<Promise<Partial<PermissionResponse>>, []>();
/**
 * The permission table names these functions on loading, but no row calls them.
 */
const unused = jest.fn();
jest.doMock('expo-audio', () => ({
  getRecordingPermissionsAsync: () => look(),
  requestRecordingPermissionsAsync: () => ask(),
}));
jest.doMock('expo-image-picker', () => ({
  getCameraPermissionsAsync: unused,
  requestCameraPermissionsAsync: unused,
}));
jest.doMock('expo-location', () => ({
  getForegroundPermissionsAsync: unused,
  requestForegroundPermissionsAsync: unused,
}));

/**
 * The answer must not be "never_ask_again": the module remembers that one, and would stop asking
 * in all later rows.
 */
const askForHeadset = jest.fn(async () => 'granted');
jest.doMock('react-native-web/dist/index', () => ({
  PermissionsAndroid: { request: askForHeadset },
}));

const { requestPermission: onPhone } = jest.requireActual<typeof import('.')>('./index.ts');
const { requestPermission: inBrowser } =
  jest.requireActual<typeof import('./index.web')>('./index.web.ts');

const granted = { granted: true, status: 'granted', canAskAgain: true };
const open = { granted: false, status: 'undetermined', canAskAgain: true };
const refused = { granted: false, status: 'denied', canAskAgain: true };
const refusedForGood = { granted: false, status: 'denied', canAskAgain: false };

// Android is asked even after a final refusal, since the known state may be outdated. An iPhone's
// fresh refusal gives "denied", though it can't ask again; only a refusal known beforehand gives
// "never_ask_again", with 0 calls of `ask`.
it.each`
  phone        | before            | after             | answer               | asks | headset
  ${'android'} | ${granted}        | ${granted}        | ${'granted'}         | ${0} | ${true}
  ${'android'} | ${open}           | ${refused}        | ${'denied'}          | ${1} | ${true}
  ${'android'} | ${refused}        | ${granted}        | ${'granted'}         | ${1} | ${true}
  ${'android'} | ${refused}        | ${granted}        | ${'granted'}         | ${1} | ${false}
  ${'android'} | ${refused}        | ${refusedForGood} | ${'never_ask_again'} | ${1} | ${true}
  ${'android'} | ${refusedForGood} | ${refusedForGood} | ${'never_ask_again'} | ${1} | ${true}
  ${'android'} | ${refusedForGood} | ${granted}        | ${'granted'}         | ${1} | ${true}
  ${'ios'}     | ${open}           | ${granted}        | ${'granted'}         | ${1} | ${false}
  ${'ios'}     | ${open}           | ${refusedForGood} | ${'denied'}          | ${1} | ${false}
  ${'ios'}     | ${refusedForGood} | ${refusedForGood} | ${'never_ask_again'} | ${0} | ${false}
`('answers $answer on $phone', async ({ phone: os, before, after, answer, asks, headset }) => {
  Object.assign(phone, { isIOS: os === 'ios', hasHeadset: headset });
  look.mockResolvedValue(before);
  ask.mockReset().mockResolvedValue(after);
  askForHeadset.mockClear();
  expect(await onPhone('microphone')).toBe(answer);
  expect(ask).toHaveBeenCalledTimes(asks);
  // The headset's turn comes only after a new grant. In the first row the microphone was granted
  // before, so 0 requests are expected despite the headset.
  const isNew = headset && asks > 0 && answer === 'granted';
  expect(askForHeadset).toHaveBeenCalledTimes(Number(isNew));
});

describe('in a browser', () => {
  const stop = jest.fn();
  const microphone = async () => ({ getTracks: () => [{ stop }] });
  const refuse = () => Promise.reject(new DOMException('no', 'NotAllowedError'));

  it.each`
    state        | prompt        | answer
    ${'prompt'}  | ${microphone} | ${'granted'}
    ${'prompt'}  | ${refuse}     | ${'denied'}
    ${'denied'}  | ${refuse}     | ${'never_ask_again'}
    ${undefined} | ${microphone} | ${'granted'}
    ${undefined} | ${undefined}  | ${'denied'}
  `('answers $answer when the state is $state', async ({ state, prompt, answer }) => {
    // Without a state the query rejects, like a browser that doesn't know the name; the code then
    // simply asks.
    const query = async () => (state ? { state } : Promise.reject(new TypeError('unknown name')));
    Object.assign(navigator, {
      permissions: { query },
      mediaDevices: prompt && { getUserMedia: prompt },
    });
    expect(await inBrowser('microphone')).toBe(answer);
  });

  // Counts the two rows above that open the microphone, with one track each, so it needs them to
  // have run first.
  it('lets go of the microphone after asking', () => expect(stop).toHaveBeenCalledTimes(2));
});
