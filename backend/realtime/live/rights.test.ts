/** @jest-environment node */
import { io } from 'socket.io-client';
import { MINUTE } from '@/core/time/units';
import { type Backend, startBackend } from '../../server';
import { channelRight } from '../../voice/channelRights';
import type { Member } from '../../world/Member';
import type { Stream } from '../../world/Streams';
import { plainClient } from '../database/plainClient';

/**
 * Requests of members without the app: Ann hosts a live room, Bob is in it, and Eve has never come in. Their sockets
 * are bare, so nothing holds them back but the service.
 */
let backend: Backend;
/**
 * The three devices connect once and serve all tests, so what a test changes about their members
 * or the clock lasts into the next.
 */
let ann: Device;
let bob: Device;
let eve: Device;
/**
 * Replaced before each test. The devices look it up at the time of a call, so they always write
 * into the current room.
 */
let room: Stream;

/**
 * Taken from what device returns, so a method added there is known here, too.
 */
type Device = Awaited<ReturnType<typeof device>>;

/**
 * Needs a running backend, as it has a token issued for the member and opens a connection of its
 * own.
 */
async function device(member: Member) {
  const cred = backend.world.idTokens.issue(member.id);
  const { ask, close } = await plainClient(backend.origin, { instance: 'live', cred });
  return {
    member,
    /** Answers what stands there then, or nothing when it was refused. */
    async write(child: string, value: unknown) {
      const p = `/radio_room/${room.id}/${child}`;
      // An accepted value is read back from the same place, because the service may have kept
      // something else than was sent. A refusal gives undefined, while an accepted removal gives
      // null.
      const { s } = await ask('p', { p, d: value });
      return s === 'ok' ? (await ask('g', { p })).d : undefined;
    },
    read: async (path: string) => (await ask('g', { p: path })).d,
    // The token in the body tells the service who is asking.
    async post(path: string, fields: object) {
      const body = JSON.stringify({ token: member.token, ...fields });
      return (await fetch(`${backend.origin}${path}`, { method: 'POST', body })).json();
    },
    /** To be written when the connection ends. */
    leave: (child: string, value: unknown) =>
      ask('o', { p: `/radio_room/${room.id}/${child}`, d: value }),
    close,
  };
}

beforeAll(async () => {
  // Port 0 lets the system choose a free one, so addresses have to come from backend.origin.
  backend = await startBackend({ port: 0 });
  const { members } = backend.world;
  // Promise.all keeps the order of the names, whichever device connects first. The coins pay for
  // the presents and comments below.
  [ann, bob, eve] = (await Promise.all(
    ['Ann', 'Bob', 'Eve'].map((name) => device(members.add({ name, coin: 1_000 }))),
  )) as [Device, Device, Device];
});
// Eve is left out on purpose: the tests need somebody whom the room does not know.
beforeEach(() => {
  room = backend.world.streams.open(ann.member, 'Late talk');
  backend.world.streams.join(room, bob.member);
});
// The clients go first, and the returned promise makes Jest wait until the backend has closed.
afterAll(() => {
  for (const { close } of [ann, bob, eve]) close();
  return backend.close();
});

/**
 * Shared by all devices and never reset, so no two messages made here have the same messageUUID.
 */
let stamp = 0;
/** A message as its sender's app would write it, but for what is said otherwise. */
function message({ member: { id, name } }: Device, fields: object) {
  stamp += 1;
  return {
    type: 'message',
    messageUUID: `${id}-${stamp}`,
    user: { id, name },
    text: 'Hi',
    ...fields,
  };
}
/**
 * The key is built before message() counts on, hence the + 1. With stamp at 4, both the key and
 * the messageUUID end in -5.
 */
const say = (by: Device, fields: object, at = Date.now()) =>
  by.write(`messages_v2/${at}-${stamp + 1}`, message(by, fields));

