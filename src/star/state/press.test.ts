/*
 * Checks where a press on a row leads, and when a paywall takes the place of a profile or a call.
 * The stubs for screens, rooms, calls, alerts and paywalls write a short text to one shared array,
 * and `after` empties it, runs an action and returns what was written. The outcome depends on
 * `session.user`, so a test sets the member before it presses anything. Lists are filled from
 * three people with the ids 5, 6 and 7.
 */
import { ApiClient } from '@/api/ApiClient';
import { CallPresenter } from '@/call/CallPresenter';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { navigatorOf } from '@/platform/navigator/navigator';
import { PurchaseController } from '@/purchase/PurchaseController';
import type { ContentType } from './contentTypes';
import { maskOf } from './masks';
import { callMember, enterRoom, isRowMasked, openMember, reachEnd } from './press';
import { starList } from './starLists';

/**
 * Jest lifts the `jest.mock` calls above the imports, and their factories may refer to outer
 * variables only if the names begin with `mock`.
 */
const mockSeen: string[] = [];
jest.mock('@/platform/alerts', () => ({ alert: (title: string) => mockSeen.push(title) }));
jest.mock('@/live/openLiveRoom', () => ({
  // The index counts from 0, so "room 1 of 3" is the second of three.
  joinEnableSwipeAngelRadio: ({ radioRooms, entryIndex }: { radioRooms: []; entryIndex: number }) =>
    mockSeen.push(`room ${entryIndex} of ${radioRooms.length}`),
  restoreAngelRadio: () => mockSeen.push('own room'),
}));

const client = ApiClient.sharedInstance();
const navigator = navigatorOf(1, 1);
const member = (fields: object) => Object.assign(new User(), fields);
const people = [5, 6, 7].map((id) => member({ id, profilePicture: {} }));
/**
 * The first field masks the nearby list; the second turns the mask of either list from "list" into
 * "rows", which leaves the first row visible. The visitors list needs no blur setting, as it is
 * masked whenever the spotlight is off.
 */
const blurred = {
  starNearbyConfig: { is_blurred: true },
  enableNearbyVisitorListShowRealInfo: { enable: true },
};

beforeAll(async () => {
  await loadStrings('en');
  jest.spyOn(navigator, 'push').mockImplementation(({ screen }) => void mockSeen.push(screen));
  jest
    .spyOn(CallPresenter.sharedInstance(), 'callStar')
    .mockImplementation(({ id }) => void mockSeen.push(`call ${id}`));
  jest
    .spyOn(PurchaseController.prototype, 'showIntro')
    .mockImplementation(async (kind, options) => {
      // An offer without a tracked button is written down by its kind, which is how the upsell
      // shows up as "paywall star_premium".
      mockSeen.push(`paywall ${options?.introBtnEvent?.btnName ?? kind}`);
    });
  jest.spyOn(client, 'fetchProfession').mockImplementation(async () => [people, {}]);
  jest.spyOn(client, 'fetchWhoViewsUList').mockImplementation(async () => people);
});

/** The result of a press on the second row, or on another one. */
async function after(action: () => unknown): Promise<string> {
  // Emptied in place, because the stubs keep writing to this same array.
  mockSeen.length = 0;
  await action();
  return mockSeen.join(', ');
}
const pressed = (contentType: ContentType, row = 1) => ({
  member: people[row] as User,
  contentType,
  navigator,
});
/**
 * Signs in a member with the given fields and loads the list from nothing, so that no rows from an
 * earlier case remain.
 */
async function open(contentType: ContentType, me: object) {
  session.user = member({ id: 1, ...me });
  starList(contentType).clear();
  await starList(contentType).start();
}

it.each([
  ['starNearby', 'near_list_buy', 'near_call_buy', 'near_refresh_buy'],
  ['whoViewsU', 'who_views_you_list_buy', 'who_views_you_call_buy', 'who_views_you_refresh_buy'],
] as const)(
  'hides all but the first of %s until the plan is bought',
  async (list, profile, call, more) => {
    await open(list, blurred);
    expect(await after(() => openMember(pressed(list, 0)))).toBe('views.ProfileView');
    // Calls are refused even from the visible first row, since `callMember` looks at the mask of
    // the list and not at the row.
    expect(await after(() => callMember(pressed(list, 0)))).toBe(`paywall ${call}`);
    expect(await after(() => openMember(pressed(list)))).toBe(`paywall ${profile}`);
    expect(await after(() => reachEnd(list, navigator))).toBe(`paywall ${more}`);
    // A masked list gets no further pages.
    expect(await starList(list).more()).toBe(false);

    // The plan is added to the same user object and the list isn't loaded again: the mask is
    // worked out from the session at each call, so it must vanish at once.
    Object.assign(session.user ?? {}, { membership: { is_star_premium: true } });
    expect(isRowMasked(list, people[1] as User)).toBe(false);
    expect(await after(() => openMember(pressed(list)))).toBe('views.ProfileView');
    expect(await after(() => callMember(pressed(list)))).toBe('call 6');
  },
);

