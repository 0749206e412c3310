/*
 * Checks the rules of the gift panel on one small shop: which gifts a place offers, what they
 * cost, how they are worded and who can receive them. The setup before each test fills the session
 * with configuration, presents and a free gift, and `giftPages` reads them from there. The helpers
 * reduce its pages to names by category, so that an expected panel fits on one line. The tests of
 * countdowns, likes and receivers call their functions directly.
 */
import type { AppConfig } from '@/core/config/AppConfig';
import type { OwnedGift } from '@/core/config/gifts';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { SeatEntry } from '@/realtime/room/RoomNode';
import type { RoomGift } from './giftRules';
import { giftWords, pickTimesLimitedChild, toGiftCountdownText } from './state/giftWords';
import { giftPages, type Shop } from './state/offer';
import { receiverIn, receiversOf } from './state/receivers';
import { takeFromStock } from './stock';

const now = Date.parse('2026-05-01T12:00:00Z');
/**
 * Deadlines are set relative to `now`, so a negative number gives a moment that has passed.
 */
const inSeconds = (seconds: number) => new Date(now + seconds * 1_000).toISOString();
const HOUR_S = 3_600;

const gift = (name: string, category: string, rest: object = {}) => ({
  name,
  gift_name: name,
  coin: 10,
  category,
  version: 1,
  ...rest,
});
const categories = ['normal', 'special', 'pearl', 'gashapon', 'upgrade', 'my_presents'];
/**
 * Most entries stand for one rule: "old" has expired, "twice" has extra likes now, "duck" lies on
 * a page without a tab and can only come out of a machine, and "portrait" belongs on the page of
 * presents despite its category.
 */
const gifts = [
  gift('rose', 'normal'),
  gift('old', 'normal', { expires_at: inSeconds(-1) }),
  gift('twice', 'normal', {
    times: 2,
    times_starts_at: inSeconds(-9),
    times_expires_at: inSeconds(9),
  }),
  gift('box', 'normal', { is_random_gift_parent: true }),
  gift('cake', 'special'),
  gift('shell', 'pearl'),
  gift('machine', 'gashapon'),
  gift('broken', 'gashapon'),
  gift('duck', 'inside'),
  ...['seed', 'tree'].map((name) => gift(name, 'upgrade', { update_level_name_id: 'garden' })),
  gift('portrait', 'invisibleCategory'),
  gift('stick', 'my_presents'),
];
/**
 * The rose is owned too, but its record is not on the page of presents, so it must not appear
 * there.
 */
const owned: OwnedGift[] = [
  { name: 'portrait', amount: 2 },
  { name: 'stick', amount: 1 },
  { name: 'rose', amount: 1 },
];

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  // `giftPages` takes no time as an argument, so the clock itself has to stand at `now`.
  jest.useFakeTimers({ now });
  session.user = Object.assign(new User(), {
    id: 7,
    favorLanguages: [1],
    pearlEnabledConfig: { enabled: true, per_like_cost_pearl: 2 },
    enablePresentTolikesConfig: { enabled: true },
  });
  session.config = {
    radio_gifts_en_v2: gifts,
    radio_gift_tabs_en: categories.map((category) => ({ category, text: category, version: 1 })),
    normal_gift_tab: categories,
  } as AppConfig;
  session.myPresents = owned;
  // Made anew for each test, because one of them gives it away.
  session.freeGift = { name: 'star', is_free: true, count: 2 };
});
afterEach(() => jest.useRealTimers());

/**
 * "gone" is missing from the configuration. The box still works with the rose alone, while the
 * broken machine, with one of its two results left, must disappear.
 */
const groups = {
  box: [{ name: 'rose' }, { name: 'gone' }],
  machine: [{ name: 'duck' }],
  broken: [{ name: 'duck' }, { name: 'gone' }],
};
/**
 * Both levels belong to one group, and only the current one, the tree, is offered.
 */
const upgrades = {
  garden: [
    { name: 'seed', is_current_level: false },
    { name: 'tree', is_current_level: true, level: 1, already_give: 2, threshold: 5 },
  ],
};
/**
 * Unless a test overrides them, the place is the live room and the groups and upgrades are loaded.
 */
const pagesOf = (shop: Partial<Shop>) =>
  Object.fromEntries(
    giftPages({ place: 'live', groups, upgrades, ...shop }).map((page) => [
      page.category,
      page.gifts,
    ]),
  );
const names = (shop: Partial<Shop>) =>
  Object.fromEntries(
    Object.entries(pagesOf(shop)).map(([page, all]) => [page, all.map(({ name }) => name).join()]),
  );