it('takes lines only from members in the room, and fills in their names itself', async () => {
  const picture = backend.world.files.address('/pictures/emoji/rose.webp');
  const elsewhere = 'https://elsewhere.example/a.png';
  const { id } = ann.member;
  // Each case breaks a rule of its own: a stranger to the room, a missing or foreign signature, a
  // text or stamp that is too long or no text, a type that only the service sends, a picture or
  // shop line without the right to it, a follow that never happened, and a picture from another
  // address.
  const refused: [by: Device, fields: object][] = [
    [eve, {}],
    [bob, { user: undefined }],
    [bob, { user: { name: 'Ann' } }],
    [bob, { user: { id, name: 'Ann' } }],
    [bob, { messageUUID: `${id}-9` }],
    [bob, { text: 'x'.repeat(101) }],
    [bob, { text: { en: 'Hi' } }],
    [bob, { messageUUID: `${bob.member.id}-${'x'.repeat(1000)}` }],
    [bob, { type: 'monster_report' }],
    [bob, { type: 'Picture', message_picture_url: picture }],
    [bob, { type: 'store_message', text: 'https://elsewhere.example/top-up' }],
    [bob, { type: 'follow' }],
    [ann, { type: 'Picture', message_picture_url: elsewhere }],
  ];
  // Name and fields stand on both sides only so that a failure shows which case it was.
  for (const [by, fields] of refused)
    expect([by.member.name, fields, await say(by, fields)]).toEqual([
      by.member.name,
      fields,
      undefined,
    ]);

  // What a device may claim about its member, though the service knows better.
  const claims = {
    name: 'Ann',
    avatar: elsewhere,
    vipBadgeLevel: 12,
    gLevel: 99,
    donatorsRanking: 1,
  };
  // Fields that would change how the line looks to others.
  const looks = { join_effect: elsewhere, user_badges: [elsewhere], groupBadge: { text: 'VIP' } };
  const line = await say(bob, {
    user: { id: bob.member.id, isAdmin: true, official: true, ...claims, ...looks },
    fromService: true,
    isRoleback: true,
  });
  // toEqual rather than toMatchObject, as any claimed field that came through has to fail the
  // test.
  expect(line).toEqual({
    type: 'message',
    text: 'Hi',
    room_id: room.id,
    messageUUID: expect.any(String),
    user: {
      id: bob.member.id,
      name: 'Bob',
      isAdmin: false,
      vipBadgeLevel: 0,
      gLevel: 1,
      donatorsRanking: 0,
    },
  });
  // The same picture that was refused from Bob: here the sender decides, not the address.
  expect(await say(ann, { type: 'Picture', message_picture_url: picture })).toBeDefined();
  expect(await say(ann, { type: 'store_message' })).toBeDefined();

  // It would hide all lines that follow.
  expect(await say(bob, {}, Date.now() + 60_000)).toBeUndefined();
  expect(await bob.write('messages/zzzzzzzz', message(bob, {}))).toBeUndefined();
  // Kept in a variable, because the next step tries to remove this very line, first as its author
  // and then as the host.
  const place = `messages_v2/${Date.now()}-7`;
  expect(await bob.write(place, message(bob, {}))).toBeDefined();
  for (const by of [bob, ann]) expect(await by.write(place, null)).toBeUndefined();
  // The list belongs to this room alone, so Bob can speak again in the room of the next test.
  expect(await ann.write('comment_blacklist', [bob.member.id])).toBeDefined();
  expect(await say(bob, {})).toBeUndefined();
});

it('lets nobody say more than others can hear', async () => {
  // Earlier lines count no more.
  backend.world.clock.move(2_000);
  // All 500 are sent without waiting for an answer, so they reach the service as one burst.
  const lines = await Promise.all(Array.from({ length: 500 }, () => say(bob, {})));
  // Refused lines are undefined and drop out of the count.
  const heard = lines.filter(Boolean).length;
  expect(heard).toBeGreaterThanOrEqual(100);
  expect(heard).toBeLessThan(300);
  // Two seconds later Bob is heard again, so the limit holds back a burst and does not shut him
  // out.
  backend.world.clock.move(2_000);
  expect(await say(bob, {}, backend.world.clock.now())).toBeDefined();
});

