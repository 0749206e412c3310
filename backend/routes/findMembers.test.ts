/** @jest-environment node */
import { ApiRequest } from '../http/ApiRequest';
import type { Member } from '../world/Member';
import { mayMatch } from '../world/meeting';
import { World } from '../world/World';
import { friends } from './friends';
import { hosting } from './hosting';
import { matches } from './matches';
import { notifications } from './notifications';
import { profiles } from './profiles';

/**
 * All tests share this world, and members and open rooms stay from one to the next. Later tests
 * therefore use languages, names or ids of their own to tell theirs apart.
 */
const world = new World('http://localhost');
/**
 * Fields given by a test replace the defaults, as they are spread last.
 */
const add = (name: string, fields: Partial<Member> = {}) =>
  world.members.add({ gender: true, birthday: '1999-04-07', languages: [1], name, ...fields });
const me = add('Ellie');
/**
 * The id stands for the part of the path that a route reads; fields are the body, and the token
 * decides who is asking.
 */
const ask = (fields: Record<string, unknown> = {}, by = me, id: unknown = '') =>
  new ApiRequest(world, [String(id)], { token: by.token, fields });
/**
 * Some answers hold their members under users, others under data; users is tried first.
 */
const names = (answer: unknown) =>
  (answer as { data?: Member[]; users?: Member[] }).users?.map(({ name }) => name) ??
  (answer as { data: Member[] }).data.map(({ name }) => name);

afterAll(() => world.clock.stop());

it('finds members as long as they want to be found', () => {
  const mia = add('Mia');
  const found = () => names(profiles.fetchProfession(ask()));
  expect(found()).toEqual([]);
  hosting.channelCreate(ask({}, mia));
  expect(found()).toEqual(['Mia']);
  hosting.channelDestroy(ask({}, mia));
  expect(found()).toEqual([]);
});

// Three pages of two must show each of the six exactly once. They are sorted before the
// comparison, since only completeness matters, and removed again so that later lists do not hold
// them.
it('has everybody on one page, while time passes', () => {
  const residents = [...'abcdef'].map((name) => add(`resident ${name}`));
  for (const resident of residents) world.residents.add(resident);
  const start = Date.now() + 600_000;
  let looks = 0;
  // Every ten readings move the time on by a millisecond, so it changes even within one request.
  // An order that read the clock anew for each member could shift between them.
  const clock = jest.spyOn(Date, 'now').mockImplementation(() => start + Math.floor(looks++ / 10));
  const found = [0, 2, 4].flatMap((offset) =>
    names(profiles.fetchProfession(ask({ limit: 2, offset }))),
  );
  clock.mockRestore();
  for (const resident of residents) world.residents.delete(resident);
  expect(found.sort()).toEqual(residents.map(({ name }) => name));
});

// Jo speaks only the default language and is found as long as nobody on offer speaks 19. Once Noor
// does, the fallback ends and Jo is gone from the list.
it('finds English speakers for those whose language nobody speaks', () => {
  const amira = add('Amira', { languages: [19] });
  const found = () => names(profiles.fetchProfession(ask({ favor_languages: [19] }, amira)));
  hosting.channelCreate(ask({}, add('Jo')));
  expect(found()).toEqual(['Jo']);
  hosting.channelCreate(ask({}, add('Noor', { languages: [19] })));
  expect(found()).toEqual(['Noor']);
});

it('puts those within the distance of the filter first', () => {
  // The same latitude and almost eight degrees of longitude put the two places several hundred
  // kilometres apart, far beyond the 50 set below. Language 26 keeps the members of earlier tests
  // out.
  const [vienna, zurich] = [16.37, 8.54].map((lon) => ({ lat: 48.2, lon, languages: [26] }));
  const seeker = add('Vera', { ...vienna, favor_languages: [26] });
  const [near, far] = [add('Near', vienna), add('Far', zurich)];
  for (const member of [near, far]) hosting.channelCreate(ask({}, member));
  // Far was here a minute later than Near and so leads by activity; only the distance can turn the
  // two around.
  world.see(far, world.clock.now() + 60_000);
  const found = () => names(profiles.fetchProfession(ask({ use_party_filter: true }, seeker)));
  expect(found()).toEqual(['Far', 'Near']);
  seeker.favor_distance = 50;
  expect(found()).toEqual(['Near', 'Far']);
});

