/** @jest-environment node */
import { deleteApp, type FirebaseApp, initializeApp, setLogLevel } from 'firebase/app';
import { connectAuthEmulator, getAuth, signInWithCustomToken, signOut } from 'firebase/auth';
import {
  endBefore,
  get,
  getDatabase,
  goOffline,
  increment,
  limitToFirst,
  limitToLast,
  onChildAdded,
  onChildRemoved,
  onDisconnect,
  onValue,
  orderByKey,
  query,
  ref,
  runTransaction,
  serverTimestamp,
  set,
  startAfter,
  update,
} from 'firebase/database';
import type { Member } from '../../world/Member';
import { startService } from '../startService';
import { Database } from './Database';
import { plainClient } from './plainClient';

type Service = Awaited<ReturnType<typeof startService>>;
let service: Service;
/**
 * Each device gets an app of its own, and so its own sign-in and connections. The list only grows,
 * which keeps its length a fresh name for the next app.
 */
const apps: FirebaseApp[] = [];

beforeAll(async () => {
  setLogLevel('silent');
  service = await startService();
});
// Signing out needs an app that still exists, and the service has to outlast the clients, so the
// order is sign out, delete, stop.
afterAll(async () => {
  await Promise.all(apps.map((app) => signOut(getAuth(app))));
  await Promise.all(apps.map(deleteApp));
  service.stop();
});

/** A device with the real client library, whose member has not signed in yet. */
function strangeDevice(member: Member = service.world.members.add()) {
  const app = initializeApp({ apiKey: 'local' }, `${apps.length}`);
  apps.push(app);
  const auth = getAuth(app);
  // The library takes the service for an auth emulator and sends its sign-in requests there.
  connectAuthEmulator(auth, service.origin, { disableWarnings: true });
  // The library hands out the same database for the same app and address, so
  // `goOffline(database('live'))` cuts the very connection that `at('live', …)` uses.
  const database = (instance: string) => getDatabase(app, `${service.origin}/?ns=${instance}`);
  return {
    member,
    database,
    at: (instance: string, path: string) => ref(database(instance), path),
    signIn: () => signInWithCustomToken(auth, member.token),
  };
}
/**
 * Without a member, `undefined` is passed on, and the default of `strangeDevice` adds a new one.
 */
async function device(member?: Member) {
  const strange = strangeDevice(member);
  await strange.signIn();
  return strange;
}

/** The part of a live room without its listeners' visits, which no device reads. */
const afterVisits = [orderByKey(), startAfter('concurent_user_id')];

/** The next value at a place that fits. */
const value = (place: ReturnType<typeof query>, fits: (value: unknown) => boolean) =>
  new Promise((resolve) => {
    // With a value already in its cache, the library may call back before `onValue` has returned.
    // `stop` has no value then, which is why it is only called from a timeout.
    const stop = onValue(place, (snapshot) => {
      if (!fits(snapshot.val())) return;
      resolve(snapshot.val());
      setTimeout(() => stop());
    });
  });

it('brings a value from one member to another, who also sees the first one go offline', async () => {
  const [ann, bob] = [await device(), await device()];
  const path = `users/${ann.member.id}/online`;
  // Waiting for this first makes sure that the service holds the farewell before the member counts
  // as online.
  await onDisconnect(ann.at('member', `${path}/in`)).set(false);
  await set(ann.at('member', path), { in: true, last: serverTimestamp() });
  const online = await value(bob.at('member', path), Boolean);
  // A precision of -4 lets the two times differ by less than 5,000 ms, half of 10 to the power of
  // 4.
  expect(online).toEqual({ in: true, last: expect.closeTo(Date.now(), -4) });
  // Cuts only Ann's connection to this instance. The service then writes the `false` that she left
  // with it.
  goOffline(ann.database('member'));
  await value(bob.at('member', `${path}/in`), (online) => online === false);
  service.world.relations.set('block', ann.member, bob.member);
  await expect(get(bob.at('member', path))).rejects.toThrow('Permission denied');
});

