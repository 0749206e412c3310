/*
 * Drives the call presenter through calls from lists and from conversations, and compares what the
 * member would see. Mocked dialogs, alerts, navigation, paywall and some dial requests append to
 * one shared array, so an expected list checks which steps ran, their order and that nothing else
 * appeared. The session, client and presenter are shared by all cases, so the state that a case
 * changes is reset before the next one.
 */
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { EventBus } from '@/core/EventBus';
import { NativeBridge } from '@/core/NativeBridge';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { Room } from '@/models/Room';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { PurchaseController } from '@/purchase/PurchaseController';
import { CallPresenter } from '../CallPresenter';

/** The dialogs shown, and the requests sent. */
const mockSeen: string[] = [];
/** Whether the member accepts a dialog's offer. */
let mockAgrees = false;
jest.mock('@/core/refreshUserCoin');
jest.mock('@/ui/dialogs/catalog/catalog', () => ({
  catalog: async () =>
    new Proxy({} as object, {
      // Awaiting the catalog looks up `then` on this proxy. A function there would make it a
      // thenable that is never resolved, so that name yields false.
      get: (_, name) =>
        name !== 'then' &&
        ((...given: unknown[]) => {
          mockSeen.push(String(name));
          // Dialogs take their callback at different positions: leaveSeekingDialog first,
          // callAngelPriceDialog second. Taking the first function among the arguments suits both.
          const agree = given.find((one) => typeof one === 'function');
          if (mockAgrees) agree?.();
        }),
    }),
}));
// Records the title itself, whereas the catalog's own alert appears in the trace as the word
// 'alert'.
jest.mock('@/platform/alerts', () => ({ alert: (title: string) => mockSeen.push(title) }));

const { None, Seeking } = session.CallState;
const navigator = navigatorOf(1, 1);
const presenter = CallPresenter.sharedInstance();
const client = ApiClient.sharedInstance();
/**
 * callStar returns nothing to await, so the tests give its chain of promises a few milliseconds to
 * finish.
 */
const settle = () => new Promise((resolve) => setTimeout(resolve, 5));

beforeAll(async () => {
  // The expected alerts are English texts, so the strings must be loaded before any case runs.
  await loadStrings('en');
  jest.spyOn(navigator, 'push').mockImplementation(({ screen }) => void mockSeen.push(screen));
  // Spied on the prototype, because the code makes a new controller whenever it shows a paywall.
  jest.spyOn(PurchaseController.prototype, 'showIntro').mockImplementation(async (_, options) => {
    mockSeen.push(`paywall ${options?.introBtnEvent?.btnName}`);
  });
  // Plays the part of whoever ends the matching. If the state stayed Seeking, callRoom would ask
  // about leaving the line again after the member agreed.
  EventBus.addListener('StopMatching', () => {
    mockSeen.push('StopMatching');
    session.callState = None;
  });
});

beforeEach(() => {
  mockSeen.length = 0;
  // By default the service counts no coupons. The case of a coupon used by another phone relies on
  // this: the user holds one, the service denies it, and no dial follows.
  jest.spyOn(client, 'fetchCallCoupons').mockResolvedValue({ meta: { valid_count: 0 }, data: [] });
  mockAgrees = false;
  session.callState = None;
  session.callingViewOpened = false;
  session.countryCode = 'TW';
});

const member = (fields: object) => Object.assign(new User(), fields);
/**
 * Enough to pass the conditions for a star and for a voice call to a host, so each case needs to
 * name only what it takes away.
 */
const premium = {
  membership: { is_star_premium: true },
  coin: 100,
  premiumChatGridConfig: { price_variant: 'cans' },
};
const star = { id: 5 };
/**
 * Voice costs 20 and video 30 a minute. The cases with too few cans are built on two minutes: 50
 * covers 40 for voice but not 60 for video, and 39 is one short of 40.
 */
const host = { id: 5, isAngel: true, angelPricePerMin: 20, angelVideoPricePerMin: 30 };
/**
 * Expires far in the future, so the coupon stays valid whenever the tests run.
 */
const coupon = { id: 1, expires_at: '2999-01-01' };

