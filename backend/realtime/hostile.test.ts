/** @jest-environment node */
import { io, type Socket } from 'socket.io-client';
import { WebSocket } from 'ws';
import { type Backend, startBackend } from '../server';

let backend: Backend;
let token: string;
const sockets: Socket[] = [];
// One service serves all the tests. Port 0 lets the system pick a free port, so addresses have to
// come from `backend.origin`.
beforeAll(async () => {
  backend = await startBackend({ port: 0 });
  token = backend.world.members.all[0]?.token ?? '';
});
afterEach(() => jest.restoreAllMocks());
afterAll(() => {
  for (const socket of sockets) socket.disconnect();
  return backend.close();
});

/**
 * Functions, because the table is built when the module loads, while `token` is set only in
 * `beforeAll`.
 */
const channels = {
  match: () => ['', { query: { token } }],
  text: () => ['', { query: { 'api-token': token } }],
  room: () => ['/room-messages', { auth: { token } }],
  voice: () => ['', { path: '/voice' }],
} satisfies Record<string, () => [path: string, options: object]>;

/**
 * `forceNew` gives each call a connection of its own, so that no test inherits the pace or state
 * of another's socket.
 */
function open(channel: keyof typeof channels): Socket {
  const [path, options] = channels[channel]();
  const socket = io(backend.origin + path, {
    transports: ['websocket'],
    forceNew: true,
    ...options,
  });
  sockets.push(socket);
  return socket;
}

/** Neither a text nor a number can be made of it. */
const trap = { toString: 1, valueOf: 1 };
/**
 * Refusals have two forms: an object on the match and text sockets, a bare text on the room and
 * voice ones.
 */
const unread = { error: { message: expect.any(String) } };
const refused = expect.any(String);

it.each<[keyof typeof channels, event: string, message: unknown[], answer: unknown]>([
  ['match', 'hangup', [{ mate_id: trap }], unread],
  ['match', 'decide', [null], unread],
  ['match', 'join', [], { success: true, canFast: true }],
  // Only those who have paid are served next.
  ['match', 'join', [{ fast: true }], { success: true, canFast: true }],
  ['match', 'check_online', [[[[]]]], unread],
  ['text', 'leave', [{ roomId: trap }], unread],
  ['room', 'join', [trap], undefined],
  ['room', 'send', [], refused],
  ['room', 'send', ['x', { user: trap }], refused],
  ['voice', 'join', [], refused],
  ['voice', 'join', [{ channel: trap, token: trap, known: 7 }], refused],
  ['voice', 'role', [trap], undefined],
  ['voice', 'renew', [{}], refused],
])('answers on the %s socket to %s %j', async (channel, event, message, answer) => {
  const faults = jest.spyOn(console, 'error');
  const socket = open(channel);
  // Devices may ask for no answer.
  socket.emit(event, ...message);
  // Node throws an "error" event that reaches an emitter without a listener. The middleware of
  // `handle` never passes an event on, so this one must have no effect.
  socket.emit('error', ...message);
  // The same message goes out a second time, now with an acknowledgement. A missing answer fails
  // after 15 seconds instead of hanging.
  await expect(socket.timeout(15_000).emitWithAck(event, ...message)).resolves.toEqual(answer);
  // Bad input is refused without being reported; only faults of the service itself belong in the
  // error log.
  expect(faults).not.toHaveBeenCalled();
});

it('refuses a device that asks faster than any app', async () => {
  const socket = open('match');
  // All 300 leave before any answer is awaited. The limits below mean that at least 100 of them
  // are served and at least 51 refused.
  const asked = Array.from({ length: 300 }, () => socket.emitWithAck('has_call', {}));
  const answers = await Promise.all(asked);
  const refused = answers.filter(({ error }) => error?.message.startsWith('You are too fast'));
  expect(refused.length).toBeGreaterThan(50);
  expect(refused.length).toBeLessThanOrEqual(200);
});

it('reports what fails in the service itself, and goes on', async () => {
  const faults = jest.spyOn(console, 'error').mockImplementation();
  const socket = open('match');
  // `has_call` depends on this method, so the fault arises inside a handler. The device gets the
  // usual refusal, and the log gets exactly one entry.
  const broken = jest.spyOn(backend.world.calls, 'current').mockImplementation(() => {
    throw new Error('a fault');
  });
  expect(await socket.emitWithAck('has_call', {})).toEqual(unread);
  expect(faults).toHaveBeenCalledTimes(1);
  broken.mockRestore();
  // The same socket is used again, which shows that the fault did not end its connection.
  expect(await socket.emitWithAck('has_call', {})).toEqual({ exist: false });
});

const request = (a: unknown, b: unknown) => JSON.stringify({ t: 'd', d: { r: 1, a, b } });

it.each([
  ['__proto__', request('s', {})],
  ['member', 'x'],
  ['member', 'null'],
  ['live', request('constructor', null)],
  ['live', request('q', null)],
  ['live', request('om', { p: '/radio_room/1/on_mic', d: null })],
  ['live', request('g', { p: 'a/'.repeat(9999) })],
  ['live', '['.repeat(9999)],
])('stands the message to the database "%s": %.60s', async (instance, message) => {
  const faults = jest.spyOn(console, 'error');
  const socket = new WebSocket(`${backend.origin.replace('http', 'ws')}/.ws?ns=${instance}`);
  const heard: string[] = [];
  await new Promise((done) => {
    // `push` returns the new length: the greeting makes it 1, which is not enough, and the answer
    // makes it 2 and ends the wait. A service that closes the connection instead ends it too.
    socket.on('open', () => socket.send(message));
    // The greeting comes first.
    socket.on('message', (text) => heard.push(String(text)) > 1 && done(0));
    socket.on('close', done).on('error', done);
  });
  socket.terminate();
  // Whatever became of the socket, the service must still answer others.
  const me = await fetch(`${backend.origin}/api/me?token=${token}`);
  expect(await me.json()).toHaveProperty('id');
  expect(faults).not.toHaveBeenCalled();
});
