/** @jest-environment node */
import { io } from 'socket.io-client';
import { type Backend, startBackend } from '../server';
import { fillEnvelope } from '../world/envelopes';
import type { Member } from '../world/Member';

let backend: Backend;
let ann: Member;
let host: Member;
beforeAll(async () => {
  backend = await startBackend({ port: 0, control: true });
});
beforeEach(() => {
  const { members } = backend.world;
  ann = members.add({ name: 'Ann', coin: 1000 });
  host = members.add({ name: 'Hal', coin: 0, is_angel: true, angel_price_per_min: 50 });
});
afterAll(() => backend.close());

async function ask(verb: string, path: string, fields: object = {}, headers = {}) {
  const sent = { token: ann.token, ...fields };
  const query = verb === 'GET' ? `?${new URLSearchParams(sent as never)}` : '';
  const body = verb === 'GET' ? undefined : JSON.stringify(sent);
  const reply = await fetch(backend.origin + path + query, { method: verb, body, headers });
  return reply.json();
}

it('charges nothing for what does not arrive', async () => {
  const { world } = backend;
  const stream = world.streams.open(host, 'A room');
  const rose = { name: 'rose', other_user_id: host.id };
  const inRoom = { ...rose, room_history_id: stream.id };
  expect(await ask('POST', '/api/professions/give_present', inRoom)).toMatchObject({
    success: true,
  });
  const left = ann.coin;
  expect(left).toBeLessThan(1000);

  const guest = world.members.add({ name: 'Gil' });
  world.relations.set('block', guest, ann);
  const star = { ...inRoom, other_user_id: guest.id, amount: 5 };
  ann.pearl = 5;
  const path = '/api/professions/give_stream_room_likes';
  expect(await ask('POST', path, star)).toHaveProperty('error');
  expect(ann.pearl).toBe(5);

  world.streams.end(stream);
  expect(await ask('POST', '/api/professions/give_present', inRoom)).toHaveProperty('error');
  const bullet = { room_history_id: stream.id, bullet_type: 'normal' };
  expect(await ask('POST', '/api/professions/bullet_comment', bullet)).toHaveProperty('error');
  world.relations.set('block', host, ann);
  expect(await ask('POST', '/api/professions/give_present', rose)).toHaveProperty('error');

  const stranger = world.members.add({ name: 'Sol' });
  const mate = world.mates.create(ann, stranger);
  world.mates.decide(mate, stranger, false);
  const invitation = { decision: 'yes', price: 50 };
  expect(await ask('POST', `/api/mates/${mate.id}/decide`, invitation)).toHaveProperty('id');
  expect(ann.coin).toBe(left);
});

it('leaves nothing of an account that was deleted, and nobody who pays to write to it', async () => {
  const { clans, forum, members, rooms } = backend.world;
  const room = rooms.create('professional', [ann, host], { host });
  const clan = clans.create(ann, { name: 'Owls', description: '' });
  clans.apply(clan, host);
  const post = forum.publish(ann, { title: 'Hello' });
  forum.comment(post, host, { message: 'Hello!' });
  forum.publish(host, { title: 'Mine' });
  const leave = () => ask('POST', '/api/me/delete_account', { token: host.token });
  // What was paid for would be lost.
  host.membership = { is_match_premium: true };
  expect(await leave()).toHaveProperty('error');
  host.membership = {};
  await leave();
  expect(members.all).not.toContain(host);
  expect([clan.applicants.size, post.comments.length]).toEqual([0, 0]);
  expect(forum.posts.some(({ author }) => author === host)).toBe(false);
  expect(await ask('POST', `/api/rooms/${room.id}/message`, { message: 'Hi' })).toHaveProperty(
    'error',
  );
  expect(await ask('POST', `/api/rooms/${room.id}/room_histories/call`)).toHaveProperty('error');
  expect(ann.coin).toBe(1000);
});

it('charges a call to its last minute, and tells the host so, but nothing while one of the two is away', async () => {
  const { calls, clock, rooms } = backend.world;
  const room = rooms.create('professional', [ann, host], { host });
  const call = calls.place(room, ann, host, { price: 50 });
  calls.answer(call, host);
  for (const one of [ann, host]) calls.enter(call, one);
  const earnings = () =>
    ask('GET', `/api/room_histories/${call.id}/angel_earning`, { token: host.token });
  calls.leave(call, ann);
  expect(await earnings()).toEqual({});
  calls.enter(call, ann);
  expect(await earnings()).toEqual({ earning: 50, other_coin: 950 });
  clock.move(61_000);
  await ask('POST', `/api/room_histories/${call.id}/hangup`);
  expect(call.endedAt).toBeDefined();
  expect(ann.coin).toBe(900);
  clock.move(600_000);
  expect(await earnings()).toEqual({ earning: 100, other_coin: 900 });
});