describe('the gift panel', () => {
  // The free star is put first, then sorting moves "twice" ahead of it for its extra likes, and
  // the others keep their order. In a contest the star and the stick are missing. Without groups
  // and upgrades the box vanishes, but the machine and upgrade pages stay, empty. Clans and posts
  // have no random gifts.
  it.each<[Partial<Shop>, Record<string, string>]>([
    [
      { place: 'live' },
      {
        normal: 'twice,star,rose,box',
        special: 'cake',
        pearl: 'shell',
        gashapon: 'machine',
        upgrade: 'tree',
        my_presents: 'portrait,stick',
      },
    ],
    [
      { place: 'live', onPK: true, groups: undefined, upgrades: undefined },
      {
        normal: 'twice,rose',
        special: 'cake',
        pearl: 'shell',
        gashapon: '',
        upgrade: '',
        my_presents: 'portrait',
      },
    ],
    [{ place: 'clan' }, { normal: 'twice,star,rose', special: 'cake' }],
    [{ place: 'post' }, { normal: 'twice,star,rose', special: 'cake' }],
  ])('offers in %j what can be given there', (shop, expected) => {
    expect(names(shop)).toEqual(expected);
  });

  it('knows what a gift costs, holds and has grown to', () => {
    const { normal, pearl, upgrade, my_presents } = pagesOf({});
    // The price of 10 moves from coins to pearls, and at 2 pearls for a like it brings 5 likes.
    expect(pearl?.[0]).toMatchObject({ coin: 0, pearl: 10, likesCount: 5 });
    // The array must match in length too, so this also proves that "gone" was left out.
    expect(normal?.at(-1)).toMatchObject({ isRandom: true, all: [{ name: 'rose' }] });
    expect(upgrade?.[0]).toMatchObject({ level: 1, threshold: 5, coin: 10 });
    expect(my_presents?.[0]).toMatchObject({ amount: 2, isPersonalPresent: true });
  });

  it('offers neither a free nor an own gift once more than there are', () => {
    const { normal = [], my_presents = [] } = pagesOf({});
    // Positions follow from the order tested above: the star comes second after "twice", the stick
    // second after the portrait.
    const [free, stick] = [normal[1], my_presents[1]] as [RoomGift, RoomGift];
    takeFromStock(free);
    // Two stars were there, so the first one given leaves the page as it was.
    expect(names({}).normal).toContain('star');
    takeFromStock(free);
    takeFromStock(stick);
    expect(names({})).toMatchObject({ normal: 'twice,rose,box', my_presents: 'portrait' });
  });
});

// Between half a day and a day the short text gives no hours, but the full one does. From a day on
// both count whole days: 49 hours make 2.
it.each([
  [1_800, '30:00', '00:30:00'],
  [2 * HOUR_S, '02:00:00', '02:00:00'],
  [13 * HOUR_S, 'Last Day', '13:00:00'],
  [49 * HOUR_S, '2 d left', '2 d left'],
  [-1, undefined, undefined],
])('says of %i seconds %s, and in full %s', (seconds, short, full) => {
  expect(toGiftCountdownText(inSeconds(seconds), now)).toBe(short);
  expect(toGiftCountdownText(inSeconds(seconds), now, true)).toBe(full);
});

it('tells the likes of a gift, several times of them while that lasts', () => {
  const times = (count: number, end: number, name = `${count}`) => ({
    name,
    likesCount: 10,
    times: count,
    times_starts_at: inSeconds(-9),
    times_expires_at: inSeconds(end),
  });
  // The factor counts only within its period: 3 times 10 likes make 30, and a second after the end
  // it is 10 again.
  expect(giftWords(times(3, 9), now)).toMatchObject({ likes: '+30', times: 3 });
  expect(giftWords(times(3, -1), now)).toMatchObject({ likes: '+10', times: undefined });
  const box = { name: 'box', is_random_gift_parent: true };
  expect(giftWords(box, now)?.likes).toBe('Result-based');
  // The end of the period decides first, so the factor 5 loses by ending after 9 seconds. Among
  // the three that last 60 seconds 3 beats 2, and of two equal ones the later in the list wins.
  const all = [times(2, 60), times(5, 9), times(3, 60), times(3, 60, 'last')];
  expect(pickTimesLimitedChild({ ...box, all })?.name).toBe('last');
  expect(giftWords({ name: 'gone', expires_at: inSeconds(-1) }, now)).toBeUndefined();
});

it('keeps to whom a gift is for while others come and go, and falls back to the host', () => {
  const host = { id: 1, name: 'Host' };
  const seat = (id: number, timestamp: number, type = 'on_mic') =>
    [String(id), { id, type, timestamp } as SeatEntry] as const;
  const ids = (...seats: ReturnType<typeof seat>[]) => receiversOf(Object.fromEntries(seats), host);
  /** Of somebody whom the member has blocked. */
  const veiled = ['5', { type: 'on_mic', timestamp: 0 } as SeatEntry] as const;
  const seats = [seat(1, 1), seat(3, 3), seat(2, 4, 'mute'), seat(7, 2), seat(9, 5, 'cancel')];
  const before = ids(...seats, veiled);
  // Member 7 is the user, seat 9 is cancelled and the veiled one has no id, so these three are
  // left out. Number 3 stands before 2 by its timestamp; the object's own key order would put 2
  // first.
  expect(before.map(({ id }) => id)).toEqual([1, 3, 2]);
  expect(receiverIn(before, 2)?.id).toBe(2);
  // Number 3 has left and 4 has come, so the place of 2 in the list can't be what keeps the
  // choice.
  expect(receiverIn(ids(seat(1, 1), seat(4, 1), seat(2, 4)), 2)?.id).toBe(2);
  expect(receiverIn(ids(seat(1, 1), seat(3, 3)), 2)?.id).toBe(1);
});
