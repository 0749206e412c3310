/** @jest-environment node */
import { io, type Socket } from 'socket.io-client';
import type { Member } from '../../world/Member';
import { isOfFriends } from '../../world/Rooms';
import { startService } from '../startService';

type Service = Awaited<ReturnType<typeof startService>>;
/**
 * One service for all tests: its clock, pool and residents carry over. A test that left somebody
 * waiting could give the next one an unexpected partner.
 */
let service: Service;
const sockets: Socket[] = [];

beforeAll(async () => {
  service = await startService();
});
afterAll(() => {
  for (const socket of sockets) socket.disconnect();
  service.stop();
});

/**
 * Each call makes a connection of its own, even for the same member, which lets a test play a
 * device that comes back. The list is there for closing them all at the end.
 */
function open(member: Member): Socket {
  const query = { 'api-token': member.token };
  const socket = io(service.origin, { query, transports: ['websocket'], forceNew: true });
  sockets.push(socket);
  return socket;
}
/**
 * Hears only what comes after the call, so it has to be set up before the step that causes the
 * event.
 */
const next = <T>(socket: Socket, event: string) =>
  new Promise<T>((resolve) => socket.once(event, resolve));

it('lets two strangers write to each other until the time is up', async () => {
  const { members, rooms, clock } = service.world;
  const [ann, bob] = [members.add({ name: 'Ann' }), members.add({ name: 'Bob' })];
  const [phone, other] = [open(ann), open(bob)];
  const matches = [phone, other].map((socket) =>
    next<{ roomId: number; endTime: number }>(socket, 'matched'),
  );
  // The token tells who joins, whatever the payload says.
  await phone.emitWithAck('join-pool', { userId: bob.id });
  // Ann already waits in the pool, so this request makes the pair and sends the match to both.
  await other.emitWithAck('join-pool', { userId: bob.id });
  const [match] = await Promise.all(matches);
  const room = rooms.of(ann, match?.roomId);
  expect(room.members).toContain(bob);
  const message = next(other, 'message');
  rooms.write(room, ann, 'message', { message: 'hi' });
  // The stranger stays anonymous: the sender's id is the negative room id and the name is masked.
  expect(await message).toEqual({
    message: 'hi',
    roomId: room.id,
    user: { id: -room.id, name: '＊＊＊' },
  });
  const left = next(phone, 'leave');
  await other.emitWithAck('leave', { userId: bob.id, roomId: room.id });
  expect(await left).toEqual({ roomId: room.id });
  // The full length of a conversation, so its end is now reached. A room counts as open only while
  // its end lies ahead.
  clock.move(180_000);
  expect(match?.endTime).toBeLessThanOrEqual(clock.now());

  // As friends they have read all but that they are.
  for (const member of [ann, bob]) rooms.decide(room, member, true);
  expect([ann, bob].map((member) => rooms.unread(room, member))).toEqual([1, 0]);
});

/** Two strangers who have just been brought together. */
async function meet() {
  const { members } = service.world;
  const [ann, bob] = [members.add({ name: 'Ann' }), members.add({ name: 'Bob' })];
  const [phone, other] = [open(ann), open(bob)];
  const matched = next<{ roomId: number }>(phone, 'matched');
  // Ann has to be waiting before Bob asks, so that his request finds her.
  await phone.emitWithAck('join-pool', {});
  await other.emitWithAck('join-pool', {});
  const { roomId } = await matched;
  return { ann, bob, phone, other, roomId };
}

it('tells again what a lost connection may have swallowed', async () => {
  const { ann, bob, other, roomId } = await meet();
  const { members, rooms } = service.world;
  const back = open(ann);
  const again = next(back, 'matched');
  // The room is still open and nobody has left it, so joining repeats the old match instead of
  // seeking a new partner.
  await back.emitWithAck('join-pool', {});
  expect(await again).toMatchObject({ roomId });

  // A member who has reported or blocked the stranger looks for another one.
  const third = members.add({ name: 'Cem' });
  await open(third).emitWithAck('join-pool', {});
  // From here Bob is no longer among those whom Ann may be paired with. Her next request passes
  // over their open room and takes Cem, who waits in the pool.
  service.world.relations.report(ann, [bob]);
  const better = next<{ roomId: number }>(back, 'matched');
  await back.emitWithAck('join-pool', {});
  expect(rooms.of(ann, (await better).roomId).members).toContain(third);
  await other.emitWithAck('leave', { roomId });
  // Bob has left the first room while its time still runs, so a new connection of Ann's is told so
  // as soon as it is served.
  expect(await next(open(ann), 'leave')).toEqual({ roomId });
});

