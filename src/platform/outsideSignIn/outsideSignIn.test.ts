/*
 * Checks that each phone library's own codes for cancelling become the one shared message, while
 * other failures keep theirs. The mocks must be in place before the module is loaded, so it is
 * required after them and not imported.
 */
import type { ProviderKeys } from './types';

const failing = () => Promise.reject(Object.assign(new Error('As the kit says it'), { code }));
let code = '';
jest.doMock('@react-native-google-signin/google-signin', () => ({}));
jest.doMock('@react-native-seoul/kakao-login', () => ({}));
jest.doMock('@xmartlabs/react-native-line', () => ({
  __esModule: true,
  default: { setup: async () => null, login: failing },
  BotPrompt: {},
  Scope: {},
}));
jest.doMock('expo-apple-authentication', () => ({
  AppleAuthenticationScope: {},
  signInAsync: failing,
}));
const { outsideSignIn } = jest.requireActual<typeof import('.')>('./index.ts');

it.each([
  ['apple', 'ERR_REQUEST_CANCELED', 'Cancelled'],
  ['apple', 'ERR_REQUEST_FAILED', 'As the kit says it'],
  ['line', 'LOGIN_CANCELLED', 'Cancelled'],
  ['line', 'CANCEL', 'Cancelled'],
  ['line', '3003', 'Cancelled'],
  ['line', 'NETWORK_ERROR', 'As the kit says it'],
] as const)('on a phone, %s that fails with %s says "%s"', async (provider, failure, message) => {
  // `failing` reads this variable only when it is called, so setting it here is early enough.
  code = failure;
  await expect(outsideSignIn[provider]({} as ProviderKeys)).rejects.toThrow(message);
});
