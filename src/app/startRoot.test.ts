/*
 * Plays the start of the app with the sign-in, the phone's state and the realtime configuration
 * mocked, and the shared client spied on. The tests build on each other: listeners are bound once
 * per module load, so those that the first two tests bind through startRoot and prepareRoot also
 * serve the later ones. These then only emit events and look at the session, the client or the
 * newest navigator. Run alone, a later test would find nobody listening.
 */
import { ApiClient } from '@/api/ApiClient';
import { AuthHelper } from '@/auth/AuthHelper';
import { CodePushUpdater } from '@/core/CodePushUpdater';
import { Constants } from '@/core/Constants';
import { EventBus } from '@/core/EventBus';
import { session } from '@/core/session/state';
import { EventTracker } from '@/core/tracking/EventTracker';
import { loadStrings } from '@/i18n/Strings';
import { onAppState, type PhoneState } from '@/platform/appState';
import { emitDeviceEvent } from '@/platform/deviceEvents';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { getDefaultConfig } from '@/realtime/configuration';
import { prepareRoot, startRoot } from './startRoot';

// With the class mocked, determineStartView opens nothing and startRoot gets past it at once.
jest.mock('@/auth/AuthHelper');
// onAppState only records its listeners, so a test can call them itself to play the phone going to
// the background and back.
jest.mock('@/platform/appState', () => ({ appState: () => 'active', onAppState: jest.fn() }));
jest.mock('@/realtime/configuration');

const client = ApiClient.sharedInstance();
const ask = jest.spyOn(client, 'validVersionInReview');
/**
 * Taken from the prototype, so calls are counted whichever helper startRoot makes.
 */
const decide = jest.mocked(AuthHelper.prototype.determineStartView);
const firstOpen = jest.spyOn(EventTracker.prototype, 'appFirstOpen').mockReturnValue();
const update = jest.spyOn(CodePushUpdater, 'updateApp').mockResolvedValue();
const loadConfig = jest.mocked(getDefaultConfig);

const aNavigator = () => ({ resetTo: jest.fn() }) as unknown as Navigator;
/**
 * A timer runs after the promise callbacks already waiting, so the code under test has gone as far
 * as it can without an answer.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve));

beforeAll(() => loadStrings('en'));

it('opens nothing before the review question is answered, and goes on when it fails', async () => {
  // Replaced as soon as the promise below is built, since its executor runs at once; the test can
  // then fail the request when it likes.
  let refuse: (error: Error) => void = () => {};
  ask.mockReturnValueOnce(
    new Promise((_, reject) => {
      refuse = reject;
    }),
  );
  // Not awaited yet: it cannot end while the review question is open.
  const start = startRoot(aNavigator());
  await settle();
  expect([decide, firstOpen].some((step) => step.mock.calls.length > 0)).toBe(false);

  // askServices turns the failure into false, so the start goes on as if the answer had been no.
  refuse(new Error('Request Timeout'));
  await start;
  expect(session.isValidVersionInReview).toBe(false);
  // One call each. The update comes last and only when the configuration has loaded.
  expect([firstOpen, loadConfig, decide, update].map((step) => step.mock.calls.length)).toEqual([
    1, 1, 1, 1,
  ]);
});

it('shows the maintenance page once in the newest window, however often the app was given one', async () => {
  ask.mockResolvedValue(true);
  const [first, newest] = [aNavigator(), aNavigator()];
  // Two rounds play a phone that gives the running app a second window: the listeners stay as they
  // are, while the navigator they act on is replaced.
  for (const navigator of [first, newest]) {
    prepareRoot();
    await startRoot(navigator);
  }
  expect(session.isValidVersionInReview).toBe(true);

  // Exact counts show that a single listener is bound. startRoot has run three times by now, so
  // without the guard the first event would already open three pages instead of one.
  for (const time of [1, 2]) {
    EventBus.emit('SystemMaintenance');
    expect(newest.resetTo).toHaveBeenCalledTimes(time);
  }
  expect(first.resetTo).not.toHaveBeenCalled();
  expect(newest.resetTo).toHaveBeenLastCalledWith(
    expect.objectContaining({
      screen: 'views.BrowserView',
      title: 'System Announcement',
      backButtonHidden: true,
      passProps: expect.objectContaining({
        url: expect.stringMatching(/\/Web\/system_maintenance\/503_en\.html$/),
      }),
    }),
  );
});

it('looks once at each return whether the maintenance is over', () => {
  const turn = (state: PhoneState) => {
    for (const [listener] of jest.mocked(onAppState).mock.calls) listener(state);
  };
  // The earlier starts have called it too; only calls from here on should count.
  decide.mockClear();
  EventBus.emit('SystemMaintenance');
  turn('background');
  expect(decide).not.toHaveBeenCalled();
  turn('active');
  // A second 'active' with no new maintenance in between asks nothing more, so the count stays at
  // 1.
  turn('active');
  expect(decide).toHaveBeenCalledTimes(1);
});

it('registers for notifications only once somebody is signed in', () => {
  // This request fails on purpose: the push service must still be told.
  const atService = jest.spyOn(client, 'mePushTokensCreateV2').mockRejectedValue(new Error('-'));
  const atPushService = jest.spyOn(client, 'registerFCM').mockResolvedValue(undefined);
  const state = { userId: 'u', pushToken: 'p' };
  emitDeviceEvent('DeviceState', state);
  // Kept even though nobody is signed in, so that a later sign-in can send it.
  expect(session.notificationId).toBe(state);
  expect(atService).not.toHaveBeenCalled();
  expect(atPushService).not.toHaveBeenCalled();

  // The same event now leads to both registrations. Nothing is awaited before the checks, so both
  // calls have to start while the event is being delivered.
  client.authData.token = 't1';
  emitDeviceEvent('DeviceState', state);
  expect(atService).toHaveBeenCalledWith({ push_token: 'p' });
  expect(atPushService).toHaveBeenCalledWith({
    token: 'p',
    platform: 'Android',
    is_sandbox: false,
  });
});

it('keeps an opened notification for the main screen before it announces it', async () => {
  const payload = { additionalData: { rid: '5' } };
  // The listener reads the storage at the moment it hears the news, so the result shows what had
  // been kept by then.
  const heard = new Promise((resolve) =>
    EventBus.addListener('OpenNotification', async (opened) =>
      resolve([opened, await storage.get(Constants.DEEP_LINK_KEY)]),
    ),
  );
  // An opening without data must not be announced: the promise keeps its first result, so such an
  // announcement would show up in the check below.
  emitDeviceEvent('OnNotificationOpened', undefined);
  // The event carries only the inner data; the app wraps it in `additionalData` again before
  // keeping and announcing it.
  emitDeviceEvent('OnNotificationOpened', payload.additionalData);
  expect(await heard).toEqual([payload, JSON.stringify(payload)]);
});
