/** @jest-environment node */
import { DAY } from '@/core/time/units';
import { populate } from '../seed/populate';
import { CLAN_MEMBERS } from './clanRules';
import type { Member } from './Member';
import { World } from './World';

let world: World;
beforeEach(() => {
  world = new World('http://localhost');
});
// A world has tasks waiting on its clock, the weekly badge run among them. Stopping drops them, so
// that none outlives its test.
afterEach(() => world.clock.stop());

const person = (fields = {}) => world.members.add({ name: 'Somebody', coin: 2000, ...fields });
const fields = { name: 'Night Owls', description: '' };
/**
 * Books activity without filling the treasury, so that a test can set the two apart: in the test
 * of `raise`, 500 of this still leaves the clan short of funds.
 */
const work = (from: Member, catnip: number) => world.book.write({ work: 'clan', from, catnip });

/**
 * Goes through `create`, which asks for neither level nor cans, so the leader still has all 2000.
 */
function clanOfTwo() {
  const [leader, other] = [person(), person()];
  const clan = world.clans.create(leader, fields);
  world.clans.join(clan, other);
  return { clan, leader, other };
}

it('asks for level and cans before somebody founds a clan, and takes them once', () => {
  expect(() => world.clans.found(person({ g_level: 9 }), fields)).toThrow('level 10');
  expect(() => world.clans.found(person({ g_level: 10, coin: 999 }), fields)).toThrow('cans');
  const founder = person({ g_level: 10, coin: 1000 });
  world.clans.found(founder, fields);
  // The founder has 0 cans by now, so the check for cans refuses before membership is looked at.
  expect(() => world.clans.found(founder, fields)).toThrow();
  expect([founder.coin, world.clans.all.length]).toEqual([0, 1]);
});

it('takes cans for a new name, and none for the same one again', () => {
  const { clan, leader } = clanOfTwo();
  world.clans.rename(clan, 'Early Birds');
  // The same name returns before the payment, so 500 of the 2000 are taken once, not twice.
  world.clans.rename(clan, 'Early Birds');
  expect([clan.name, leader.coin]).toEqual(['Early Birds', 1500]);
});

it('keeps a request that can’t be granted yet', () => {
  const { clan } = clanOfTwo();
  const guest = person();
  world.clans.apply(clan, guest);
  // Others may join while the request waits, as `join` withdraws only the requests of the one who
  // joins.
  while (clan.room.members.length < CLAN_MEMBERS) world.clans.join(clan, person());
  expect(() => world.clans.accept(clan, guest)).toThrow('full');
  expect(clan.applicants).toContain(guest);
  world.clans.leave(clan, clan.room.members[5] as never);
  world.clans.accept(clan, guest);
  expect(world.clans.of(guest)).toBe(clan);
  // Joining has removed the request, so there is nothing left to reject.
  expect(() => world.clans.reject(clan, guest)).toThrow('no longer open');
});

it('puts what is donated into the treasury, and counts it for the giver', () => {
  const { clan, leader, other } = clanOfTwo();
  // 0 and -5 fail the check in `donate`. 1.5 and 5000 get past it and have to be refused by the
  // wallet, before the treasury grows.
  for (const coin of [0, -5, 1.5, 5000]) {
    expect(() => world.clans.donate(clan, other, coin)).toThrow();
  }
  expect(() => world.clans.donate(clan, person(), 5)).toThrow('not in this clan');
  world.clans.donate(clan, other, 500);
  expect([clan.coin, other.coin, leader.coin]).toEqual([500, 1500, 2000]);
  expect([world.clans.activityOf(clan, other), world.clans.activity(clan)]).toEqual([500, 500]);
});

it('raises a clan for activity and cans from its treasury', () => {
  const { clan, leader } = clanOfTwo();
  expect(() => world.clans.raise(clan, 2)).toThrow('Threshold');
  work(leader, 500);
  expect(() => world.clans.raise(clan, 2)).toThrow('funds');
  clan.coin = 150;
  world.clans.raise(clan, 2);
  // The clan is on level 2 and would now accept only 3, so the repeat fails before any cans are
  // taken.
  expect(() => world.clans.raise(clan, 2)).toThrow('another level');
  expect([clan.level, clan.coin]).toEqual([2, 50]);
  expect(() => world.clans.raise(clan, 3)).toThrow('Threshold');
});

it('goes on under the oldest member, and is gone with the last one', () => {
  const { clan, leader, other } = clanOfTwo();
  const latest = person();
  world.clans.join(clan, latest);
  // The most active member does not succeed: the order of joining decides.
  work(latest, 900);
  world.clans.leave(clan, leader);
  expect(clan.president).toBe(other);
  world.clans.leave(clan, other);
  world.clans.leave(clan, latest);
  expect(world.clans.all).toEqual([]);
});

it('turns a week’s activity into the badge of the next one', () => {
  const { clan, other } = clanOfTwo();
  work(other, 600);
  expect(clan.badge).toBe(0);
  // Seven days cross a Monday from whatever day the test runs on, and the 600 then lie in the week
  // before.
  world.clock.move(7 * DAY);
  const { thisWeek } = world.clans;
  expect([clan.badge, world.clans.activity(clan, thisWeek), world.clans.activity(clan)]).toEqual([
    2, 0, 600,
  ]);
});

it('begins with clans that one can join, lead and look at', () => {
  populate(world);
  const { clans, members } = world;
  const named = (name: string) => members.all.find((member) => member.name === name);
  const led = clans.all.find(({ president }) => president === named('Charlie'));
  expect(led?.applicants.size).toBe(2);
  expect(clans.all.some(({ room }) => room.members.length === CLAN_MEMBERS)).toBe(true);
  expect(clans.of(named('Billie') as never)?.name).toBe('Night Owls');
});
