/*
 * Runs AuthHelper and the sign-in methods with the real client, session and storage, and fakes
 * only the edges: HTTP, the providers, alerts, notices and the loading of screens. A test chooses
 * what the service says to a sign-in through `reply`, then reads the requests, the opened screens
 * and the alerts back from the mocks. The client, the session and the helper's own state outlive a
 * test. That is why storage and token are reset before each one, and why some tests begin with a
 * logout.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { draftFor, keepDraft } from '@/core/drafts';
import { forgetAtLogout } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { alert } from '@/platform/alerts';
import { request } from '@/platform/http';
import type { Navigator } from '@/platform/navigator/types';
import { outsideSignIn } from '@/platform/outsideSignIn';
import { Unreached } from '@/platform/SpokenError';
import { secureStorage, storage } from '@/platform/storage';
import { showNotice } from '@/ui/dialogs/showNotice';
import { AuthHelper } from './AuthHelper';
import { signInMethods } from './state/signInMethods';

// Only the transport is replaced, so the client still builds the request bodies and interprets the
// answers itself.
jest.mock('@/platform/http', () => ({ request: jest.fn() }));
jest.mock('@/platform/alerts', () => ({ alert: jest.fn() }));
jest.mock('@/ui/dialogs/showNotice', () => ({ showNotice: jest.fn() }));
jest.mock('@/platform/navigator/screenCode', () => ({
  loadScreen: async () => {},
  prepareScreen: () => {},
}));
// Each provider hands out its own one-letter credential, which makes it easy to recognise in the
// request that follows. The access token of LINE is nested, as the sign-in methods expect it.
jest.mock('@/platform/outsideSignIn', () => ({
  outsideSignIn: {
    google: jest.fn(async () => ({ idToken: 'g' })),
    apple: jest.fn(async () => ({ authorizationCode: 'a' })),
    line: jest.fn(async () => ({ accessToken: { access_token: 'l', id_token: 'i' } })),
    kakao: jest.fn(async () => ({ accessToken: 'k' })),
    leaveGoogle: jest.fn(async () => {}),
  },
}));

const navigator = {
  push: jest.fn(),
  pop: jest.fn(),
  resetTo: jest.fn(),
  dismissAllModals: jest.fn(),
} as unknown as jest.Mocked<Navigator>;
const client = ApiClient.sharedInstance();
const LOGIN = '/api/users/login';

/**
 * Called at the time of the request, so a test can change the answer between two sign-ins, or
 * throw to play a lost connection.
 */
let reply: () => { status: number; body: string };
const answer = (body: object, status = 200) => {
  reply = () => ({ status, body: JSON.stringify(body) });
};
/**
 * The status stays 200: what makes it a refusal is the error in the body.
 */
const refuse = (message: string, code: number) => answer({ error: { message, code } });
const breakDown = () => {
  reply = () => {
    throw new Unreached('Network request failed');
  };
};

/** The sign-in requests' own fields, without those of every request. */
const sent = () =>
  jest
    .mocked(request)
    .mock.calls.filter(([address]) => address.endsWith(LOGIN))
    .map(([, options]) =>
      Object.fromEntries(
        Object.entries(JSON.parse(options?.body ?? '')).filter(
          ([key]) => !(key in client.defaultData),
        ),
      ),
    );

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  // Forgets the calls but keeps the implementations, which the provider fakes above depend on.
  jest.clearAllMocks();
  localStorage.clear();
  delete client.authData.token;
  session.isFirebaseReady = true;
  // The default member has no name. Tests that expect the main screen answer with, or pass in, a
  // member named Sam.
  answer({ user: { id: 5, token: 't5', phone_login_token: 'p5' } });
  jest
    .mocked(request)
    .mockImplementation(async (address) =>
      address.endsWith(LOGIN) ? reply() : { status: 200, body: '{}' },
    );
});

const methods = () =>
  signInMethods({
    navigator,
    tracker: { trackAction: () => {}, trackError: () => {} },
    buttonClickEvent: () => {},
    setLoading: () => {},
  });
type Methods = ReturnType<typeof methods>;