it('takes only a few lines that a lost connection leaves behind', async () => {
  backend.world.clock.move(2_000);
  // A second connection for Bob, so that it can be lost while his first one stays usable.
  const lost = await device(bob.member);
  for (let i = 0; i < 80; i += 1) {
    const line = message(bob, { text: 'Left behind' });
    // message() has already counted on, so the plain stamp matches the messageUUID here, unlike in
    // say.
    await lost.leave(`messages_v2/${backend.world.clock.now()}-${stamp}`, line);
  }
  backend.world.clock.move(2_000);
  lost.close();
  // Counts by cutting the text: three lines left behind give four pieces, less one. An empty room
  // gives 0.
  const arrived = async () => {
    const lines = await ann.read(`radio_room/${room.id}/messages_v2`);
    return JSON.stringify(lines).split('Left behind').length - 1;
  };
  // Waits for the first line, since the service notices the lost connection in its own time. Each
  // round awaits a read, which lets other work go on.
  while ((await arrived()) === 0);
  expect(await arrived()).toBeLessThanOrEqual(20);
});

it('shows only what was paid for, each payment as it was, and once', async () => {
  // The price and the name are false, to see whether the service puts its own in their place.
  const rose = { type: 'gift', gift: { name: 'rose', coin: 99_999, gift_name: 'A million' } };
  const bullet = { type: 'BulletComment', bullet_type: 'normal', message: 'For nothing' };
  const place = { room_history_id: room.id, other_user_id: ann.member.id };
  // Passes on nothing but the payment, so that spreading it into a message adds no other field of
  // the answer.
  const pay = async (route: string, fields: object) => {
    const { payment } = await bob.post(`/api/professions/${route}`, { ...place, ...fields });
    return { payment };
  };
  // The text of the monster line is fine by itself; what it lacks is the payment for the blow.
  for (const unpaid of [rose, bullet, { type: 'monster', text: 'Bang' }])
    expect(await say(bob, unpaid)).toBeUndefined();

  // The answers to the first payments were lost, and nobody has shown them.
  await pay('give_present', { name: 'cookie' });
  // This comment and the cookie stay unshown, so the later lines must find their own payment and
  // not just the oldest one.
  await pay('bullet_comment', { ...bullet, message: 'Piad' });
  const given = await pay('give_present', { name: 'rose' });
  const comment = await pay('bullet_comment', { ...bullet, message: 'Paid' });
  expect(await say(eve, { ...rose, ...given })).toBeUndefined();
  // A payment for a present does not pay for a comment.
  expect(await say(bob, { ...bullet, ...given })).toBeUndefined();
  // The price is the 20 that was paid, not the 99,999 that was claimed.
  expect(await say(bob, { ...rose, ...given })).toMatchObject({
    gift: { name: 'rose', coin: 20, gift_name: 'Rose' },
    receiveUser: { id: ann.member.id, name: 'Ann' },
  });
  // Built once and written under two keys, so both carry the same messageUUID.
  const flying = message(bob, { ...bullet, ...comment });
  // The same message may come by several channels.
  for (const key of ['1-1', '1-2'])
    expect(await bob.write(`messages_v2/${key}`, flying)).toMatchObject({ message: 'Paid' });
  // say gives each a new messageUUID, which makes it a second showing of the same payment and not
  // a repeated delivery.
  for (const again of [
    { ...rose, ...given },
    { ...bullet, ...comment },
  ])
    expect(await say(bob, again)).toBeUndefined();

  // The cookie, the rose and two comments, whether shown or not. Refused lines have added nothing.
  expect(room.paid.size).toBe(4);
  // The clock is not set back, so the tests below run ten minutes later by the service's time.
  backend.world.clock.move(10 * MINUTE);
  expect(room.paid.size).toBe(0);
});