interface Case {
  /**
   * Laid over `premium`, except for `coupons`, which the test takes out and sets by the user's own
   * method.
   */
  me?: object;
  /**
   * Laid over `star`, both for the member who is called and for the one in the server's answer.
   */
  target?: object;
  isVideo?: boolean;
  isSeeking?: boolean;
  hasMicrophone?: boolean;
  /** The server's answer to the call. */
  reply?: object | Error;
  /**
   * The whole trace in order; an extra dialog fails the case as much as a missing one.
   */
  seen: string[];
}

it.each<[string, Case]>([
  ['a star', { seen: ['dial', 'views.CallingView'] }],
  [
    'a star without a membership',
    { me: { membership: {} }, seen: ['paywall near_profile_call_buy'] },
  ],
  [
    'a free star without one',
    { me: { membership: {} }, target: { isFree: true }, seen: ['dial', 'views.CallingView'] },
  ],
  [
    'somebody without a verified phone',
    {
      me: { smsVerificationConfig: { enabled: true, group: 'C' } },
      seen: ['views.AuthenticationView'],
    },
  ],
  [
    'somebody with half a profile',
    { me: { enableForceUploadProfile: true, gender: true }, seen: ['promptUpdateInfo'] },
  ],
  ['without a microphone', { hasMicrophone: false, seen: [] }],
  ['from the line', { isSeeking: true, seen: ['leaveSeekingDialog'] }],
  ['a host', { target: host, seen: ['dial', 'views.CallingView'] }],
  [
    'a host by video, with cans for voice',
    { me: { coin: 50 }, target: host, isVideo: true, seen: ['callAngelNoCansDialog'] },
  ],
  [
    'a host whose price is not agreed to',
    { me: { premiumChatGridConfig: {} }, target: host, seen: ['callAngelPriceDialog'] },
  ],
  [
    'a host who has a new price',
    { target: host, reply: { angelPricePerMin: 25 }, seen: ['dial', 'changed 25', 'alert'] },
  ],
  [
    'a host with a coupon, also from the line',
    {
      me: { coupons: [coupon], membership: {} },
      target: host,
      isSeeking: true,
      seen: ['dial with coupon', 'StopMatching', 'views.CallingView'],
    },
  ],
  [
    'a host with a coupon that another phone has used',
    {
      me: { coupons: [coupon], premiumChatConfig: { enabled: true } },
      target: host,
      seen: ['Your free call coupon has already been used'],
    },
  ],
  [
    'while barred',
    {
      reply: new ServerError({ code: 2004, message: 'No' }),
      seen: ['dial', 'Your account has been banned'],
    },
  ],
])(
  'calls %s',
  async (_, {
    me = {},
    target = {},
    isVideo,
    isSeeking,
    hasMicrophone = true,
    reply = {},
    seen,
  }) => {
    const { coupons, ...fields } = me as { coupons?: (typeof coupon)[] };
    // The merge is shallow: `membership: {}` replaces the whole membership and so removes the star
    // premium.
    const user = member({ ...premium, ...fields });
    user.setAngelFreeCoupons({ meta: { valid_count: coupons?.length }, data: coupons });
    session.user = user;
    if (isSeeking) session.callState = Seeking;
    jest.spyOn(NativeBridge, 'recordPermission').mockResolvedValue(hasMicrophone);
    // The answer repeats the target's fields unless `reply` changes them. So a host's price
    // normally matches and the call opens, while 25 against the listed 20 leads to the price
    // change.
    jest.spyOn(client, 'dialProfession').mockImplementation(async (_id, { using_coupon }) => {
      mockSeen.push(using_coupon ? 'dial with coupon' : 'dial');
      if (reply instanceof Error) throw reply;
      const other = member({ ...star, ...target, ...reply });
      return Object.assign(new Room(), { id: 7, other });
    });
    const changes = EventBus.addListener('StarStateChanged', ({ angelPricePerMin }) =>
      mockSeen.push(`changed ${angelPricePerMin}`),
    );
    presenter.callStar(
      member({ ...star, ...target }),
      navigator,
      isVideo,
      'starNearby',
      'star_online',
    );
    await settle();
    // A listener left behind would add its own 'changed' entry to the traces of later cases.
    changes.remove();
    expect(mockSeen).toEqual(seen);
  },
);

