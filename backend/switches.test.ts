/** @jest-environment node */
import { plainClient } from './realtime/database/plainClient';
import { type Backend, startBackend } from './server';
import type { Member } from './world/Member';

/** Ann is a host, and sets her switches as her app does. Bob asks as his does. */
let backend: Backend;
let ann: Member;
let bob: Member;

// One backend serves the whole table, so a row starts with what the earlier ones left behind. Ann
// turns 60 in the clock's present year, well above the 55 that the age filter is tried with. The
// mate request, the bid of 100 and the coins prepare the rows about Safe Mode, the guardian and
// calls.
beforeAll(async () => {
  backend = await startBackend({ port: 0, control: true });
  const { members, clock, mates, knights } = backend.world;
  const birthday = `${new Date(clock.now()).getUTCFullYear() - 60}-01-01`;
  const shown = { languages: [1], favor_languages: [1], birthday, coin: 1_000 };
  const host = { is_angel: true, is_video_angel: true, angel_price_per_min: 50 };
  ann = members.add({ ...shown, ...host, name: 'Ann', vip_badge_level: 12 });
  bob = members.add({ ...shown, name: 'Bob' });
  mates.create(ann, bob);
  knights.bid(ann, bob, 100);
});
afterAll(() => backend.close());

/** The service's answer to "VERB /path" of a member. */
async function ask(by: Member, route: string, fields: object = {}) {
  const [method = '', path] = route.split(' ');
  const sent = { token: by.token, ...fields };
  const isRead = method === 'GET';
  // A GET carries the token and fields in its query, where they become text; other verbs send them
  // as JSON and keep numbers and booleans.
  const query = isRead ? `?${new URLSearchParams(sent as never)}` : '';
  const body = isRead ? undefined : JSON.stringify(sent);
  return (await fetch(backend.origin + path + query, { method, body })).json();
}
const profile = () => ask(bob, `GET /api/professions/${ann.id}`);

/**
 * Tells whether Bob's call gets through to Ann. A refused one has no call in its answer. One that
 * succeeds is ended at once, so that it doesn't stand in the way of the next.
 */
async function ringsAtHost() {
  const { rooms, calls } = backend.world;
  const room = rooms.between(ann, bob) ?? rooms.create('professional', [ann, bob], { host: ann });
  const { call } = await ask(bob, `POST /api/rooms/${room.id}/room_histories/call`);
  if (call) calls.end(calls.of(bob, call.id), bob, 'stop');
  return Boolean(call);
}

/**
 * The high limit keeps Ann from being missed just because she is on a later page.
 */
async function hostsFor(filter: object) {
  const { users } = await ask(bob, 'GET /api/professions/angels', { limit: 500, ...filter });
  return users.some(({ id }: Member) => id === ann.id);
}

/** Writes into Ann's live room as Bob's app does. */
async function writeThere(child: string, value: unknown) {
  // Ann may still be on air from an earlier row, and then that room is used. It is ended after the
  // write, so readInNextRoom opens a new one and finds the value only if the service carried it
  // over.
  const { streams, idTokens } = backend.world;
  const room = streams.of(ann) ?? streams.open(ann, 'Late talk');
  const cred = idTokens.issue(bob.id);
  const device = await plainClient(backend.origin, { instance: 'live', cred });
  const place = (name: string) => `/radio_room/${room.id}/${name}`;
  await device.ask('p', { p: place(child), d: value });
  streams.end(room);
  device.close();
}
async function readInNextRoom(child: string) {
  const { streams, idTokens } = backend.world;
  const room = streams.open(ann, 'The next one');
  const cred = idTokens.issue(bob.id);
  const device = await plainClient(backend.origin, { instance: 'live', cred });
  const { d } = await device.ask('g', { p: `/radio_room/${room.id}/${child}` });
  device.close();
  streams.end(room);
  return d;
}

/**
 * The same route sets two subjects: with is_angel that of calls, without it that of live rooms.
 */
const subject = (category: string, is_angel: boolean) =>
  ask(ann, 'POST /api/professions/change_category', { category, is_angel });

/**
 * The route can only turn a switch round, and answers with its new state. One press finds out
 * where it stands, and a second puts it right if that was the wrong way.
 */
async function flip(name: string, isOn: boolean) {
  const press = () => ask(ann, `PUT /api/me/toggle_${name}`);
  if ((await press()).toggle !== isOn) await press();
}