describe('signing in', () => {
  // A hand-over happens once until the next logout, so without this the second case would not get
  // to its screen.
  afterEach(() => new AuthHelper(navigator).logout());

  it.each<[keyof Methods, object]>([
    ['googleSignIn', { id_token: 'g' }],
    ['appleSignIn', { apple_auth_code: 'a' }],
    ['lineSignIn', { line_access_token: 'l', line_id_token: 'i' }],
    ['kakaoSignIn', { kakao_access_token: 'k' }],
    ['phone', { phone_login_token: 'stored' }],
  ])('by %s sends that credential alone and keeps the session', async (method, credential) => {
    // Stored in all cases, though only the phone sign-in may send it; the other four show that it
    // does not slip into their requests.
    await secureStorage.set('PHONE_TOKEN_KEY', 'stored');
    await new Promise<void>((done) => methods()[method](done));
    // An exact match: for Google the whole request, apart from the fields common to all requests,
    // is the two experiment fields and `id_token: 'g'`.
    expect(sent()).toEqual([{ avatar_experiment: true, experiment_id: 1, ...credential }]);
    expect(localStorage.getItem('USER_TOKEN')).toBe('t5');
    expect(navigator.push).toHaveBeenCalledTimes(1);
  });

  it('by phone asks the hosted page for a number, and keeps what spares the next time', async () => {
    // No phone token is stored here, so the hosted page is opened instead of a request being sent.
    await methods().phone();
    const [{ passProps } = {}] = navigator.push.mock.lastCall ?? [];
    // Plays the page: it hands the token it obtained to the callback in its props.
    await (passProps as { login: (token: string) => Promise<void> }).login('f');
    expect(sent()).toMatchObject([{ firebase_id_token: 'f', enable_phone_register: true }]);
    // From the reply's phone_login_token. Next time it is sent in place of a number, as in the
    // phone case of the table above.
    expect(localStorage.getItem('PHONE_TOKEN_KEY')).toBe('p5');
  });

  it('tells the server how notices reach this device', async () => {
    await storage.set('APNS_TOKEN_KEY', 'apns');
    session.notificationId = { userId: 'u', pushToken: 'p' };
    await methods().googleSignIn();
    expect(sent()).toMatchObject([
      {
        token_device: 'android',
        push_token: 'apns',
        one_signal_player_id: 'u',
        one_signal_push_token: 'p',
      },
    ]);
    // The session is shared, and later sign-ins would otherwise send these fields too.
    session.notificationId = undefined;
  });

  // Kakao is not in these lists: the helper catches its failure itself and shows the alert only
  // after a delay.
  it('sends nothing for a member who turns back, or whose provider fails', async () => {
    for (const provider of ['google', 'apple', 'line'] as const)
      jest.mocked(outsideSignIn[provider]).mockRejectedValueOnce(new Error('Cancelled'));
    const { googleSignIn, appleSignIn, lineSignIn } = methods();
    await Promise.all([googleSignIn(), appleSignIn(), lineSignIn()]);
    expect(alert).not.toHaveBeenCalled();

    // Turning back is silent, but any other failure is told, so the same three calls now give
    // three alerts.
    for (const provider of ['google', 'apple', 'line'] as const)
      jest.mocked(outsideSignIn[provider]).mockRejectedValueOnce(new Error('DEVELOPER_ERROR'));
    await Promise.all([googleSignIn(), appleSignIn(), lineSignIn()]);
    expect(alert).toHaveBeenCalledTimes(3);
    expect(sent()).toEqual([]);
  });

  // The last column is the title of the alert, or undefined where none may appear. Of the two
  // refusals only the one with code 2005 shows the service's own words; 2004 keeps them from the
  // member.
  it.each<[string, () => void, string | undefined]>([
    ['an explained refusal', () => refuse('Too young', 2005), 'Too young'],
    ['any other refusal', () => refuse('Inner reasons', 2004), undefined],
    ['a lost connection', breakDown, 'Network request failed'],
    ['maintenance', () => answer({}, 503), undefined],
  ])('tells the member of %s', async (_, happen, text) => {
    happen();
    await methods().googleSignIn();
    expect(jest.mocked(alert).mock.calls.map(([title]) => title)).toEqual(text ? [text] : []);
    expect(localStorage.getItem('USER_TOKEN')).toBeNull();
  });

  it('forgets a phone token that the server refuses, and no other', async () => {
    await secureStorage.set('PHONE_TOKEN_KEY', 'stored');
    // A lost connection says nothing about the token, so it is kept for another try; only the
    // refusal below removes it.
    breakDown();
    await new Promise<void>((done) => methods().phone(done));
    expect(localStorage.getItem('PHONE_TOKEN_KEY')).toBe('stored');
    refuse('Expired', 1);
    await new Promise<void>((done) => methods().phone(done));
    expect(localStorage.getItem('PHONE_TOKEN_KEY')).toBeNull();
  });
});

/**
 * The screens given to resetTo, in the order they were opened.
 */
