/*
 * Drives the shared messaging manager with the token request and the native module replaced, and
 * reads from a log of native calls what it has done. Both tests hold a token back until the member
 * has moved on. They share one manager, so the second begins by logging out the member of the
 * first.
 */
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { RTMManager } from './RTMManager';

/**
 * Jest hoists the mock factories above the imports and lets them use outer variables only if their
 * names start with "mock".
 */
const mockCalls: string[] = [];
const mockToken = jest.fn<Promise<object>, []>();
jest.mock('@/api/ApiClient', () => ({
  ApiClient: { sharedInstance: () => ({ fetchLiveRTMToken: () => mockToken() }) },
}));
jest.mock('@/platform/roomMessaging', () => ({
  roomMessaging: new Proxy(
    {},
    {
      // Any method just logs its name with the channel or user, such as "login 7".
      get:
        (_, name) =>
        async ({ channelId = '', userId = '' } = {}) =>
          mockCalls.push(`${String(name)} ${channelId}${userId}`.trim()),
    },
  ),
}));

const messaging = RTMManager.sharedInstance();
const token = { token: 't', projectId: 'p' };
const joined = () => mockCalls.filter((call) => call.startsWith('joinChannel'));

it('joins the channel of the room in which the member is, whatever came between', async () => {
  session.user = Object.assign(new User(), { id: 7 });
  session.config = { rtm_action_config: { refresh_before_join: true } };
  // The first sign-in fails and start swallows that, so joinChannel has to sign in before it
  // joins.
  mockToken.mockRejectedValueOnce(new Error('No connection')).mockResolvedValue(token);
  await messaging.start(7);
  await messaging.joinChannel({ roomHistoryId: 1 });
  expect(mockCalls).toEqual(['createInstance', 'login 7', 'joinChannel 1']);

  // The member swipes on before the next room's token has come.
  let answer = (_token: object) => {};
  mockToken.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const passed = messaging.joinChannel({ roomHistoryId: 2 });
  await messaging.joinChannel({ roomHistoryId: 3 });
  answer(token);
  await passed;
  expect(joined()).toEqual(['joinChannel 1', 'joinChannel 3']);
});

it('signs in the next member, however late the answer for the one before comes', async () => {
  let answer = (_token: object) => {};
  mockToken.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  await messaging.logout();
  const left = messaging.start(7);
  await messaging.logout();
  mockCalls.length = 0;
  await messaging.start(8);
  answer(token);
  await left;
  expect(mockCalls).toEqual(['createInstance', 'login 8']);
});
