/*
 * Checks `lockOf` and `barOf` together, first against a table with one row for each way in, then
 * with cases that the table's fixed people can't show. The fixtures are spread into one another,
 * so a field changed in `viewer` or `member` also reaches `premium` and `host`. The type of the
 * table makes the compiler ask for a row when a way in is added.
 */
import { User } from '@/models/User';
import { barOf } from './barOf';
import { lockOf } from './lockOf';
import type { ViewFrom } from './waysIn';

const user = (fields: Partial<User>) => Object.assign(new User(), fields);

/** A viewer for whom every lock applies. */
const viewer = user({
  id: 1,
  starLikeEnabled: true,
  enableStarRecordBlur: true,
  premiumChatConfig: { enabled: true },
  profileLockConfig: { star_forum_pic_lock: true, new_friend_pic_lock: true },
});
/**
 * Has `is_premium` but not `is_star_premium`. From 'star_record' the profile rule therefore still
 * applies, and `is_premium` then lifts it, which gives undefined instead of a picture lock.
 */
const premium = user({ ...viewer, membership: { is_premium: true } });
const member = user({
  id: 2,
  callable: true,
  isPicLocked: true,
  picLockStartAt: 2,
  profileUnlockPrice: 30,
});
const host = user({ ...member, isAngel: true });
const onAir = { peepRoomName: 'room', peepRoomHistoryId: 3 };

/**
 * `toEqual` treats an undefined `key` like an absent one.
 */
const locked = { ownerId: 2, from: 2, key: undefined };
const forMembership = { ...locked, key: 'membership' };
const forCans = { ...locked, key: { cans: 30 } };

type Row = [
  ofMember: unknown,
  ofHost: unknown,
  forPremium: unknown,
  forMember: unknown,
  forHost: unknown,
];
/**
 * The member gets 'hello' because `starLikeEnabled` is set and the member isn't official. The host
 * skips that check, passes the one for paid chats and is callable, hence 'calls'.
 */
const usual: Row = [locked, locked, locked, 'hello', 'calls'];
const star: Row = [forMembership, forMembership, forMembership, 'hello', 'calls'];

/** The locks of a member, of a host, and of a member for premium viewers; the offers for a member and for a host. */
const table: Record<ViewFrom, Row> = {
  friend: [forCans, forCans, forCans, undefined, undefined],
  star_record: ['everything', locked, undefined, undefined, undefined],
  star,
  star_online: star,
  forum: star,
  topPicks: [locked, locked, locked, 'like', undefined],
  search_user: usual,
  match: usual,
  live: usual,
  campaignRanking: usual,
  leaderboardRanking: usual,
  star_list: usual,
  match_history: usual,
  follow: usual,
  likesList: usual,
  live_list_action_banner: usual,
  notification: usual,
  me: usual,
};
const now = { hasLiked: false, hasChat: false };

it.each(Object.entries(table) as [ViewFrom, Row][])('opened from %s', (viewFrom, row) => {
  // The order of these five results must match the order in `Row`.
  expect([
    lockOf(viewFrom, viewer, member),
    lockOf(viewFrom, viewer, host),
    lockOf(viewFrom, premium, member),
    barOf(viewer, member, { ...now, viewFrom }),
    barOf(viewer, host, { ...now, viewFrom }),
  ]).toEqual(row);
});

it('covers friends where the service says so, until the viewer has premium', () => {
  const lock = { profileLockConfig: { new_friend_premium_lock: true, new_friend_pic_lock: true } };
  expect(lockOf('friend', user(lock), member)).toBe('everything');
  // A host is exempt from the premium rule, so the check goes on to the picture lock and its price
  // of 30.
  expect(lockOf('friend', user(lock), host)).toEqual(forCans);
  expect(lockOf('friend', user({ ...premium, ...lock }), member)).toBeUndefined();
});

it('locks all pictures of a match, and nobody else’s without need', () => {
  // Has neither `isPicLocked` nor a start. 'match' locks regardless and begins at 0, while 'star'
  // needs the flag.
  const open = user({ id: 2 });
  expect(lockOf('match', viewer, open)).toEqual({ ...locked, from: 0 });
  expect(lockOf('star', viewer, open)).toBeUndefined();
});

// Each row holds a title, changes to the viewer, changes to the member, the circumstances and the
// expected bar. Empty changes keep the fixtures as they are. An empty `gameConfig` is enough for
// 'game', as only its presence counts.
it.each<[string, Partial<User>, Partial<User>, Partial<Parameters<typeof barOf>[2]>, unknown]>([
  ['nothing to oneself', {}, { id: 1 }, {}, undefined],
  ['the rest once a top pick is liked', {}, {}, { viewFrom: 'topPicks', hasLiked: true }, 'hello'],
  ['no hello to the app’s own accounts', {}, { official: true }, {}, undefined],
  ['but their chat', {}, { official: true }, { hasChat: true }, 'chat'],
  ['a game with somebody who plays', {}, { gameConfig: {}, isAngel: true }, {}, 'game'],
  ['calls where there are no hellos', { starLikeEnabled: false }, {}, {}, 'calls'],
  ['no host without paid chats', { premiumChatConfig: {} }, { isAngel: true }, {}, undefined],
  ['a host’s room', {}, { ...onAir, isAngel: true, callable: false }, {}, 'onAir'],
  [
    'not the room that one is in',
    {},
    { ...onAir, isAngel: true, callable: false },
    { viewFrom: 'live' },
    undefined,
  ],
])('offers %s', (_, ofViewer, ofMember, circumstances, bar) => {
  const [from, to] = [user({ ...viewer, ...ofViewer }), user({ ...member, ...ofMember })];
  expect(barOf(from, to, { ...now, ...circumstances })).toBe(bar);
});