const opened = () => navigator.resetTo.mock.calls.map(([{ screen }]) => screen);

it('hands over once, however many screens have finished, until the member signs out', async () => {
  // The tests that expect the main screen store this mark first.
  await storage.set('LOCATION_KEY', '{}');
  const member = Object.assign(new User(), { id: 5, name: 'Sam', token: 't5' });
  const helper = new AuthHelper(navigator);
  // Two helpers finish at the same moment and a third call follows, yet the main screen opens
  // once: the hand-over is shared by all helpers, not kept in one.
  await Promise.all([helper.authSuccess(member), new AuthHelper(navigator).determineAuthorized()]);
  await helper.determineAuthorized();
  expect(opened()).toEqual(['views.MainView']);
  await helper.logout();
  await helper.authSuccess(member);
  expect(opened()).toEqual(['views.MainView', 'views.RegisterView', 'views.MainView']);
});

it('offers another try after a failure, and reports it', async () => {
  // Ends the hand-over left by an earlier test. It has to come first: it opens the sign-in through
  // resetTo, which would use up the failure prepared below, and it clears the stored token.
  await new AuthHelper(navigator).logout();
  await storage.set('LOCATION_KEY', '{}');
  // The retry goes through determineStartView, which reads the token from the storage and signs in
  // again, so both token and answer must be ready.
  await secureStorage.set('USER_TOKEN', 't5');
  const member = Object.assign(new User(), { id: 5, name: 'Sam', token: 't5' });
  answer({ user: { id: 5, name: 'Sam', token: 't5' } });
  navigator.resetTo.mockImplementationOnce(() => {
    throw new Error('Torn');
  });
  await new AuthHelper(navigator).authSuccess(member);
  const reports = jest.mocked(request).mock.calls.map(([, options]) => options?.body);
  expect(reports).toContainEqual(expect.stringContaining('"message":"Torn"'));
  const [, text, [again] = []] = jest.mocked(alert).mock.lastCall ?? [];
  expect([text, again?.text]).toEqual(['Please try again later', 'Retry']);

  // Pressing the button returns nothing to wait for, so the arrival at the next screen is what the
  // test awaits.
  const arrived = new Promise((resolve) => navigator.resetTo.mockImplementationOnce(resolve));
  again?.onPress?.();
  expect(await arrived).toMatchObject({ screen: 'views.MainView' });
});

it('is busy until the next screen is open: a form that waits for it is not handed in twice', async () => {
  await new AuthHelper(navigator).logout();
  await storage.set('LOCATION_KEY', '{}');
  answer({ user: { id: 5, name: 'Sam', token: 't5' } });
  // Checked straight after the await: login may only end once the main screen is open, or a form
  // waiting for it would be free again too early.
  await new AuthHelper(navigator).login('t5');
  expect(opened()).toEqual(['views.RegisterView', 'views.MainView']);
});

it('leads only members whose session has ended to the sign-in, with the service’s reason', async () => {
  const said = () => jest.mocked(alert).mock.calls.map(([title]) => title);
  const helper = new AuthHelper(navigator);
  client.authData.token = 't5';
  // Neither a lost connection nor a good answer shows that the session has ended, so the member
  // stays where they are and hears nothing.
  for (const happen of [breakDown, () => answer({ user: { id: 5 } })]) {
    happen();
    await helper.checkSession();
  }
  expect([opened(), said()]).toEqual([[], []]);
  refuse('Please sign in again.', 1);
  // Both checks are refused, but the first to continue begins the logout and the other stops
  // there: one screen, one alert.
  await Promise.all([helper.checkSession(), new AuthHelper(navigator).checkSession()]);
  expect([opened(), said()]).toEqual([['views.RegisterView'], ['Please sign in again.']]);
  // The token is gone by now, so there is no session left to ask about.
  await helper.checkSession();
  expect(said()).toHaveLength(1);

  // At the start of the app a refused token takes another way, through login, and adds one screen
  // and one alert: both counts go from 1 to 2.
  await secureStorage.set('USER_TOKEN', 't5');
  await helper.determineStartView(Promise.resolve());
  expect([opened().length, said().length]).toEqual([2, 2]);
});