/**
 * A minute to either side of now, so the spotlight is clearly running or clearly over while the
 * tests run.
 */
const soon = new Date(Date.now() + 60_000).toISOString();
const past = new Date(Date.now() - 60_000).toISOString();
const premium = { membership: { is_star_premium: true } };
// The columns are the case, the member's fields, and the masks expected for nearby and for
// visitors. The list of all is expected to have no mask in any case.
it.each([
  ['nobody special', {}, undefined, 'list'],
  ['on a blurred list', { starNearbyConfig: { is_blurred: true } }, 'list', 'list'],
  ['with the first in clear', blurred, 'rows', 'rows'],
  [
    'in the spotlight',
    { spotlightConfigInfo: { enabled: true, end_at: soon } },
    undefined,
    undefined,
  ],
  [
    'after the spotlight',
    { spotlightConfigInfo: { enabled: true, end_at: past } },
    undefined,
    'list',
  ],
  ['with the plan', { ...blurred, ...premium }, undefined, undefined],
  [
    'with the plan after the spotlight',
    { ...blurred, ...premium, spotlightConfigInfo: { enabled: false, end_at: past } },
    undefined,
    undefined,
  ],
])('masks lists for a member %s', (_, me, nearby, visitors) => {
  session.user = member(me);
  expect([maskOf('starNearby'), maskOf('whoViewsU'), maskOf('starAll')]).toEqual([
    nearby,
    visitors,
    undefined,
  ]);
});

it('takes out whoever has blocked the member, and nobody else', async () => {
  await open('starAll', {});
  // Id 6 is the second row, the one that `pressed` takes by default. The text must be the alert
  // alone, without "call 6", and the row must be gone afterwards.
  session.user?.setBlockedList(6);
  const told = 'Unable to call the user';
  expect(await after(() => callMember(pressed('starAll')))).toBe(told);
  expect(
    starList('starAll')
      .get()
      .rows.map(({ id }) => id),
  ).toEqual([5, 7]);
});

it('enters a room among those that a swipe leads to', async () => {
  // The member shares id 1 with the first room, which makes that one their own.
  session.user = member({ id: 1 });
  const rooms = [1, 2, 3].map((id) => member({ id, peepRoomName: 'r', peepRoomHistoryId: id }));
  const card = { member: rooms[1] as User, contentType: 'live_0', navigator } as const;
  // The game row has no room and must not count: the second host is at index 2 of these rows, but
  // at 1 among the rooms.
  const rows = [member({ gameConfig: {} }), ...rooms];
  expect(await after(() => enterRoom(card, rows))).toBe('room 1 of 3');
  expect(await after(() => enterRoom({ ...card, member: rooms[0] as User }))).toBe('own room');
  // Without a room of their own, a recommended host is shown by profile instead.
  const recommended = { ...card, member: member({ id: 9, recommendedBy: {} }) };
  expect(await after(() => enterRoom(recommended, rows))).toBe('views.ProfileView');
});

describe('the offer after so many profiles', () => {
  const KEY = 'starlist_experiment';
  // With a count of 3, two profiles open, the third press brings the offer, and the fourth opens a
  // profile again.
  const config = { starListingConfig: { profile: true, profile_count: 3 }, gender: true };
  const opened = async (times: number) => {
    const seen = [];
    // One press at a time, since they share both the stored count and the array of results.
    for (let i = 0; i < times; i++) seen.push(await after(() => openMember(pressed('starAll'))));
    return seen.map((one) => (one === 'views.ProfileView' ? 'profile' : one));
  };
  // The count outlives a change of `session.user`, so it would carry over into the next case.
  beforeEach(() => localStorage.removeItem(KEY));

  it.each([
    ['comes once', config, ['profile', 'profile', 'paywall star_premium', 'profile']],
    ['is not for women', { ...config, gender: false }, Array(4).fill('profile')],
    ['is not for members', { ...config, ...premium }, Array(4).fill('profile')],
  ])('%s', async (_, me, expected) => {
    session.user = member(me);
    expect(await opened(4)).toEqual(expected);
  });

  it('begins anew after a day, and keeps no count for anybody else', async () => {
    session.user = member(config);
    // The entry is 25 hours old and holds 2 profiles. If it still counted, the next press would be
    // the third and bring the offer.
    const timestamp = new Date(Date.now() - 25 * 3_600_000).toISOString();
    localStorage.setItem(KEY, JSON.stringify({ timestamp, profileCount: 2, scrollPageCount: 0 }));
    expect(await opened(1)).toEqual(['profile']);
    localStorage.removeItem(KEY);
    // Without a `starListingConfig`, opening a profile must leave nothing in storage.
    session.user = member({ gender: true });
    await opened(1);
    expect(localStorage.getItem(KEY)).toBeNull();
  });
});
