/** @jest-environment node */
import { EventEmitter } from 'node:events';
import type { Socket } from 'socket.io';
import { World } from '../world/World';
import { Connections } from './Connections';

it('keeps the latest news for a device that is away, as many as it takes', () => {
  const { members, clock } = new World('http://localhost');
  clock.stop();
  const member = members.add({});
  const connections = new Connections();
  // The mocked `emit` replaces the emitter's own and never answers, so news stays unheard, and
  // `leave` must borrow the prototype's `emit`.
  const connect = () => {
    const emit = jest.fn();
    const events = new EventEmitter();
    const socket = { connected: true, handshake: { query: {} }, emit };
    connections.open(member, Object.assign(events, socket) as unknown as Socket);
    return { emit, leave: () => EventEmitter.prototype.emit.call(events, 'disconnect') };
  };
  // News is kept only for devices that have connected before.
  connect().leave();
  const told = (count: number) => {
    for (let id = 1; id <= count; id += 1) connections.deliver(member, 'hangup', { id });
    const { emit, leave } = connect();
    leave();
    return emit.mock.calls.map(([, { id }]) => id);
  };
  expect(told(40)).toHaveLength(40);
  // The 40 unanswered ones are still kept, so 100 compete for 50 places: ids 11 to 60 of the
  // second round win.
  expect(told(60)).toEqual(Array.from({ length: 50 }, (_, place) => place + 11));
});