it('tells who is there only to members, also over the connection that they had before they signed in', async () => {
  const [ann, bob] = [await device(), strangeDevice()];
  const room = `radio_room/${service.world.streams.open(ann.member, 'Late talk').id}`;
  await set(ann.at('member', `users/${ann.member.id}/online/in`), true);
  const isTold = (instance: string, path: string) =>
    get(bob.at(instance, path)).then(
      () => true,
      () => false,
    );
  // The elements are awaited one after the other, so the answers stand in the order of the places.
  const asked = async () => [
    await isTold('configuration', 'app'),
    await isTold('live', 'radio_user_custom_reward'),
    await isTold('live', `${room}/concurent_users`),
    await isTold('member', `users/${ann.member.id}/online`),
    await isTold('live', `${room}/concurent_user_id`),
    await isTold('live', room),
    await isTold('live', 'radio_room'),
  ];
  // Before signing in only the first two are told. Signing in opens the count of listeners and the
  // online state, while the visits, the whole room and the list of rooms stay closed to members
  // too. A room can be heard only with a query such as `afterVisits`.
  expect(await asked()).toEqual([true, true, false, false, false, false, false]);
  await bob.signIn();
  expect(await asked()).toEqual([true, true, true, true, false, false, false]);
});

it('stops telling whoever is blocked, whatever their device listens to', async () => {
  const [ann, bob] = [await device(), await device()];
  const room = `radio_room/${service.world.streams.open(ann.member, 'Late talk').id}`;
  const heard: unknown[] = [];
  const places = [
    query(bob.at('live', room), ...afterVisits),
    bob.at('live', `${room}/topic`),
    bob.at('member', `users/${ann.member.id}/online`),
  ];
  // The third argument of `onValue` is called when the service cancels the listener, so each
  // promise ends once its place has been taken away.
  const ends = places.map(
    (place) => new Promise((end) => onValue(place, (one) => heard.push(one.val()), end)),
  );
  // All three listeners must have had their first value, or the block might meet a listener that
  // does not exist yet.
  await Promise.all(places.map((place) => value(place, () => true)));
  service.world.relations.set('block', ann.member, bob.member);
  await Promise.all(ends);
  // Empties the array itself, because the listeners' callbacks hold on to it.
  heard.length = 0;
  await set(ann.at('live', `${room}/topic`), 'Without him');
  // The refusal travels over the same connection as news would, after Ann's write. Had Bob been
  // told of the new topic, it would be in `heard` by now.
  await expect(get(bob.at('live', `${room}/topic`))).rejects.toThrow('Permission denied');
  expect(heard).toEqual([]);
});

it('keeps a device online that has reconnected when its old connection ends', async () => {
  const { databases, origin, world } = service;
  const { id } = world.members.add();
  const p = `/users/${id}/online/in`;
  // `last` names an earlier session, as a reconnecting device does.
  const connect = (last?: string) =>
    plainClient(origin, { instance: 'member', cred: world.idTokens.issue(id), last });
  const lost = await connect();
  // Request `o` leaves a write for the end of the connection, and `p` writes at once.
  await lost.ask('o', { p, d: false });
  // Naming the lost session makes the service terminate that connection, so its `false` is due
  // before the `true` of the next line.
  const next = await connect(lost.session);
  await next.ask('p', { p, d: true });
  // Only now would the service miss it.
  lost.close();
  // The answer is not looked at. The round trip gives the service time to handle the end of the
  // old connection, whose `false` would show in the read below.
  await next.ask('s', {});
  expect(databases.member.read(p)).toBe(true);
  next.close();
});

// Three devices take 10 steps each, which makes 30, and the increment of -5 leaves 25. A
// transaction names the digest of the value it started from, and the library tries again when that
// is outdated, so a lost step would show as a smaller number.
it('counts every step of devices that count at the same time', async () => {
  const member = service.world.members.add();
  const devices = await Promise.all([device(member), device(member), device(member)]);
  const count = `radio_background/${member.id}`;
  const steps = devices.flatMap(({ at }) =>
    Array.from({ length: 10 }, () => runTransaction(at('live', count), (n) => (n ?? 0) + 1)),
  );
  await Promise.all(steps);
  // A fresh device has not loaded the count. The service itself has to work out the increment from
  // the value it holds.
  await set((await device(member)).at('live', count), increment(-5));
  expect(service.databases.live.read(count)).toBe(25);
});