it('keeps a live room for a while where an administrator has put it', () => {
  const admin = add('Ada', { is_admin: true });
  const hosts = ['one', 'two', 'three'].map((name) => add(name));
  // The likes are 30, 29 and 28, so without any given place the order is one, two, three.
  for (const [i, to] of hosts.entries())
    world.book.write({ work: 'stream', to, stream: world.streams.open(to, ''), likes: 30 - i });
  const list = () => names(profiles.fetchProfessionHotStreamers(ask()));
  const rank = (user_id: unknown, place: number) =>
    hosting.setLiveListRank(ask({ user_id, rank: place, expire_minutes: 180 }, admin));
  rank(hosts[2]?.id, 1);
  // A place beyond the end of the list means the last: only two is left unplaced, three goes in
  // before it, and one is appended.
  rank(hosts[0]?.id, 9999);
  expect(list()).toEqual(['three', 'two', 'one']);
  // One minute more than the 180 for which the places hold, so the likes decide again.
  world.clock.move(181 * 60_000);
  expect(list()).toEqual(['one', 'two', 'three']);
});

// Region 0 does not filter, 2 takes hosts who speak that language among others, and 999 those who
// speak none of the listed ones, as Dag with 45.
it.each([
  [0, ['Bo', 'Chi', 'Dag']],
  [2, ['Chi']],
  [999, ['Dag']],
])('lists the live rooms of region %d', (region_id, expected) => {
  const languages = { Bo: [1], Chi: [2, 1], Dag: [45] };
  for (const [name, spoken] of Object.entries(languages))
    world.streams.open(add(`${name} ${region_id}`, { languages: spoken }), '');
  const found = names(profiles.fetchProfessionGlobalStreamers(ask({ region_id })));
  // The rooms of the previous runs are still open, so each run looks only at names that end in its
  // own region.
  const own = found.filter((name) => name?.endsWith(` ${region_id}`));
  expect(own).toEqual(expected.map((name) => `${name} ${region_id}`));
});

it('counts who has looked at a profile since its member last looked at them', () => {
  const unread = () =>
    (notifications.tabUnreadCount(ask()) as { who_views_you_unread_count: number })
      .who_views_you_unread_count;
  // The clock moves first, so that a visit is later than the last time the list was cleared. Kim
  // alone counts then, not Noah again.
  const look = (by: Member) => {
    world.clock.move(1000);
    profiles.fetchProfessionUser(ask({ view_from: 'star' }, by, me.id));
  };
  look(add('Noah'));
  expect(unread()).toBe(1);
  notifications.clearWhoViewsUUnreadCount(ask());
  expect(unread()).toBe(0);
  look(add('Kim'));
  expect(unread()).toBe(1);
});

// Wei is the control: the report rules out Theo only. The block is set by Wei, the receiver, and
// it is the sender's request that fails.
it('brings nobody together again after a report, and no request to members who have blocked its sender', () => {
  const [theo, wei] = [add('Theo'), add('Wei')];
  matches.reportMate(ask({ id: world.mates.create(me, theo).id }));
  expect([theo, wei].map((other) => mayMatch(world, other, me))).toEqual([false, true]);
  world.relations.set('block', wei, me);
  expect(() => friends.sendFriendRequest(ask({ receiver_id: wei.id }))).toThrow();
});

