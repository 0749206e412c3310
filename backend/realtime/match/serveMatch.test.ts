/** @jest-environment node */
import { io } from 'socket.io-client';
import { startService } from '../startService';

it.each([
  ['stops ringing when the app of the caller has ended', false],
  ['rings on for a caller whose connection is back', true],
])('%s', async (_, comesBack) => {
  const service = await startService();
  const { members, rooms, calls, clock } = service.world;
  const [ann, bob] = [members.add({ name: 'Ann' }), members.add({ name: 'Bob' })];
  const query = { token: ann.token, device_token: 'phone' };
  const open = () => io(service.origin, { query, transports: ['websocket'], forceNew: true });
  const phone = open();
  await phone.emitWithAck('has_call', {});
  const call = calls.place(rooms.befriend(ann, bob), ann, bob, { device: 'phone' });
  phone.disconnect();
  // The server learns of the lost connection on a later turn of the event loop. The clock may move
  // only after that, or the 15 seconds would pass before the timer that gives up the call is set.
  while (service.matchSockets.has(ann)) await new Promise(setImmediate);
  const next = comesBack ? open() : undefined;
  await next?.emitWithAck('has_call', {});
  // Reaches exactly the 15 seconds after which serveMatch looks for the device again.
  clock.move(15_000);
  expect(Boolean(call.endedAt)).toBe(!comesBack);
  next?.disconnect();
  service.stop();
});