it('shows an update of several places as one change to listeners above, beside and below', async () => {
  const [ann, bob] = [await device(), await device()];
  const room = `radio_room/${service.world.streams.open(ann.member, 'Late talk').id}`;
  const heard = { room: [] as unknown[], topic: [] as unknown[] };
  onValue(query(bob.at('live', room), ...afterVisits), (value) => {
    const { topic, sticker } = value.val() ?? {};
    // While the room has no topic this pushes `undefined`, which stands for the first call in the
    // expected list.
    heard.room.push(topic && { topic, sticker });
  });
  onValue(bob.at('live', `${room}/topic`), (topic) => heard.topic.push(topic.val()));
  await value(bob.at('live', `${room}/topic`), () => true);

  // Long enough to travel in pieces.
  const both = { sticker: { hostText: 'x'.repeat(18_000) }, topic: '{"1": 22}' };
  // The 18,000 characters are more than one 16 KB piece holds, so this also goes through
  // `joinPieces`.
  await update(ann.at('live', room), both);
  await value(bob.at('live', `${room}/topic`), Boolean);
  // Two entries each: the state before and the state after. An update told in two steps would add
  // a third to `room`, with only one of the values.
  expect(heard).toEqual({ room: [undefined, both], topic: [null, '{"1": 22}'] });
});

// Followed for the last two keys: `c` and `d` at first. Adding `e` and `bb` makes it `d` and `e`,
// so `c` leaves. Removing `a` and `e` brings `c` back, and adding `end` pushes it out again. The
// first key moves from `a` to `b` once `a` is gone. Strictly between `a` and `d`, only `bb` is
// new.
it('tells a listener with a query which children enter its window, and which leave it', async () => {
  const { live } = service.databases;
  const room = `radio_room/${service.world.streams.open(service.world.members.add(), 'Talk').id}`;
  const place = (await device()).at('live', `${room}/list`);
  const heard = (wanted: ReturnType<typeof query>) => {
    const news: string[] = [];
    onChildAdded(wanted, ({ key }) => news.push(`+${key}`));
    onChildRemoved(wanted, ({ key }) => news.push(`-${key}`));
    return news;
  };
  live.set(`${room}/list`, { a: 1, b: 1, c: 1, d: 1 });
  const newest = heard(query(place, orderByKey(), limitToLast(2)));
  const first = heard(query(place, limitToFirst(1)));
  const middle = heard(query(place, orderByKey(), startAfter('a'), endBefore('d')));
  // The changes below are made directly in the service, so the device must have loaded the list
  // before they begin.
  await value(place, Boolean);
  live.update({ [`${room}/list/e`]: 1, [`${room}/list/bb`]: 1 });
  live.update({ [`${room}/list/a`]: null, [`${room}/list/e`]: null });
  live.set(`${room}/list/end`, 1);
  // `Object` turns a `null` list into an empty object, so that the check does not throw.
  await value(place, (list) => Object(list).end === 1);
  expect({ newest, first, middle }).toEqual({
    newest: ['+c', '+d', '-c', '+e', '-e', '+c', '-c', '+end'],
    first: ['+a', '-a', '+b'],
    middle: ['+b', '+c', '+bb'],
  });
});

// The first listener trims the list to two while the change is still being told. On `c` it removes
// `a`, and that removal waits until the second listener has heard of `c`. The second one's window
// is the last key alone, `c` by then, so the removal brings it no news.
it('tells each change once, in the order in which they were made, also when a listener writes in answer', () => {
  const database = new Database(Date.now);
  const told: unknown[] = [];
  database.listen('talk', () => database.keepNewest('talk', 2));
  database.listen('talk', ({ b }) => told.push(b.d), { l: 1, vf: 'r' });
  for (const line of ['a', 'b', 'c']) database.set(`talk/${line}`, line);
  expect(told).toEqual([null, { a: 'a' }, { a: null, b: 'b' }, { b: null, c: 'c' }]);
  expect(database.read('talk')).toEqual({ b: 'b', c: 'c' });
});