// A new friendship counts as unread before any message. The first message leaves the count at 1,
// since it tells chats and not messages.
it('marks chats as unread until they were looked at, and again for what is newer', () => {
  const [ana, ben] = [add('Ana'), add('Ben')];
  const room = world.rooms.befriend(ana, ben);
  const unread = () => (notifications.chatUnreadCount(ask({}, ana)) as { friend: number }).friend;
  const write = () => world.rooms.write(room, ben, 'message', { message: 'hi' });
  const newFriend = unread();
  write();
  const before = unread();
  world.clock.move(1_000);
  notifications.clearFriendUnreadCount(ask({}, ana));
  const after = unread();
  // Without this step the new message would bear the same time as the look at the chats and might
  // not count as newer.
  world.clock.move(1_000);
  write();
  expect([newFriend, before, after, unread()]).toEqual([1, 1, 0, 1]);
});

it('turns nobody down twice', () => {
  const mate = world.mates.create(me, add('Ida'));
  const pending = () => (matches.fetchPendingMates(ask()) as { id: number }[]).map(({ id }) => id);
  expect(pending()).toContain(mate.id);
  matches.decideMate(ask({ decision: 'no' }, me, mate.id));
  expect(pending()).not.toContain(mate.id);
});

// The match stays in both lists after the two have become friends, but its state goes from 1 to 7
// there.
it('asks for no answer to a match with somebody who has become a friend since', () => {
  const ida = add('Ida');
  const mate = world.mates.create(me, ida);
  const states = () =>
    [matches.fetchPendingMates(ask()), matches.fetchAllMates(ask())].map(
      (all) =>
        (all as { id: number; match_state: number }[]).find(({ id }) => id === mate.id)
          ?.match_state,
    );
  const before = states();
  world.rooms.befriend(me, ida);
  expect([before, states()]).toEqual([
    [1, 1],
    [7, 7],
  ]);
});

it('lets a block end all that stands between two members, for good', () => {
  const [ana, ben] = [add('Ana'), add('Ben')];
  const pair = [ana, ben] as const;
  const other = (by: Member) => (by === ana ? ben : ana);
  for (const by of pair) {
    friends.followUser(ask({ other_user_id: other(by).id }, by));
    profiles.fetchProfessionUser(ask({ view_from: 'star' }, by, other(by).id));
  }
  friends.sendFriendRequest(ask({ receiver_id: ben.id }, ana));
  const mate = world.mates.create(ana, ben);
  const room = world.rooms.create('normal', [ana, ben]);
  world.rooms.write(room, ben, 'message', { message: 'hi' });
  // Follows, followers, visits, pending matches and friend requests, in this order. Only Ana sends
  // a request, so hers is outgoing and Ben's incoming.
  const counts = (by: Member) =>
    [
      friends.followList(ask({}, by)),
      friends.followerList(ask({}, by)),
      (profiles.fetchWhoViewsUList(ask({}, by)) as { data: unknown[] }).data,
      matches.fetchPendingMates(ask({}, by)),
      friends.fetchFriendRequests(ask({}, by, by === ana ? 'outgoing' : 'incoming')),
    ].map((rows) => (rows as unknown[]).length);
  const unread = () => (notifications.chatUnreadCount(ask({}, ana)) as { friend: number }).friend;
  // Each list holds one row for both members before the block, so the zeros afterwards can only
  // come from it.
  expect([...pair.map(counts), unread()]).toEqual([[1, 1, 1, 1, 1], [1, 1, 1, 1, 1], 1]);

  friends.blockUserV2(ask({ blocked_user_id: ben.id }, ana));
  expect(() => friends.followUser(ask({ other_user_id: ana.id }, ben))).toThrow();
  expect(() => matches.decideMate(ask({ decision: 'yes' }, ben, mate.id))).toThrow();
  // Looking at a blocked member is no visit.
  profiles.fetchProfessionUser(ask({ view_from: 'star' }, ana, ben.id));
  expect([...pair.map(counts), unread()]).toEqual([[0, 0, 0, 0, 0], [0, 0, 0, 0, 0], 0]);
  friends.unblockUser(ask({}, ana, ben.id));
  // Unblocking brings back neither follows nor visits. The slice leaves out matches and requests,
  // about which this line says nothing.
  expect(counts(ana).slice(0, 3)).toEqual([0, 0, 0]);
});