const switches: [
  name: string,
  set: (isOn: boolean) => Promise<unknown>,
  read: () => Promise<unknown>,
  on: unknown,
  off: unknown,
][] = [
  [
    'Enable Premium Call, whatever becomes of a live room',
    async (isOn) => {
      // The live room's toggle comes last and ends opposite to the switch: true, true, false when
      // it is on, and true, false, true when off. If the service mixed up the two, all three
      // readings would be reversed.
      await ask(ann, `${isOn ? 'POST' : 'DELETE'} /api/channel`);
      for (const toggle of [true, isOn, !isOn])
        await ask(ann, 'POST /api/professions/toggle_stream', { toggle });
    },
    async () => [(await profile()).callable, await hostsFor({}), await ringsAtHost()],
    [true, true, true],
    [false, false, false],
  ],
  [
    'video calls',
    (toggle) => ask(ann, 'POST /api/me/toggle_video_call', { toggle }),
    async () => (await profile()).allow_video_call,
    true,
    false,
  ],
  [
    'the subject of calls, whatever that of a live room',
    async (isOn) => {
      // The live room's subject is set second, so it would overwrite that of calls if both were
      // kept in one place.
      await subject(isOn ? 'music' : 'chat', true);
      await subject('late_night', false);
    },
    async () => {
      // A host who can't be called is missing from the list whatever her subject, so Ann opens her
      // channel before it is searched.
      await ask(ann, 'POST /api/channel');
      return [(await profile()).category, await hostsFor({ category: 'music' })];
    },
    ['music', true],
    ['chat', false],
  ],
  [
    'an age without limit',
    (isOn) => ask(bob, 'PUT /api/me/filter', { favor_age_max: isOn ? 55 : 54 }),
    () => hostsFor({}),
    true,
    false,
  ],
  [
    'Safe Mode',
    (safe_mode) => ask(ann, 'PUT /api/me', { safe_mode }),
    async () => (await ask(bob, 'GET /api/mates/pending'))[0].user.safe_mode,
    true,
    false,
  ],
  [
    'a hidden VIP level',
    (isOn) => flip('hide_badge', isOn),
    async () => (await profile()).hide_badge,
    true,
    false,
  ],
  [
    'a visit incognito',
    (isOn) => flip('hide_join_message', isOn),
    async () => {
      const { streams } = backend.world;
      const room = streams.onAir[0];
      if (!room) throw new Error('Nobody is on air.');
      // Ann joins anew at each reading, since the switch is about how she comes in. Here on means
      // that Bob doesn't find her among the viewers.
      streams.join(room, ann);
      const fields = { room_history_id: room.id, limit: 500 };
      const viewers: Member[] = await ask(bob, 'GET /api/professions/online_lists', fields);
      return viewers.some(({ id }) => id === ann.id);
    },
    false,
    true,
  ],
  [
    'a verified school',
    async (isOn) => {
      // Asking for verification again, without confirming it, takes away the mark of the round
      // before; that is how this row gets to off. The proof comes straight from the world instead
      // of from a mail.
      const school = { school_domain: 'military', school_email: 'ann@school.example' };
      await ask(ann, 'POST /api/me/verify_school_email', school);
      const id_token = backend.world.schoolProofs.issue(ann);
      if (isOn) await ask(ann, 'POST /api/email/confirm', { id_token });
    },
    async () => (await profile()).is_school_account,
    true,
    false,
  ],
  [
    'notifications of a post',
    async (enable) => {
      const { forum } = backend.world;
      const post = forum.posts.find(({ author }) => author === ann) ?? forum.publish(ann, {});
      await ask(ann, `POST /api/articles/${post.id}/toggle_notif`, { enable });
    },
    async () => {
      const { forum, clock } = backend.world;
      const post = forum.posts.find(({ author }) => author === ann);
      const pass = () => clock.move(1_000);
      // The clock moves before and after clearing, so that old events lie clearly before that
      // moment and new ones after it. Then one comment and one like make 2.
      pass();
      await ask(ann, 'POST /api/me/notifications/clear_event_notif_unread_count');
      pass();
      await ask(bob, `POST /api/articles/${post?.id}/comments`, { message: 'Nice' });
      // From the second round on Bob already likes the post. Taking the like back first makes the
      // next one new again.
      for (const like of ['unlike', 'like'])
        await ask(bob, `POST /api/articles/${post?.id}/${like}`);
      const path = 'GET /api/me/notifications/event_notif_unread_count';
      return (await ask(ann, path)).unread_count;
    },
    2,
    0,
  ],
  [
    'notices of a chat',
    (isOn) => {
      const { id } = backend.world.rooms.befriend(ann, bob);
      return ask(ann, 'POST /mobileapi/room/block', { id, block: !isOn });
    },
    async () => {
      const { id } = backend.world.rooms.befriend(ann, bob);
      await ask(bob, `POST /api/rooms/${id}/message`, { message: 'Hi' });
      // The last round expects 1 again, although Bob has by then written three times, so this is
      // not the sum of his messages.
      return (await ask(ann, 'GET /api/me/notifications/chat_unread_count')).friend;
    },
    1,
    0,
  ],
  [
    'the equipment of a guardian',
    (isOn) => writeThere('knight_skin_flag', isOn),
    () => readInNextRoom('knight_skin_flag'),
    true,
    false,
  ],
];

it.each(switches)('others meet the effect of a switch: %s', async (_, set, read, on, off) => {
  // Going on, off and on again shows that a switch works both ways and can be put back, whatever
  // state it began in. It also leaves the switch on for the rows that follow.
  for (const isOn of [true, false, true]) {
    await set(isOn);
    expect(await read()).toEqual(isOn ? on : off);
  }
});
