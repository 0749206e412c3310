/** @jest-environment node */
import { once } from 'node:events';
import type { IncomingMessage } from 'node:http';
import { connect } from 'node:net';
import { WebSocket } from 'ws';
import { Arrivals } from './http/Arrivals';
import { placeOf } from './http/placeOf';
import { plainClient } from './realtime/database/plainClient';
import { type Backend, startBackend } from './server';
import { allowed } from './world/allowed';
import { Clock } from './world/Clock';
import { Guesses } from './world/Guesses';
import { Repeats } from './world/Repeats';
import { Shares } from './world/Shares';

// Nobody can take from the others what the service has for all: each case counts what one person gets.

let backend: Backend;
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
});
afterAll(() => backend.close());

const post = async (path: string, init: RequestInit) => {
  const response = await fetch(backend.origin + path, { method: 'POST', ...init });
  return response.text();
};
const json = (fields: object) => ({
  headers: { 'content-type': 'application/json', 'idempotency-key': 'key' },
  body: JSON.stringify(fields),
});
/**
 * `fetch` writes the content type for a FormData itself, boundary included, so no headers are
 * given here.
 */
const form = (parts: number) => {
  const body = new FormData();
  for (let i = 0; i < parts; i++) body.append(`field${i}`, 'x');
  return { body };
};
/** The same as another program would write it. */
const strangeForm = (parts: number, head = '') => ({
  headers: { 'content-type': 'multipart/form-data; a=b; Boundary="edge"' },
  body: `${`--edge\r\nContent-Disposition: form-data; name="x"${head}\r\n\r\n1\r\n`.repeat(parts)}--edge--\r\n`,
});

// Each row holds a request that fits and one of the same kind that is far too large. Neither
// carries a token, so even the first may be turned down, only not for its size.
it.each<[string, path: string, fits: RequestInit, isTooMuch: RequestInit]>([
  [
    'long names of devices',
    '/api/me/rating',
    json({ device_token: 'x'.repeat(36) }),
    json({ device_token: 'x'.repeat(14_000) }),
  ],
  ['forms of many parts', '/api/me/rating', form(20), form(20_000)],
  ['the same in another spelling', '/api/me/rating', strangeForm(20), strangeForm(20_000)],
  [
    'long heads of parts',
    '/api/me/rating',
    strangeForm(1, '\r\nA: b'),
    strangeForm(1, '\r\nA: b'.repeat(1_000)),
  ],
  [
    'records of many values',
    '/api/me/rating',
    json({ list: Array(1_000).fill({ id: 1 }) }),
    json({ list: Array(100_000).fill(1) }),
  ],
])('refuses %s at once', async (_, path, fits, isTooMuch) => {
  const refused = 'cannot be read';
  const long = 'at most 100 characters';
  expect(await post(path, fits)).not.toMatch(refused);
  // Either wording counts as a refusal, since a long value may be stopped by its own limit of 100
  // characters and a strange body while it is being read.
  expect(await post(path, isTooMuch)).toMatch(new RegExp(`${refused}|${long}`));
});

// Each stranger has a name of its own, but they share the address "café", so it is the address
// whose memory fills up. The one at "home" shows that other addresses lose nothing by it.
it('remembers of strangers at one address no more than a whole school writes', async () => {
  const repeats = new Repeats(new Clock());
  let done = 0;
  const act = () => ({ done: ++done });
  const stranger = (name: string, from = 'café') => ({ name: `stranger ${name}`, from });
  await repeats.once(stranger('first'), 'key', act);
  await repeats.once(stranger('neighbour', 'home'), 'key', act);
  for (let i = 0; i < allowed.strangersWrites; i++) await repeats.close(stranger(`${i}`), 'key');
  // The first write was carried out, but enough later ones from the café have pushed it out, so it
  // is answered as though it had never happened.
  expect(await repeats.close(stranger('first'), 'key')).toEqual({ done: false });
  expect(await repeats.close(stranger('neighbour', 'home'), 'key')).toHaveProperty('done', true);
  await expect(repeats.close(stranger('long'), 'k'.repeat(14_000))).rejects.toThrow();
});

// The picture is older than all the halves and still survives, because what has gone longest
// without growing is broken off first. Bytes are counted for each address, so the full form from
// "home" takes no room from the café.
it('breaks off what was half sent from an address before what goes on coming', () => {
  const arrivals = new Arrivals();
  const brokenOff: string[] = [];
  const begin = (name: string, from = 'café') => arrivals.begin(from, () => brokenOff.push(name));
  const picture = begin('picture');
  const neighbour = begin('neighbour', 'home');
  neighbour.grow(allowed.form);
  picture.grow(1_000);
  // How many full forms fit at one address. If it were 4, six halves would begin: the fourth,
  // together with the picture, goes over the limit and costs half 0, the fifth costs half 1 and
  // the sixth half 2.
  const most = allowed.arriving / allowed.form;
  for (let i = 0; i < most + 2; i++) {
    begin(`half ${i}`).grow(allowed.form);
    picture.grow(1_000);
  }
  expect(brokenOff).toEqual(['half 0', 'half 1', 'half 2']);
  picture.end();
  neighbour.end();
});

// Up to 100 in all, each connection may have 8; above that only 2. Exactly 100 is still within the
// limit, so one more is what turns 3 into too much while 2 stays allowed. Taking the 101 back
// restores the larger share.
it('leaves little to each connection while all from one address take too much together', () => {
  const shares = new Shares({ one: 8, all: 100, few: 2 });
  const taken = () => [3, 2].map((count) => shares.isTooMuch('café', count));
  shares.add('café', 100);
  expect(taken()).toEqual([false, false]);
  shares.add('café', 1);
  expect([...taken(), shares.isTooMuch('home', 8)]).toEqual([true, false, false]);
  shares.add('café', -101);
  expect(taken()).toEqual([false, false]);
});