it('knows who is connected to a live room', async () => {
  const { world } = service;
  const stream = world.streams.open(world.members.add(), 'Late talk');
  const { member, at, database } = await device();
  const isThere = () => world.attendance.has(stream, member);
  await value(at('live', `radio_room/${stream.id}/concurent_users`), Boolean);
  // Listening to the count of a room does not make a member present in it. Listening to the room
  // itself, as below, does.
  expect(isThere()).toBe(false);
  const room = query(at('live', `radio_room/${stream.id}`), ...afterVisits);
  onValue(room, () => {});
  await value(room, Boolean);
  expect(isThere()).toBe(true);
  goOffline(database('live'));
  // The service learns of the cut a little later, so this asks every 5 ms. If the member never
  // left, the test would run into its time limit.
  while (isThere()) await new Promise((resolve) => setTimeout(resolve, 5));
});

it('lets members write only what is theirs', async () => {
  const [ann, bob] = [await device(), await device()];
  const room = service.world.streams.open(ann.member, 'Late talk').id;
  const barred = `radio_comment_blacklist_by_streamer/${ann.member.id}`;
  // Every device starts with what all members have chosen.
  const choice = (region: string) => `radio_user_custom_reward/${region}/${ann.member.id}`;
  // The rows run in order against the same service. Several differ in one thing only: who writes,
  // or how much. Ann's own choice is accepted as `{ badge: 1 }` but refused with 20,000
  // characters, and refused for a region that does not exist.
  const sets: [
    who: typeof ann,
    instance: string,
    path: string,
    value: unknown,
    allowed: boolean,
  ][] = [
    [bob, 'member', `users/${ann.member.id}/online/in`, false, false],
    [ann, 'member', `users/${ann.member.id}/online/in`, true, true],
    [bob, 'configuration', 'app', {}, false],
    [bob, 'live', `radio_room/${room}/topic`, 'Mine now', false],
    [ann, 'live', `radio_room/${room}/topic`, 'Late talk', true],
    [ann, 'live', `radio_room/${room}`, null, false],
    [bob, 'live', barred, ['1'], false],
    [ann, 'live', barred, ['1'], true],
    [ann, 'live', 'radio_comment_blacklist', ['1'], false],
    [bob, 'live', choice('en'), { badge: 1 }, false],
    [ann, 'live', choice('en'), { badge: 1 }, true],
    [ann, 'live', choice('en'), { badge: 'x'.repeat(20_000) }, false],
    [ann, 'live', choice('nowhere'), { badge: 1 }, false],
  ];
  for (const [who, instance, path, value, allowed] of sets) {
    const outcome = await set(who.at(instance, path), value).then(
      () => true,
      () => false,
    );
    // Path and value are compared as well, so that a failure shows which row it belongs to.
    expect({ path, value, allowed: outcome }).toEqual({ path, value, allowed });
  }
  // Without a path, `ref` means the root of the instance, which is what the last of the three
  // reads asks for.
  const reads = (who: typeof ann, path?: string) =>
    new Promise((resolve) => {
      const told = () => resolve(true);
      const place = ref(who.database('live'), path);
      onValue(place, told, () => resolve(false), { onlyOnce: true });
    });
  expect([await reads(ann, barred), await reads(bob, barred), await reads(bob)]).toEqual([
    true,
    false,
    false,
  ]);
  // Written in the service itself, past the rules for devices. `push` makes up the key, so the
  // check below compares only the values.
  service.databases.member.push(`users/${ann.member.id}/callEvents`, { type: 'has_call', rid: 5 });
  const calls = (who: typeof ann) =>
    new Promise((resolve) => {
      onValue(
        who.at('member', `users/${ann.member.id}/callEvents`),
        (events) => resolve(Object.values(events.val())),
        () => resolve('refused'),
      );
    });
  expect(await calls(ann)).toEqual([{ type: 'has_call', rid: 5 }]);
  expect(await calls(bob)).toBe('refused');
});