it('counts gifts, guests and points itself', async () => {
  const { id } = ann.member;
  const place = { room_history_id: room.id, other_user_id: id };
  await bob.post('/api/professions/give_present', { ...place, name: 'rose' });
  // False in every number: one rose brings 20, not 50,000.
  const totals = { catnip_earned: 50_000, gift_receivers: { [id]: { id, count: 50_000 } } };
  // The host is tried as well, since leading the room gives no right to its totals. The count of
  // guests is taken from anybody but becomes 2, for Ann and Bob.
  for (const by of [ann, bob, eve]) {
    for (const child of [
      'gift_info',
      'gift_info/catnip_earned',
      'pk_info',
      'likes_count',
      'knight_user',
    ])
      expect([child, await by.write(child, totals)]).toEqual([child, undefined]);
    // The app counts, too, and is put right.
    expect(await by.write('concurent_users', 9_999)).toBe(2);
  }
  // Accepted like the count of guests, but what is kept is the service's own level.
  expect(await ann.write('streamer_level', { streamerLevel: 8 })).toMatchObject({
    streamerLevel: 0,
  });
  // These numbers come from the single rose that was paid for, and none from the refused writes.
  expect(await ann.read(`/radio_room/${room.id}/gift_info`)).toMatchObject({
    catnip_earned: 20,
    count: 1,
    gift_receivers: { [id]: { name: 'Ann', count: 20 } },
    ranking: { 0: { user: { name: 'Bob' }, catnip_sent: 20 } },
  });
});

it('gives seats and voices only after a request, and never the place of the host', async () => {
  const { id } = bob.member;
  const seat = `on_air/${id}`;
  // Asks the service directly which right a member has in the room's voice channel: 'speak',
  // 'listen' or none.
  const hears = (one: Device) => channelRight(backend.world, one.member, room.roomname);
  const grant = () =>
    ann.post(`/api/room_histories/${room.id}/change_agora_role`, { user_ids: [id], role: 1 });
  // The five types are tried for four pairs of writer and seat. After them come the steps that Bob
  // may not take before raising his hand, and two writes to single fields of an entry that does
  // not exist yet.
  const refused: [by: Device, child: string, type: string][] = [
    ...['raise_hand', 'get_ticket', 'on_mic', 'mute', 'cancel'].flatMap(
      (type): [Device, string, string][] => [
        // Neither a member who never came in, nor the host for one who only listens.
        [eve, `on_air/${eve.member.id}`, type],
        [eve, seat, type],
        [ann, seat, type],
        [bob, `on_air/${ann.member.id}`, type],
      ],
    ),
    ...['get_ticket', 'on_mic', 'mute'].map((type): [Device, string, string] => [bob, seat, type]),
    [bob, `${seat}/type`, 'on_mic'],
    [bob, `${seat}/sendEmoji`, 'wow'],
  ];
  for (const [by, child, type] of refused) {
    // A path to a single field takes the bare text, a whole seat takes an entry. The entry also
    // claims to be the host's.
    const value =
      child.includes('/type') || child.includes('/sendEmoji') ? type : { type, isHost: true };
    expect([by.member.name, child, type, await by.write(child, value)]).toEqual([
      by.member.name,
      child,
      type,
      undefined,
    ]);
  }
  // The host cannot get round the missing request by writing all seats at once.
  expect(await ann.write('on_air', { [id]: { type: 'raise_hand' } })).toBeUndefined();
  expect(await grant()).toHaveProperty('error');
  // Shows that none of the refused attempts has changed a right.
  expect([hears(ann), hears(bob), hears(eve)]).toEqual(['speak', 'listen', undefined]);

  // Bob asks for his own seat under Ann's name and as host.
  const claims = {
    id: ann.member.id,
    username: 'Ann',
    isHost: true,
    avatar: 'https://elsewhere.example',
  };
  // Only the type is taken from what Bob wrote. The id and name are his own again, and isHost and
  // the foreign avatar are gone.
  expect(await bob.write(seat, { type: 'raise_hand', ...claims })).toEqual({
    id,
    username: 'Bob',
    gLevel: 1,
    vipBadgeLevel: 0,
    type: 'raise_hand',
    timestamp: expect.any(Number),
  });
  // The same request that failed above succeeds now that Bob has raised his hand. The order is: he
  // asks, the host grants and hands him the ticket, he goes on the mic.
  expect(await grant()).toEqual({});
  expect(await ann.write(seat, { type: 'get_ticket' })).toBeDefined();
  expect(await bob.write(seat, { type: 'on_mic' })).toBeDefined();
  expect(hears(bob)).toBe('speak');
  // null means that leaving was accepted, as a refusal would be undefined. The right to speak goes
  // with the seat.
  expect(await bob.write(seat, null)).toBeNull();
  expect(hears(bob)).toBe('listen');
});

