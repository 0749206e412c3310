/** @jest-environment node */
import type { Member } from '../../world/Member';
import { startService } from '../startService';

type Service = Awaited<ReturnType<typeof startService>>;
let service: Service;
beforeEach(async () => {
  service = await startService();
});
afterEach(() => service.stop());

const add = (name: string, fields: Partial<Member> = {}) =>
  service.world.members.add({ name, coin: 1000, ...fields });
function onAir(name: string) {
  const stream = service.world.streams.open(add(name), `${name}'s room`);
  // Marks the host as online. Without this flag keepLiveRooms would end the room after ten minutes
  // and remove its node ten minutes later, so no test could move the clock by days and still have
  // the room.
  service.databases.live.set(`radio_room/${stream.id}/online_state/online`, true);
  return stream;
}
const read = (path: string) => service.databases.live.read(`radio_room/${path}`);
/**
 * A list that does not exist reads as null, which Object() turns into an empty object, so the
 * result is then []. The prefix drops announcements that do not concern contests.
 */
const typesIn = (room: number) =>
  Object.values(Object(read(`${room}/broadcast_messages`)))
    .map((one) => String(Object(one).type))
    .filter((type) => type.startsWith('stream_room_pk'));

it('lets a resident accept an invitation, and gives to both until the time is over', () => {
  const { world } = service;
  const [ann, mia] = [onAir('Ann'), onAir('Mia')];
  world.residents.add(mia.host);
  for (const name of ['Theo', 'Zoe']) world.residents.add(add(name));
  world.contests.invite(ann, mia);
  // Mia's host is a resident, so the test never calls accept: three seconds later the record
  // stands in the room, with the inviter at index 0.
  world.clock.move(3_000);
  const record = Object(read(`${ann.id}/pk_info`));
  expect(record).toMatchObject({
    users: { 0: { user_id: ann.host.id, room_name: ann.roomname }, 1: { user_id: mia.host.id } },
  });
  expect(Date.parse(record.end_at) - Date.parse(record.start_at)).toBe(180_000);

  world.clock.move(15_000);
  expect(read(`${mia.id}/pk_info`)).toMatchObject({ initialMainGift: 0, initialOtherGift: 0 });
  for (let i = 0; i < 3; i++) world.clock.move(8_000);
  expect(Object(read(`${ann.id}/gift_info`)).catnip_earned).toBeGreaterThan(0);
  expect(Object(read(`${mia.id}/gift_info`)).catnip_earned).toBeGreaterThan(0);

  // Closing 42 s after the invitation, before end_at, changes nothing. Another 180 s is a whole
  // contest's length, so the second call comes after the end, and both records are gone.
  world.contests.close(record.id, ann.host);
  expect(read(`${mia.id}/pk_info`)).not.toBeNull();
  world.clock.move(180_000);
  world.contests.close(record.id, ann.host);
  expect([read(`${ann.id}/pk_info`), read(`${mia.id}/pk_info`)]).toEqual([null, null]);
  expect(typesIn(ann.id)).toEqual([
    'stream_room_pk_notification_start',
    'stream_room_pk_notification_end',
  ]);
});

it('says why an invitation cannot be accepted', () => {
  const { contests, streams, clock } = service.world;
  const [ann, bob, cat] = [onAir('Ann'), onAir('Bob'), onAir('Cat')];
  // Looks up Ann's room anew at each call, so the last expectation hands over whatever streams.of
  // finds once her room has ended.
  const accept = () => contests.accept(bob, ann.host, streams.of(ann.host));
  const code = (value: number) => expect.objectContaining({ code: value });
  expect(accept).toThrow(code(2016));
  contests.invite(ann, bob);
  expect(() => contests.invite(ann, bob)).toThrow('You have invited this streamer.');
  // Ann is busy with Cat now, so the invitation to Bob is refused with 2017 instead of 2016.
  contests.begin(ann, cat);
  expect(accept).toThrow(code(2017));
  // Cat's leaving cuts the contest short: Ann's room gets this one notice and loses its record.
  streams.end(cat);
  expect(typesIn(ann.id)).toEqual(['stream_room_pk_notification_leave']);
  expect(read(`${ann.id}/pk_info`)).toBeNull();
  // After two minutes the invitation counts no more, and the code is the same as when there was
  // none.
  clock.move(120_000);
  expect(accept).toThrow(code(2016));
  streams.end(ann);
  expect(accept).toThrow(code(2015));
});

it('pairs two hosts who seek a contest', () => {
  const { contests } = service.world;
  const [ann, bob, cat] = [onAir('Ann'), onAir('Bob'), onAir('Cat')];
  contests.seek(ann);
  // If Ann were still seeking, Bob would be paired with her at once and the next expectation would
  // fail.
  contests.giveUp(ann);
  contests.seek(bob);
  expect(contests.of(bob)).toBeUndefined();
  contests.seek(cat);
  // The host who has waited longer comes first.
  expect(contests.of(bob)?.streams).toEqual([bob, cat]);
});

it('parts two hosts in both rooms as soon as one of them blocks the other', () => {
  const { contests, relations } = service.world;
  const [ann, bob] = [onAir('Ann'), onAir('Bob')];
  contests.begin(ann, bob);
  // Neither room ends through the block, so both hear of the parting, unlike when a host leaves.
  relations.set('block', ann.host, bob.host);
  for (const { id } of [ann, bob]) {
    expect(typesIn(id)).toEqual(['stream_room_pk_notification_leave']);
    expect(read(`${id}/pk_info`)).toBeNull();
  }
});

it('shows the highest bidder as the knight of a host, for seven days', () => {
  const { knights, clock } = service.world;
  const room = onAir('Ann');
  const [bob, cat] = [add('Bob'), add('Cat')];
  const refusal = expect.objectContaining({ code: 2005 });
  const shown = () => Object(read(`${room.id}/knight_user`)).name;

  // A first bid must reach 100.
  expect(() => knights.bid(room.host, bob, 90)).toThrow(refusal);
  knights.bid(room.host, bob, 100);
  expect([shown(), bob.coin]).toEqual(['Bob', 900]);
  // Nobody pays for a place that has changed since they looked.
  const free = { knight: 0, price: 100 };
  // Cat last saw an empty place at 100, but Bob holds it by now, so even 200 is refused.
  expect(() => knights.bid(room.host, cat, 200, free)).toThrow(refusal);
  // 100 merely equals Bob's bid; the next price is 110.
  expect(() => knights.bid(room.host, cat, 100)).toThrow(refusal);
  // Cat owns 1000 coins and cannot pay 1010.
  expect(() => knights.bid(room.host, cat, 1010)).toThrow(refusal);
  // What Cat saw matches this time. 1000 - 110 leaves 890 coins.
  knights.bid(room.host, cat, 110, { knight: bob.id, price: 110 });
  expect([shown(), cat.coin]).toEqual(['Cat', 890]);

  // 168 hours are the seven days of the term. Then no knight is shown and the price is back at
  // 100.
  clock.move(168 * 3600 * 1000);
  expect([shown(), knights.nextPrice(room.host)]).toEqual([undefined, 100]);
  // Who was outbid has not served the term.
  expect(knights.past(room.host).map(({ knight }) => knight.name)).toEqual(['Cat']);
});