it('tells a member that the stranger has gone, unless they come back in time', async () => {
  const { bob, phone, other, roomId } = await meet();
  const { clock } = service.world;
  const left: unknown[] = [];
  phone.on('leave', (room) => left.push(room));
  // Waits in real time, as sockets open and close outside the service's clock. Moving that clock
  // earlier would run ahead of the timers that a disconnect sets or calls off.
  async function isHere(is: boolean) {
    while (service.textSockets.has(bob) !== is) await new Promise((pass) => setTimeout(pass, 5));
  }

  other.disconnect();
  await isHere(false);
  const back = open(bob);
  await isHere(true);
  // The return called off the first timer. Had it survived, it would fire during the next 59
  // seconds, at 60 in all. The second loss starts a new 60 seconds, which end with the last step
  // of 1 second. That makes 119 seconds, so the conversation of 180 is still open.
  clock.move(59_000);
  back.disconnect();
  await isHere(false);
  clock.move(59_000);
  // Earlier news has come by then.
  await phone.emitWithAck('join-pool', {});
  expect(left).toEqual([]);
  clock.move(1_000);
  // The acknowledgement comes after the news sent before it on the same connection, so the list is
  // complete when it is read.
  await phone.emitWithAck('join-pool', {});
  expect(left).toEqual([{ roomId }]);

  // Bob was only reported gone and did not leave, so the conversation is still his to find.
  const late = open(bob);
  const again = next(late, 'matched');
  await late.emitWithAck('join-pool', {});
  expect(await again).toMatchObject({ roomId });
});

it('brings nobody to a friend, and leaves two who meet elsewhere meanwhile one conversation', async () => {
  const { members, residents, rooms, clock } = service.world;
  const [ann, bob] = [members.add({ name: 'Ann' }), members.add({ name: 'Bob' })];
  const friend = members.add({ name: 'Cem' });
  residents.add(friend);
  rooms.befriend(ann, friend);
  const phone = open(ann);
  const matched = next<{ roomId: number }>(phone, 'matched');
  await phone.emitWithAck('join-pool', {});
  // Goes past the 4 seconds after which a resident would come. Cem is one, but already has a room
  // with Ann.
  clock.move(5_000);
  // Keeps Cem from turning up as a resident in the next test.
  residents.delete(friend);
  await open(bob).emitWithAck('join-pool', {});
  const { roomId } = await matched;
  expect(rooms.of(ann, roomId).members).toContain(bob);

  const own = rooms.befriend(ann, bob);
  // Both say yes in the random room although they already have one as friends; only that earlier
  // room may count as theirs afterwards.
  for (const member of [ann, bob]) rooms.decide(rooms.of(ann, roomId), member, true);
  const shared = rooms.all.filter((room) => isOfFriends(room) && room.members.includes(bob));
  expect(shared).toEqual([own]);
});

it('brings a resident to a member who waits alone, who also wants to be friends', async () => {
  const { members, residents, clock, rooms } = service.world;
  const [ann, rain] = [members.add({ name: 'Anna' }), members.add({ name: 'Rain' })];
  residents.add(rain);
  const phone = open(ann);
  const matched = next<{ roomId: number }>(phone, 'matched');
  await phone.emitWithAck('join-pool', {});
  clock.move(5_000);
  const room = rooms.of(ann, (await matched).roomId);
  // Rain says yes 182 seconds after the pairing: 180 of conversation and 2 to decide. With that
  // passed, Ann's yes is the one still needed.
  clock.move(190_000);
  rooms.decide(room, ann, true);
  expect(rooms.areFriends(ann, rain)).toBe(true);
});