it('lets the host close the seats, however many have asked for one', async () => {
  // As much data as that of a hundred members.
  const name = 'Ann'.repeat(4_000);
  // Each name has 12,000 characters, so two members are enough to make the write below a large
  // one.
  const crowd = [backend.world.members.add({ name }), backend.world.members.add({ name })];
  for (const member of crowd) {
    backend.world.streams.join(room, member);
    const guest = await device(member);
    expect(await guest.write(`on_air/${member.id}`, { type: 'raise_hand' })).toBeDefined();
    guest.close();
  }
  const seats = Object.entries(Object(await ann.read(`radio_room/${room.id}/on_air`)));
  // The entries go back as they were read, with only the type changed, all in a single write.
  const closed = seats.map(([id, entry]) => [id, { ...Object(entry), type: 'cancel' }]);
  expect(await ann.write('on_air', Object.fromEntries(closed))).toBeDefined();
});

it('puts out whom the host blocks, until the block is lifted', async () => {
  const { relations } = backend.world;
  const join = () => bob.post(`/api/room_histories/${room.id}/listen_histories/join`, {});
  const hears = () => channelRight(backend.world, bob.member, room.roomname);
  const rose = { room_history_id: room.id, other_user_id: ann.member.id, name: 'rose' };
  // Puts Bob into the ranking first, so that there is something to vanish when he is blocked.
  expect(await bob.post('/api/professions/give_present', rose)).toHaveProperty('payment');
  relations.set('block', ann.member, bob.member);
  expect([await say(bob, {}), hears()]).toEqual([undefined, undefined]);
  expect(await join()).toHaveProperty('error');
  // The block makes keepTotals reckon anew, and it leaves out givers who may not meet the host.
  // Object() turns a missing ranking into an empty one.
  expect(Object.values(Object(await ann.read(`/radio_room/${room.id}/gift_info/ranking`)))).toEqual(
    [],
  );
  relations.set('block', ann.member, bob.member, false);
  // Bob comes in again by the same request that failed during the block, and only then speaks.
  expect(await join()).toHaveProperty('listen_history');
  expect([await say(bob, {}), hears()]).toEqual([expect.any(Object), 'listen']);
});

it('takes on the messaging channel what it takes in the database', async () => {
  // forceNew gives each of them a connection of their own.
  const [by, to] = [bob, ann].map(({ member: { token } }) =>
    io(`${backend.origin}/room-messages`, {
      transports: ['websocket'],
      forceNew: true,
      auth: { token },
    }),
  );
  // Listens before anything is sent, and keeps only the first message that arrives.
  const heard = new Promise((hear) => to?.on('message', hear));
  // Waits for both to be in the room, or the line could be sent before Ann hears it.
  for (const one of [by, to]) await one?.emitWithAck('join', String(room.id));
  const send = (fields: object) => by?.emitWithAck('send', String(room.id), message(bob, fields));
  // An acknowledgement with a text is a refusal; undefined means that the line was taken.
  expect(await send({ user: undefined })).toEqual(expect.any(String));
  expect(await send({ type: 'Picture' })).toEqual(expect.any(String));
  await send({ user: { id: bob.member.id, name: 'Ann' } });
  // The id was Bob's own, so the line passed, but the name he claimed was replaced.
  expect(await heard).toMatchObject({ user: { name: 'Bob' }, text: 'Hi' });

  // Whoever was put out hears nothing more, though the connection stands.
  const later: unknown[] = [];
  by?.on('message', (line) => later.push(line));
  // Not lifted again. A test added below would start with Bob still blocked.
  backend.world.relations.set('block', ann.member, bob.member);
  const line = message(ann, { text: 'He has gone' });
  expect(await to?.emitWithAck('send', String(room.id), line)).toBeUndefined();
  // An answer on Bob's own connection shows that it still stands, and gives a line sent to him by
  // mistake time to arrive before the check.
  expect(await by?.emitWithAck('renew', bob.member.token)).toBeUndefined();
  expect(later).toEqual([]);
  for (const one of [by, to]) one?.disconnect();
});
