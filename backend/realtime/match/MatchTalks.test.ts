/** @jest-environment node */
import { io, type Socket } from 'socket.io-client';
import type { Member } from '../../world/Member';
import { startService } from '../startService';

type Service = Awaited<ReturnType<typeof startService>>;
let service: Service;
const sockets: Socket[] = [];

// One service and one clock serve all tests here, so each test makes its own members through
// `meet` and counts time from wherever the clock stands.
beforeAll(async () => {
  service = await startService();
});
afterAll(() => {
  for (const socket of sockets) socket.disconnect();
  service.stop();
});

/** One window of the app; all windows of a device go by its name. */
function open({ name, token }: Member): Socket {
  // The device is named after the member, so opening twice for Ann gives two windows of one phone,
  // each with its own connection.
  const query = { token, device_token: `${name}’s phone` };
  const socket = io(service.origin, { query, transports: ['websocket'], forceNew: true });
  sockets.push(socket);
  return socket;
}

/**
 * Bob is the observer: his window collects the hangups and asks whether Ann has left. His answer
 * travels on the same connection as the hangups, so after awaiting `isLeft` those sent earlier
 * have arrived too.
 */
function meet() {
  const { members, mates } = service.world;
  const [ann, bob] = [members.add({ name: 'Ann' }), members.add({ name: 'Bob' })];
  const { id } = mates.create(ann, bob);
  const partner = open(bob);
  const hangups: unknown[] = [];
  partner.on('hangup', (news) => hangups.push(news));
  const isLeft = async () => (await partner.emitWithAck('check_online', { mate_id: id })).leave;
  return { ann, bob, id, partner, hangups, isLeft };
}

async function close(socket: Socket, isLeft: () => Promise<boolean>) {
  socket.disconnect();
  // The service notices a lost connection a little later in real time, which its own clock does
  // not measure. Asking until Ann counts as gone keeps the tests from moving that clock too early.
  while (!(await isLeft())) await new Promise((resolve) => setTimeout(resolve, 5));
}

it('hangs up for a window that was closed while another one of the same device is open', async () => {
  const { ann, id, hangups, isLeft } = meet();
  const [talking, other] = [open(ann), open(ann)];
  await talking.emitWithAck('join_room', { mateId: id });
  // The answer proves that the second window is connected before the first one closes.
  await other.emitWithAck('has_call', {});
  expect(await isLeft()).toBe(false);
  await close(talking, isLeft);
  service.world.clock.move(30_000);
  // Asked for its timing, not its result: it lets the hangup reach Bob before the list is
  // compared.
  await isLeft();
  expect(hangups).toEqual([{ id }]);
});

it('waits for a window that comes back with another connection', async () => {
  const { ann, id, hangups, isLeft } = meet();
  const talking = open(ann);
  await talking.emitWithAck('join_room', { mateId: id });
  await close(talking, isLeft);
  // The new connection names the match that it belongs to, and this has to happen before the 30
  // seconds are over.
  await open(ann).emitWithAck('check_online', { mate_id: id });
  service.world.clock.move(30_000);
  expect(await isLeft()).toBe(false);
  expect(hangups).toEqual([]);
});

it('ends a match whose member is in the next one, and not that one by what is still heard of the first', async () => {
  const { ann, id, hangups, isLeft } = meet();
  const { members, mates } = service.world;
  const next = mates.create(ann, members.add({ name: 'Cleo' }));
  // The service does not know yet that this app was ended.
  const [ended, phone] = [open(ann), open(ann)];
  await ended.emitWithAck('join_room', { mateId: id });
  expect(await isLeft()).toBe(false);
  const news: unknown[] = [];
  phone.on('hangup', (one) => news.push(one));
  // Joining the next match ends the first, for Bob as well as for Ann's own phone.
  await phone.emitWithAck('join_room', { mateId: next.id });
  expect(await isLeft()).toBe(true);
  // The old window still speaks of the first match. The phone's question after it gives a wrong
  // hangup of the next match time to show up in `news`.
  await ended.emitWithAck('check_online', { mate_id: id });
  await phone.emitWithAck('check_online', { mate_id: next.id });
  expect([hangups, news]).toEqual([[{ id }], [{ id }]]);
});

it('ends no call of new friends by an end of their first talk that is told again', async () => {
  const { ann, bob, id, partner, hangups, isLeft } = meet();
  const phone = open(ann);
  const hangUp = () => phone.emitWithAck('hangup', { mate_id: id });
  await phone.emitWithAck('join_room', { mateId: id });
  await hangUp();
  const mate = service.world.mates.of(ann, id);
  // Both say yes, which makes them friends, and the same match can then carry a call.
  for (const member of [ann, bob]) service.world.mates.decide(mate, member, true);
  await hangUp();
  expect(await isLeft()).toBe(false);
  await phone.emitWithAck('join_room', { mateId: id });
  await hangUp();
  expect(await isLeft()).toBe(true);
  // Two hangups for three requests: one for the first talk, one for the later call, none for the
  // repeated end between them.
  expect(hangups).toEqual([{ id }, { id }]);
  partner.disconnect();
});
