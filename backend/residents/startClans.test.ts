/** @jest-environment node */
import { populate } from '../seed/populate';
import type { Member } from '../world/Member';
import { World } from '../world/World';
import { answerInClans, startClanEvenings } from './startClans';

let world: World;
const named = (name: string) => world.members.all.find((one) => one.name === name) as Member;
beforeEach(() => {
  world = new World('http://localhost');
  populate(world);
  answerInClans(world);
});
afterEach(() => world.clock.stop());

it('accepts members who ask a resident, and answers in the clan', () => {
  const sam = named('Sam');
  const clan = world.clans.of(named('Noah')) as never;
  world.clans.apply(clan, sam);
  // Five seconds carry the clock past THINKING_MS, the 4 s after which a resident accepts and
  // greets.
  world.clock.move(5_000);
  const { room } = world.clans.of(sam) ?? {};
  expect(room?.entries.at(-1)?.message).toContain('Welcome, Sam!');
  world.clans.donate(clan, sam, 5);
  world.clock.move(5_000);
  expect(room?.entries.at(-1)?.message).toContain('Sam');
});

it('brings people to a clan that a member has founded', () => {
  const clan = world.clans.found(named('Sam'), { name: 'Quiet Corner', description: '' });
  world.clock.move(60_000);
  // The two finders apply after 15 s and 30 s, so a minute covers both.
  expect(clan.applicants.size).toBe(2);
});

it('talks and gives by itself only while a member is there', () => {
  startClanEvenings(world);
  const clan = world.clans.of(named('Billie'));
  const before = clan?.room.entries.length ?? 0;
  const pass = () => {
    // Four moves of 30 s give four rounds. These 120 s stay below AWAY_MS, so a member seen just
    // before counts as present throughout.
    for (let turn = 0; turn < 4; turn++) world.clock.move(30_000);
    return (clan?.room.entries.length ?? 0) - before;
  };
  expect(pass()).toBe(0);
  world.see(named('Billie'));
  expect(pass()).toBe(4);
  // Rounds are counted even while nobody is there: the first pass uses up turns 1 to 4, the second
  // runs 5 to 8. Only turn 6 is divisible by three, so it brings the gift.
  expect(clan?.room.entries.some(({ kind, id }) => kind === 'donation' && id > before)).toBe(true);
});