it('lets nobody answer a host whom they cannot pay, and tells the host', async () => {
  const { calls, rooms } = backend.world;
  const room = rooms.create('professional', [ann, host], { host });
  const answer = (device_token: string) =>
    ask('POST', `/api/room_histories/${call.id}/answer`, { device_token });
  let call = calls.place(room, host, ann, { price: 50 });
  ann.coin = 49;
  expect(await answer('phone')).toHaveProperty('error');
  expect(call.ending).toBe('decline');

  call = calls.place(room, host, ann, { price: 50 });
  ann.coin = 50;
  // The first reply was lost. Another phone is late, and may not end the call either.
  for (const _ of [1, 2]) expect(await answer('phone')).not.toHaveProperty('error');
  expect(await answer('tablet')).toHaveProperty('error');
  await ask('POST', `/api/room_histories/${call.id}/decline`);
  expect([ann.coin, call.endedAt]).toEqual([50, undefined]);
});

it('lets nobody answer their own call, with a coupon that would pay for it', async () => {
  const { calls, clock, coupons, rooms } = backend.world;
  const room = rooms.create('professional', [ann, host], { host });
  const call = calls.place(room, ann, host, { price: 50 });
  const { id } = coupons.give(ann, 5, clock.now() + 60_000);
  const answer = await ask('POST', `/api/room_histories/${call.id}/answer`, { coupon_id: id });
  expect(answer).toHaveProperty('error');
  expect([call.coupon, call.answeredAt, call.endedAt]).toEqual([undefined, undefined, undefined]);
});

const RESTRICTED = { enabled: true, invitation_price: 30 };
it.each<[who: string, fields: object, costs: Record<'inTime' | 'late' | 'byList', number>]>([
  ['a man', { gender: true }, { inTime: 0, late: 50, byList: 50 }],
  ['a woman', { gender: false }, { inTime: 0, late: 0, byList: 0 }],
  [
    'a man with a plan',
    { gender: true, membership: { is_match_premium: true } },
    { inTime: 0, late: 0, byList: 0 },
  ],
  [
    'somebody whose friendships have a price',
    { gender: false, match_restriction_config: RESTRICTED },
    { inTime: 30, late: 30, byList: 30 },
  ],
  [
    'somebody whose app says it by itself',
    { match_restriction_config: { ...RESTRICTED, enable_auto_approve: true } },
    { inTime: 0, late: 30, byList: 30 },
  ],
])(
  'takes the price of a yes to a match from %s, whatever the device says of it',
  async (_, fields, costs) => {
    const { clock, mates, members } = backend.world;
    Object.assign(ann, fields);
    const query = { token: ann.token };
    const phone = io(backend.origin, { query, transports: ['websocket'], forceNew: true });
    const cost = async (minutes: number, say: (id: number) => Promise<unknown>) => {
      const before = ann.coin;
      const { id } = mates.create(
        ann,
        members.add({ name: 'Sol' }),
        clock.now() - minutes * 60_000,
      );
      // A second yes costs nothing.
      for (const _ of [1, 2]) await say(id);
      return before - ann.coin;
    };
    const bySocket = (mate_id: number) => phone.emitWithAck('decide', { mate_id, action: 'yes' });
    const byList = (id: number) => ask('POST', `/api/mates/${id}/decide`, { decision: 'yes' });
    const taken = {
      inTime: await cost(8, bySocket),
      late: await cost(20, bySocket),
      byList: await cost(8, byList),
    };
    phone.disconnect();
    expect(taken).toEqual(costs);
  },
);

it('lets only guests of the room draw, and tells them once more what they got when the answer was lost', async () => {
  const { world } = backend;
  const stream = world.streams.open(host, 'A room');
  stream.envelopes.push(fillEnvelope('one', host, 100, world.clock.now() - 180_000));
  const draw = () =>
    ask('POST', '/api/professions/grab_red_envelope', {
      room_history_id: stream.id,
      envelope_name: 'one',
    });
  expect(await draw()).toHaveProperty('error');
  world.streams.join(stream, ann);
  const { get_reward } = await draw();
  expect(await draw()).toMatchObject({ get_reward });
  expect(ann.coin).toBe(1000 + get_reward);
});

it('carries out repeated requests with the same key once', async () => {
  const hellos = (key: string, coin = 100) =>
    ask('POST', '/api/me/likes_exchange', { coin }, { 'idempotency-key': key });
  const [first, second] = await Promise.all([hellos('a'), hellos('a')]);
  expect(first).toEqual({ coin: 900, likes_count: expect.any(Number) });
  expect([second, await hellos('a')]).toEqual([first, first]);
  expect(await hellos('b')).toHaveProperty('coin', 800);
  // A refused request changes nothing.
  expect(await hellos('c', 900)).toHaveProperty('error');
  ann.coin = 900;
  expect(await hellos('c', 900)).toHaveProperty('coin', 0);
});

it('lets nobody take another name without paying for it', async () => {
  expect(await ask('PUT', '/api/me', { name: 'Anna', intro: 'Hi' })).toMatchObject({
    name: 'Ann',
    intro: 'Hi',
  });
});
