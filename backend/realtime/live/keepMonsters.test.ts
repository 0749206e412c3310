/** @jest-environment node */
import { World } from '../../world/World';
import { Database } from '../database/Database';
import { keepMonsters } from './keepMonsters';

it('brings a monster to the rooms of its language, and its treasure to everybody there', () => {
  const world = new World('http://localhost');
  const { clock, members, monsters, streams } = world;
  const live = new Database(clock.now);
  // Two rooms share language 1 and the third has language 2, so it must notice nothing.
  const hosts = [1, 1, 2].map((language) => members.add({ favor_languages: [language] }));
  const [room, neighbour, foreign] = hosts.map((host) => streams.open(host, 'Tonight'));
  if (!room || !neighbour || !foreign) throw new Error('A room is missing');
  keepMonsters(world, live);
  const hunter = members.add({ name: 'Ann', coin: 150, pearl: 0 });
  const at = (stream: typeof room, child: string) => live.read(`radio_room/${stream.id}/${child}`);
  const heard = (stream: typeof room) =>
    Object.values(Object(at(stream, 'broadcast_messages'))).map((one) => Object(one).type);

  // The monster can be hit after 60 s; until then an attack fails with the same word as after its
  // end.
  const monster = monsters.send(1, { health: 110, wait: 60 });
  const hit = { by: hunter, room } as const;
  expect(() => monsters.attack(monster, { ...hit, attack: 'low_attack' })).toThrow('gone');
  clock.move(60_000);
  monsters.attack(monster, { ...hit, attack: 'high_attack' });
  // The high attack takes 100 of 110 health, which leaves 10 for the low one to finish.
  expect(live.read(`radio_monster_currentHp/${monster.id}`)).toBe(10);
  monsters.attack(monster, { ...hit, attack: 'low_attack' });
  expect(() => monsters.attack(monster, { ...hit, attack: 'low_attack' })).toThrow('gone');
  // The two blows that landed cost 110 of 150 coins together. The two refused ones cost nothing.
  expect(hunter.coin).toBe(40);
  // Both attacks came from the other room, yet the neighbour hears of them. The final blow is told
  // as the last hit alone.
  expect(heard(neighbour)).toEqual([
    'monster_notification_prepare',
    'monster_notification_start',
    'monster_high_attack_marquee',
    'monster_last_hit_marquee',
    'monster_report',
  ]);
  expect([heard(foreign), at(foreign, 'monster_chest')]).toEqual([[], null]);
  expect(at(neighbour, `monster_chest/${monster.id}`)).toHaveProperty('start_at');

  // The chest stays closed for a while after the victory; a minute later it opens.
  expect(() => monsters.open(monster, hunter)).toThrow('closed');
  clock.move(60_000);
  // An answer that got lost is asked for again.
  expect([monsters.open(monster, hunter), monsters.open(monster, hunter)]).toEqual([10, 10]);
  // Both calls returned 10, but the pearls were paid once.
  expect(hunter.pearl).toBe(10);
  clock.stop();
});