// The device sends five requests in one go and reads nothing. The picture is as large as a form
// may be, so its answer cannot all be sent off, and the second request has to wait behind it.
it('answers no second question of a device that takes no answer to the first', async () => {
  const { files, members } = backend.world;
  const [owner] = members.all;
  if (!owner) throw new Error('Nobody is there');
  const large = { type: 'image/png', bytes: Buffer.alloc(allowed.form) };
  const { pathname } = new URL(files.addPicture(owner, large).url);
  const asked = jest.spyOn(files, 'get');
  const { port, hostname } = new URL(backend.origin);
  const deaf = connect(Number(port), hostname).pause();
  deaf.write(`GET ${pathname} HTTP/1.1\r\nHost: orlem\r\n\r\n`.repeat(5));
  // Gives the event loop a turn on each round; a loop without the wait would keep the server,
  // which runs in the same process, from ever reading the request.
  while (asked.mock.calls.length === 0) await new Promise(setImmediate);
  // These requests take other connections and give the server time to go on to the waiting four,
  // if it were going to. They ask for "unknown" so that the count below can leave them out.
  for (let i = 0; i < 5; i++) await fetch(`${backend.origin}/files/unknown`);
  expect(asked.mock.calls.filter(([name]) => name !== 'unknown')).toHaveLength(1);
  deaf.destroy();
  asked.mockRestore();
});

it('lets one connection listen as much as an app, and hang up on whoever reads no answer', async () => {
  const cred = backend.world.idTokens.issue(backend.world.members.all[0]?.id ?? 0);
  const client = await plainClient(backend.origin, { instance: 'live', cred });
  const listen = async (count: number, path: (i: number) => string) => {
    // The tag `t` differs for each question, so that many listeners at the same path remain
    // separate ones.
    const answers = await Promise.all(
      Array.from({ length: count }, (_, i) => client.ask('q', { p: path(i), t: i, q: {} })),
    );
    return answers.filter(({ s }) => s === 'ok').length;
  };
  expect(await listen(50, () => '/radio_config')).toBe(allowed.listenersToOne);
  // The listeners accepted before still count, so only the rest of the connection's share is left.
  // With 100 for a connection and 10 for one place, 90 of these would be accepted.
  expect(await listen(allowed.listeners.one + 50, (i) => `/radio_config/${i}`)).toBe(
    allowed.listeners.one - allowed.listenersToOne,
  );
  client.close();

  const deaf = new WebSocket(`${backend.origin.replace('http', 'ws')}/.ws?ns=configuration`);
  await once(deaf, 'open');
  // A connection broken by the server may raise an error here, and an emitter without a listener
  // for it would throw and end the test.
  deaf.on('error', () => {});
  deaf.pause();
  // Ends only when the server has hung up. If it kept storing answers for this client instead, the
  // test would run into its time limit.
  while (deaf.readyState === WebSocket.OPEN) {
    deaf.send(JSON.stringify({ t: 'd', d: { r: 1, a: 'g', b: { p: '/app' } } }));
    await new Promise(setImmediate);
  }
  deaf.terminate();
});

// A right answer makes the device known for that member. After too many wrong ones from the
// address, an unknown device is turned away even with the right answer, while the known phone
// still gets in. The wrong guesses stand outside any `expect`, so an exception from one of them
// would fail the test too.
it('lets a member in whose phone is known, whatever others at the same address have guessed', () => {
  const guesses = new Guesses(new Clock());
  const phone = { from: 'café', device: 'phone' };
  guesses.judge(phone, 'ann', true);
  for (let i = 0; i < 200; i++) guesses.judge({ from: 'café', device: 'thief' }, `${i}`, false);
  expect(() => guesses.judge({ from: 'café', device: 'other' }, 'ann', true)).toThrow('too many');
  expect(guesses.judge(phone, 'ann', true)).toBe(true);
  // Registering makes a phone known just as signing in does, without a judged answer before it.
  guesses.know(phone, 'registered here');
  expect(guesses.judge(phone, 'registered here', true)).toBe(true);
  // Nor can a known phone be used to guess on.
  for (let i = 0; i < 10; i++) guesses.judge(phone, 'ann', false);
  expect(() => guesses.judge(phone, 'ann', true)).toThrow('too many');
});

// Without a named header the socket's address counts, whatever the request claims. With one, the
// last entry is taken, because a proxy appends what it saw itself and anything before that came
// from the sender. If the header is missing, the socket's address counts again.
it.each([
  [undefined, '10.0.0.9', 'proxy'],
  ['x-forwarded-for', '10.0.0.9', '10.0.0.9'],
  ['x-forwarded-for', 'made up, 10.0.0.9', '10.0.0.9'],
  ['x-forwarded-for', undefined, 'proxy'],
])('believes only the proxy that it was told of: %s, %s', (proxyHeader, named, place) => {
  const headers = { 'x-forwarded-for': named };
  const request = { headers, socket: { remoteAddress: 'proxy' } } as unknown as IncomingMessage;
  expect(placeOf(request, Object.assign(backend.world, { proxyHeader }))).toBe(place);
  // `Object.assign` has written the header into the world that the whole suite shares, so it is
  // taken out again before the next case.
  backend.world.proxyHeader = undefined;
});
