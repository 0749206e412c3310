/** @jest-environment node */

import { Database } from '../../realtime/database/Database';
import { World } from '../../world/World';
import { keepCompany } from './keepCompany';

/**
 * A world with five residents who share a language with the members made here, so each of them can
 * be a guest. The database reads the world's clock, and time moves only through `pass`.
 */
function setUp() {
  const world = new World('http://localhost');
  const { clock, members, residents, streams } = world;
  const live = new Database(clock.now);
  const speaks = { languages: [1], favor_languages: [1] };
  for (let count = 0; count < 5; count += 1) residents.add(members.add(speaks));
  const open = (host = members.add(speaks)) => streams.open(host, 'Tonight');
  const said = ({ id }: ReturnType<typeof open>) =>
    Object.values(Object(live.read(`radio_room/${id}/messages_v2`))).map((one) => Object(one).type);
  const pass = (seconds: number) => {
    for (let second = 0; second < seconds; second += 1) clock.move(1_000);
  };
  return { world, live, open, said, pass, member: () => members.add(speaks) };
}

it('brings guests to a host who is alone, the first of whom wants to speak', () => {
  const { world, live, open, said, pass } = setUp();
  keepCompany(world, live);
  const room = open();
  const node = `radio_room/${room.id}`;
  // Without this the first guest would not raise a hand.
  live.set(`${node}/on_air_feature`, true);
  // The guest joins at 20 seconds, writes at 25 and raises a hand at 30; the second would come at
  // 40.
  pass(31);
  expect(said(room)).toEqual(['join', 'message']);
  const [[id, hand] = []] = Object.entries(Object(live.read(`${node}/on_air`)));
  expect(hand).toMatchObject({ type: 'raise_hand' });
  // The test plays the host here and grants the seat.
  live.set(`${node}/on_air/${id}`, { ...Object(hand), type: 'get_ticket' });
  // Enough for the guests at 40 and 60 seconds, and for a fourth, who must not come.
  pass(120);
  expect(live.read(`${node}/on_air/${id}/type`)).toBe('on_mic');
  expect(room.audience.size).toBe(3);
  world.clock.stop();
});

it('hears nothing more of a guest whom the host has blocked', () => {
  const { world, live, open, said, pass } = setUp();
  keepCompany(world, live);
  const room = open();
  live.set(`radio_room/${room.id}/on_air_feature`, true);
  // One second after the first guest's arrival, before the greeting at 25 seconds and the hand at
  // 30.
  pass(21);
  const [first] = [...room.audience.values()];
  for (const guest of world.residents) world.relations.set('block', room.host, guest);
  pass(120);
  // Makes sure that a guest had come at all; otherwise the empty room below would prove little.
  expect(first && world.residents.has(first)).toBe(true);
  expect([said(room), room.audience.size, live.read(`radio_room/${room.id}/on_air`)]).toEqual([
    ['join'],
    0,
    null,
  ]);
  world.clock.stop();
});

it('leaves members among themselves, and writes in the rooms of residents while somebody listens', () => {
  const { world, live, open, said, pass, member } = setUp();
  const [resident] = world.residents;
  // A member's room that gets a listener, a resident's room, and one that is ended. All are open
  // before `keepCompany` starts.
  const rooms = [open(), open(resident), open()] as const;
  keepCompany(world, live);
  const [busy, hosted, ended] = rooms;
  world.streams.join(busy, member());
  world.streams.end(ended);
  pass(40);
  expect(rooms.map(said)).toEqual([[], [], []]);
  world.streams.join(hosted, member());
  // Seven pauses of ten seconds: the sixth line is the one that flies.
  pass(70);
  expect(new Set(said(hosted))).toEqual(new Set(['message', 'BulletComment']));
  expect([said(busy), said(ended)]).toEqual([[], []]);
  world.clock.stop();
});
