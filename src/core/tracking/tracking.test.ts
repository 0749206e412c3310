/*
 * Checks what leaves the app for each kind of report. The request function is replaced, so the
 * service's bodies are read from its recorded calls, while a global recorder holds what the
 * outside services were told. Both collected and told empty what they read, so each expectation
 * sees only what came after the previous look. The cases share one client and one session, which
 * are reset before each of them.
 */
import { renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { User } from '@/models/User';
import { request } from '@/platform/http';
import { storage } from '@/platform/storage';
import { session } from '../session/state';
import { EventTracker } from './EventTracker';
import { FootprintLogger } from './FootprintLogger';
import { ScreenTracker } from './ScreenTracker';
import type { Described } from './screenContext';
import { useScreenTracking } from './useScreenTracking';

jest.mock('@/platform/http', () => ({ request: jest.fn() }));

/**
 * These are the shared client's own objects, so setting the token here is what signs a member in
 * for the code under test.
 */
const { authData, defaultData } = ApiClient.sharedInstance();
const server = jest.mocked(request);
/**
 * A timer runs after the promise callbacks that are already waiting, so requests that start a few
 * steps later have been made by then.
 */
const settled = () => new Promise((resolve) => setTimeout(resolve));

/** What the service was told since the last look, without the device. */
async function collected() {
  await settled();
  // Taking the calls out of the mock's own list is what makes the next look start empty. A request
  // without a body would fail to parse here.
  const bodies = server.mock.calls.splice(0).map(([, options]) => JSON.parse(options?.body ?? ''));
  // The device fields are the same in every report; without them the bodies can be compared in
  // full.
  for (const body of bodies) for (const key of Object.keys(defaultData)) delete body[key];
  return bodies;
}

/** What the services outside were told since the last look. */
const told = () => globalThis.orlemRecorder?.splice(0).map(({ to, args }) => [to, ...args]) ?? [];

function signIn(fields: Partial<User> = {}) {
  session.user = Object.assign(new User(), { id: 7, enableNewAppEventTracking: true, ...fields });
  authData.token = 'secret';
}

beforeEach(() => {
  localStorage.clear();
  server.mockClear();
  // Every request is refused, so the cases also show that reports do not depend on an answer.
  server.mockRejectedValue(new Error('offline'));
  // Called only to empty the recorder of what an earlier case left behind.
  told();
  delete authData.token;
  session.user = undefined;
  session.config = undefined;
});

const product = { id: 'star_month', getPrice: () => 9, getCurrency: () => 'TWD' };

describe('app events', () => {
  it('carry the context over their own fields, and the member and the device over both', async () => {
    signIn();
    // The user_id of 1 is there to be overridden: the body must name the signed-in member, 7.
    const tracker = new EventTracker({ screen_name: 'MatchView', mate_id: 3, user_id: 1 });
    tracker.buttonOnClick('HangUp');
    await settled();
    // The raw call is read because collected would strip the device fields, which are part of what
    // is checked here.
    const [address, { body = '' } = {}] = server.mock.lastCall ?? [''];
    expect(address).toContain('/v2/prod');
    expect(JSON.parse(body)).toEqual({
      event_name: 'ButtonClick',
      button_name: 'HangUp',
      screen_name: 'MatchView',
      mate_id: 3,
      user_id: 7,
      ...defaultData,
    });
    // Discards the button event, which was already examined, so that the next look holds the group
    // event alone.
    await collected();
    // The event's own mate is 4 and the context's is 3; the context has to win.
    tracker.groupMatch('onGroupJoin', 4);
    expect(await collected()).toMatchObject([{ event_name: 'onGroupJoin', mate_id: 3 }]);
  });

  it('are left out for members without the switch, unlike named events', async () => {
    signIn({ enableNewAppEventTracking: false });
    new EventTracker().appStateChanged('active');
    EventTracker.trackEvent('live:stop_live', { room: 5 });
    expect(await collected()).toEqual([{ event_name: 'live:stop_live', room: 5, user_id: 7 }]);
  });

  it('name nobody after a logout', async () => {
    signIn({ enableNewAppEventTracking: false });
    // The session still holds the member, whose switch is off. Without a token that member no
    // longer counts, so the app event goes out after all.
    delete authData.token;
    new EventTracker().appStateChanged('background');
    EventTracker.trackEvent('live:stop_live');
    // An app event states null for nobody. A named event leaves user_id undefined, which JSON
    // drops.
    expect(await collected()).toEqual([
      { event_name: 'AppEnterBackground', user_id: null },
      { event_name: 'live:stop_live' },
    ]);
  });
});

it('reports the first start once, and never when the storage cannot be read', async () => {
  // Only the first read fails. It must not pass for a first start, nor use it up: the next call
  // still reports one.
  jest.spyOn(storage, 'get').mockRejectedValueOnce(new Error('locked'));
  new EventTracker().appFirstOpen();
  expect(await collected()).toEqual([]);
  new EventTracker().appFirstOpen();
  expect(await collected()).toEqual([
    { event_name: 'first_install' },
    { event_name: 'AppFirstInstall', user_id: null },
  ]);
  new EventTracker().appFirstOpen();
  expect(await collected()).toEqual([]);
});

describe('purchases', () => {
  it('reach each service in its own words', () => {
    signIn({ enableAppsflyer: true });
    const cans = { content_type: 'cans', content_id: 'cans', currency: 'TWD' };
    const as = (prefix: string, fields: object) =>
      Object.fromEntries(Object.entries(fields).map(([key, value]) => [prefix + key, value]));
    EventTracker.trackInitiatedCheckout('cans', product);
    // Facebook's third entry is the event's value, 0 when no amount is given. It is also the only
    // one of the three to receive the product's own id.
    expect(told()).toEqual([
      [
        'facebook',
        'fb_mobile_initiated_checkout',
        0,
        as('fb_', { ...cans, content_id: 'star_month' }),
      ],
      ['appsFlyer', 'af_initiated_checkout', as('af_', cans)],
      ['kochava', 'kva_initiated_checkout', as('kva_', cans)],
    ]);
  });

  it('count as a free trial by the product, and reach the team where the configuration says so', async () => {
    signIn();
    session.countryCode = 'TW';
    session.config = { show_kochava_payload_to_slack: true };
    EventTracker.trackPurchaseEvent(product);
    // AppsFlyer is missing because this member was signed in without enableAppsflyer.
    expect(told().map(([to]) => to)).toEqual([
      'googleAnalytics',
      'adConversion',
      'kochava',
      'facebook',
    ]);
    // The order follows trackPurchaseEvent: the chat notice is sent along with the Kochava report,
    // before the named event.
    const [notice, event] = await collected();
    expect(JSON.parse(notice.text)).toEqual({
      name: 'star_month',
      price: 9,
      currency: 'TWD',
      userId: 7,
      countryCode: 'TW',
    });
    expect(event.event_name).toBe('purchase_success:star_month');

    // This id contains neither "star" nor "match", so the conversion drops out of the list.
    EventTracker.trackPurchaseEvent({ ...product, id: 'aurix' });
    expect(told().map(([to]) => to)).toEqual(['googleAnalytics', 'kochava', 'facebook']);
  });
});

describe('a tracked screen', () => {
  const events = async () =>
    (await collected()).map(({ user_id: _, event_name, ...context }) => [event_name, context]);

  it.each([
    ['MatchView', {}, 'Screen', {}],
    ['MatchView', { mate: { id: 3 } }, 'Screen', { mate_id: 3 }],
    ['IntroductoryView', {}, 'Screen', {}],
    [
      'ProfileView',
      { userId: 5, viewFrom: 'forum' },
      'Screen',
      { dialog_name: 5, view_from: 'forum' },
    ],
    ['Dialog', { name: 'rating' }, 'Dialog', { dialog_name: 'rating' }],
  ] as const)('%s with %j says where it is', async (screen, props, kind, details) => {
    const context = { screen_name: screen, ...details };
    const { rerender, unmount } = renderHook(
      (opened: Described) => useScreenTracking(screen, opened),
      { initialProps: props },
    );
    expect(await events()).toEqual([[`${kind}Appear`, context]]);
    // New properties send nothing, and the later disappearance still carries the old context: a
    // mate of 3 stays 3, not 9.
    rerender({ mate: { id: 9 }, name: 'other' });
    expect(await events()).toEqual([]);
    unmount();
    expect(await events()).toEqual([[`${kind}Disappear`, context]]);
  });

  it('says where its buttons were pressed', async () => {
    const { result } = renderHook(() => useScreenTracking('FAQView'));
    result.current.buttonClickEvent('Open');
    // The first event, at index 0, is the screen's own appearance.
    expect((await events())[1]).toEqual([
      'ButtonClick',
      { screen_name: 'FAQView', button_name: 'Open' },
    ]);
  });
});

describe('footprints', () => {
  // The badge level equals the configured minimum of 3, which shows that the minimum itself is
  // enough; the next row, with 2, falls below it.
  const vip = { name: 'Ann', vipBadgeLevel: 3, vLevel: 2 };

  it.each([
    ['a VIP member', vip, ['VIP', 'streamer']],
    ['a member below the level', { ...vip, vipBadgeLevel: 2 }, ['streamer']],
    ['an administrator', { ...vip, isAdmin: true }, []],
  ])('are left by %s to %j', async (_, member, logs) => {
    signIn(member);
    session.config = {
      vip_footprint: { enabled: true, enabled_streamer: true, vip_badge_level: 3 },
    };
    FootprintLogger.logEvent(FootprintLogger.Events.Login);
    FootprintLogger.logStreamerEvent(FootprintLogger.Events.Live1Hour, 'x');
    const streamer = { event: 'LiveFor1Hour', id: 7, v_level: 2, extra_info: 'x' };
    const records = {
      VIP: { event: 'Login', id: 7, vip_badge_level: 3, v_level: 2 },
      streamer,
    };
    // One call is made to each log, so the names in the table say which of the two got through, in
    // that order.
    expect(await collected()).toEqual(logs.map((log) => records[log as keyof typeof records]));
  });
});

it('sends nothing private to analytics or attribution', async () => {
  // The same recognisable values are put into the member and the token, so one pattern can find a
  // leak in any address, option or argument.
  const secrets = { name: 'Ann', email: 'ann@mail', token: 'secret', firebaseToken: 'secret' };
  signIn({ ...secrets, enableAppsflyer: true });
  const tracker = new EventTracker();
  tracker.appFirstOpen();
  tracker.screenAppear();
  new ScreenTracker('EditView').trackAction('Register');
  EventTracker.trackEvent('live:stop_live');
  EventTracker.trackCompleteRegistration();
  EventTracker.trackSpentCredit(5);
  EventTracker.trackPurchaseEvent(product);
  EventTracker.trackPurchaseCoinEvent(product);
  await settled();
  // Without this, the next check would also pass if nothing had been sent at all.
  expect(server.mock.calls.length).toBeGreaterThan(5);
  expect(JSON.stringify([server.mock.calls, told()])).not.toMatch(/secret|Ann|ann@/);
});