it('calls a host with a coupon also when the service is slow to tell whether it is still there', async () => {
  // Must come before the call, so that the time limit started within it uses the fake clock.
  jest.useFakeTimers();
  const user = member({ ...premium, premiumChatConfig: { enabled: true } });
  user.setAngelFreeCoupons({ meta: { valid_count: 1 }, data: [coupon] });
  session.user = user;
  // Never settles, so only a time limit can let the call go on.
  jest.spyOn(client, 'fetchCallCoupons').mockReturnValue(new Promise(() => {}));
  // Unlike the mock in the table above, this one records nothing, so the trace holds just the
  // calling view.
  jest.spyOn(client, 'dialProfession').mockResolvedValue(new Room());
  presenter.callStar(member(host), navigator);
  await jest.advanceTimersByTimeAsync(3_000);
  // Restored before the assertion: if that fails, the later cases still have a real clock for
  // `settle`.
  jest.useRealTimers();
  expect(mockSeen).toEqual(['views.CallingView']);
});

it.each<[string, { isVideo: boolean; variant?: string; now?: object }, string[]]>([
  ['once', { isVideo: false }, ['callAngelPriceDialog', 'views.CallingView']],
  // Lists contain only the price of voice calls.
  [
    'of a video call that no list has shown',
    { isVideo: true, variant: 'cans' },
    ['callAngelPriceDialog', 'views.CallingView'],
  ],
  [
    'of a video call that has changed meanwhile',
    { isVideo: true, now: { angelVideoPricePerMin: 40 } },
    ['callAngelPriceDialog', 'alert'],
  ],
])('asks about the price %s', async (_, { isVideo, variant, now }, seen) => {
  // Without a variant the price is asked even for voice. With 'cans' a voice call goes unasked in
  // the first table, but a video call is still asked about.
  session.user = member({ ...premium, premiumChatGridConfig: { price_variant: variant } });
  jest.spyOn(NativeBridge, 'recordPermission').mockResolvedValue(true);
  // With `now`, the server answers 40 for video where the member agreed to 30, so an alert
  // replaces the calling view.
  jest
    .spyOn(client, 'dialProfession')
    .mockResolvedValue(Object.assign(new Room(), { other: member({ ...host, ...now }) }));
  // Accepting runs the dialog's callback, which dials. The dialog appears once in the trace, as
  // the price is not asked again.
  mockAgrees = true;
  presenter.callStar(member(host), navigator, isVideo);
  await settle();
  expect(mockSeen).toEqual(seen);
});

it.each<[string, Partial<Room>, { me?: object; isSeeking?: boolean }, string[]]>([
  ['a friend', {}, {}, ['views.CallingView']],
  ['whoever has blocked the member', { state: 'be_unfriended' }, {}, ['Unable to call the user']],
  [
    'a friend from the line',
    {},
    { isSeeking: true },
    ['leaveSeekingDialog', 'StopMatching', 'views.CallingView'],
  ],
  ['a star who is free', { mode: 'professional', isFree: true }, {}, ['views.CallingView']],
  ['a star who is not', { mode: 'professional' }, {}, ['paywall call_buy']],
  [
    'a host with too few cans',
    { mode: 'professional', other: member(host) },
    { me: { membership: { is_star_premium: true }, coin: 39 } },
    ['callAngelNoCansDialog'],
  ],
])('calls %s from a conversation', async (_, room, { me, isSeeking }, seen) => {
  // Here `me` is the whole user and not a change to `premium`, so most of these members have
  // neither membership nor cans.
  session.user = member(me ?? {});
  if (isSeeking) session.callState = Seeking;
  // Only the case from the line accepts its dialog; the others end at the first one shown.
  mockAgrees = Boolean(isSeeking);
  jest.spyOn(NativeBridge, 'recordPermission').mockResolvedValue(true);
  await presenter.callRoom(Object.assign(new Room(), { id: 7, mode: 'normal' }, room), navigator);
  // Still needed after the await: when the member leaves the line, callRoom starts again without
  // anybody waiting for it.
  await settle();
  expect(mockSeen).toEqual(seen);
});