// `known` is what the service says of the session right after the failed deletion, `later` what it
// says at the next check. When the session is over at once, the deletion evidently went through
// and nothing is said. When only the connection failed, the member reads that, and a later end of
// the session needs no explanation. After a real refusal the account still exists, so a later end
// is news and is told.
it.each`
  deletion     | known        | later     | notices                            | alerts
  ${'lost'}    | ${'over'}    | ${'over'} | ${[]}                              | ${[]}
  ${'lost'}    | ${'unknown'} | ${'over'} | ${['Failed to connect to server']} | ${[]}
  ${'refused'} | ${'valid'}   | ${'over'} | ${['Not now']}                     | ${['Please sign in again.']}
`(
  'tells of a deletion that was $deletion, where the session is $known, only what is true',
  async ({ deletion, known, later, notices, alerts }) => {
    const states: Record<string, () => void> = {
      over: () => refuse('Please sign in again.', 1),
      unknown: breakDown,
      valid: () => answer({ user: { id: 5 } }),
    };
    const failure = deletion === 'lost' ? new Unreached() : new ServerError({ message: 'Not now' });
    jest.spyOn(client, 'deleteAccount').mockRejectedValueOnce(failure);
    client.authData.token = 't5';
    const helper = new AuthHelper(navigator);
    // Set before the deletion, because deleteAccount checks the session itself as soon as the
    // request fails.
    states[known]?.();
    await helper.deleteAccount({});
    expect(jest.mocked(showNotice).mock.calls.map(([, , words]) => words)).toEqual(notices);
    states[later]?.();
    await helper.checkSession();
    // One sign-in screen in all three rows. In the first the logout has already happened, so the
    // later check finds no token and adds nothing.
    expect([opened(), jest.mocked(alert).mock.calls.map(([title]) => title)]).toEqual([
      ['views.RegisterView'],
      alerts,
    ]);
  },
);

it('does not ask whoever deletes their account to sign in again, also when the answer is late', async () => {
  const helper = new AuthHelper(navigator);
  client.authData.token = 't5';
  // The session is refused while the deletion is still under way. The helper has marked the token
  // as unwanted before asking, so it logs out without an alert, and on the late success it finds
  // the token gone and does not log out a second time.
  jest.spyOn(client, 'deleteAccount').mockImplementationOnce(async () => {
    refuse('Please sign in again.', 1);
    // The service has closed the connection of the session.
    await helper.checkSession();
    return { success: true };
  });
  await helper.deleteAccount({});
  expect([opened(), jest.mocked(alert).mock.calls]).toEqual([['views.RegisterView'], []]);
});

it('keeps what waits on the phone for a member whose session was refused at the start, and for nobody else', async () => {
  await storage.set('LOCATION_KEY', '{}');
  // One round: the old session is refused at the start, then the member with this id signs in. It
  // returns the draft and the token found afterwards.
  async function comeIn(id: number) {
    refuse('Please sign in again.', 1);
    await secureStorage.set('USER_TOKEN', 'old');
    await new AuthHelper(navigator).determineStartView(Promise.resolve());
    const token = `t${id}`;
    await secureStorage.set('USER_TOKEN', token);
    const member = Object.assign(new User(), { id, name: 'Sam', token });
    await new AuthHelper(navigator).authSuccess(member);
    return [draftFor('post 1'), localStorage.getItem('USER_TOKEN')];
  }
  await comeIn(5);
  keepDraft('post 1', 'Good night');
  // A refusal at the start is not a logout, so the draft is still there when member 5 returns.
  // Member 6 finds it empty.
  expect(await comeIn(5)).toEqual(['Good night', 't5']);
  expect(await comeIn(6)).toEqual(['', 't6']);
});

it('signs out whatever fails, and reports only a whole success', async () => {
  const done = jest.fn();
  client.authData.token = 't5';
  await secureStorage.set('USER_TOKEN', 't5');
  // Leaving Google is the last step of the logout. The steps before it have done their work, but
  // `done` stays uncalled because one step failed.
  jest.mocked(outsideSignIn.leaveGoogle).mockRejectedValueOnce(new Error('Not signed in'));
  await new AuthHelper(navigator).logout(done);
  expect([client.authData.token, localStorage.getItem('USER_TOKEN')]).toEqual([undefined, null]);
  expect(opened()).toEqual(['views.RegisterView']);
  expect(done).not.toHaveBeenCalled();

  // Leaving the server needs the session.
  client.authData.token = 't5';
  // Returns the token as it is at the moment of the call, which shows that the features are told
  // before the token is deleted.
  const leave = jest.fn(() => client.authData.token);
  forgetAtLogout(leave);
  await new AuthHelper(navigator).logout(done);
  expect(leave).toHaveReturnedWith('t5');
  // Once in total: the failed logout above did not call it, this one did.
  expect(done).toHaveBeenCalledTimes(1);
});
