/*
 * Drives stayConnected through a fake socket and a fake clock and counts its calls to connect. One
 * connection serves all the tests, so the retry count lives on between them, and beforeEach has to
 * bring it to a known state. The platform mocks hand over the listeners that stayConnected
 * registers, so that a test can play the phone.
 */
import { EventEmitter } from 'node:events';
import type { Socket } from 'socket.io-client';
import { SECOND } from '@/core/time/units';
import type { PhoneState } from '@/platform/appState';
import { stayConnected } from './stayConnected';

let mockShow: (state: PhoneState) => void;
let mockReturnNetwork: (isOther: boolean) => void;
jest.mock('@/platform/appState', () => ({
  onAppState(listener: typeof mockShow) {
    mockShow = listener;
    return { remove: () => {} };
  },
}));
jest.mock('@/platform/network', () => ({
  onNetworkReturn(listener: typeof mockReturnNetwork) {
    mockReturnNetwork = listener;
    return { remove: () => {} };
  },
}));

/**
 * connect only counts, so the test decides with comeBack or connect_error how an attempt ends.
 */
const socket = Object.assign(new EventEmitter(), {
  connected: true,
  connect: jest.fn(),
  disconnect: jest.fn(() => lose('io client disconnect')),
  io: Object.assign(new EventEmitter(), { engine: { transport: { close: jest.fn() } } }),
});
function lose(reason: string) {
  socket.connected = false;
  socket.emit('disconnect', reason);
}
function comeBack() {
  socket.connected = true;
  socket.emit('connect');
}
const attempts = () => socket.connect.mock.calls.length;
const connection = stayConnected(socket as unknown as Socket);

beforeEach(() => {
  jest.useFakeTimers();
  // The factor becomes 0.5 + 1 / 2 = 1, so each pause has its full length.
  jest.spyOn(Math, 'random').mockReturnValue(1);
  comeBack();
  // Outlasts the 8 seconds below which a connection closed by the server counts as a failure, so
  // the next loss starts at 0.5 seconds again.
  jest.advanceTimersByTime(60 * SECOND);
  socket.connect.mockClear();
});
afterEach(() => jest.useRealTimers());

it('ends an attempt that nobody has answered, which would keep the next one waiting', () => {
  const { close } = socket.io.engine.transport;
  lose('transport close');
  expect(close).not.toHaveBeenCalled();
  socket.emit('connect_error', new Error('timeout'));
  expect(close).toHaveBeenCalledTimes(1);
  socket.io.emit('close');
  expect(close).toHaveBeenCalledTimes(2);
});

it('tries again after pauses that grow, also when the server sends it away again and again', () => {
  const pauses = [];
  lose('io server disconnect');
  for (let count = 0; count < 7; count += 1) {
    const before = Date.now();
    while (attempts() === count) jest.advanceTimersByTime(SECOND / 2);
    pauses.push((Date.now() - before) / SECOND);
    // Failures alternate with connections that are closed at once. Neither resets the growth: the
    // fifth pause is 500 ms * 2 ** 4 = 8 s, the limit.
    if (count % 2) socket.emit('connect_error', new Error('-'));
    else {
      comeBack();
      lose('io server disconnect');
    }
  }
  expect(pauses).toEqual([0.5, 1, 2, 4, 8, 8, 8]);
  comeBack();
  // Any reason but the server's resets the count, so half a second is enough instead of 8.
  lose('transport close');
  jest.advanceTimersByTime(SECOND / 2);
  expect(attempts()).toBe(8);
});

it('comes back at once with the member or the network, but stays away when it is not wanted', () => {
  lose('transport close');
  mockReturnNetwork(false);
  expect(attempts()).toBe(1);
  mockShow('active');
  expect(attempts()).toBe(2);
  comeBack();
  mockReturnNetwork(false);
  expect(attempts()).toBe(2);
  // Another network ends even a connection that seems alive, then connects anew.
  mockReturnNetwork(true);
  expect(attempts()).toBe(3);
  comeBack();
  connection.disconnect();
  mockReturnNetwork(false);
  mockShow('background');
  jest.advanceTimersByTime(60 * SECOND);
  expect(attempts()).toBe(3);
  mockShow('active');
  expect(attempts()).toBe(4);
});
