/*
 * Plays rounds with a real clock, wallet and days, moving the clock by hand. A member is admitted
 * to a game and gets a pass, `begin` takes the price, and `end` turns the time played and the
 * points into a score and perhaps a prize.
 */
import { DAY, HOUR } from '@/core/time/units';
import { Clock } from './Clock';
import { Days } from './Days';
import { Games } from './Games';
import { games } from './gameList';
import type { Member } from './Member';
import { beginOf } from './spans';
import { Wallet } from './Wallet';

function open() {
  const clock = new Clock();
  const world = new Games(games, clock, new Days(clock), new Wallet(clock));
  const game = world.withId(1);
  const enter = (id: number, coin = 100) => {
    const member = { id, coin, country: 'GB' } as Member;
    return { member, pass: world.pass(world.admit(member, game)) };
  };
  return { clock, world, game, enter };
}

it('takes the price of a round once, and gives back a round that broke off', () => {
  const { clock, world, game, enter } = open();
  const { member, pass } = enter(7, 15);
  // A score of 50 by somebody else keeps the later 20 from winning a prize, which would change the
  // coins.
  world.add({ member: enter(8).member, game, score: 50 });
  world.begin(pass);
  expect(member.coin).toBe(5);
  // The page was closed, and opened again.
  const again = world.pass(world.admit(member, game));
  // Open rounds are kept by member and game, not by page, so the new pass finds the paid one.
  expect(world.price(again)).toBe(0);
  world.begin(again);
  expect(member.coin).toBe(5);
  clock.move(30_000);
  world.end(again, 20);
  expect(world.price(again)).toBe(10);
  expect(() => world.begin(again)).toThrow('insufficient cans');
  expect(member.coin).toBe(5);
});

it('finds the best of the day, without impossible results', () => {
  const { clock, world, enter } = open();
  // Twelve hours after the next London midnight, so the short rounds below all fall on one day.
  clock.move(beginOf.day(clock.now(), 1, 'Europe/London') + 12 * HOUR - clock.now());
  const play = (id: number, points: number, seconds: number) => {
    const { member, pass } = enter(id);
    world.begin(pass);
    clock.move(seconds * 1000);
    world.end(pass, points);
    // The first `end` closed the round, so this larger result is ignored.
    world.end(pass, points * 9);
    return member.coin;
  };
  // A round costs 10 cans, and the first place brings 20, once a day.
  expect(play(1, 25, 30)).toBe(110);
  // Prizes are remembered by member id, so the new member object with id 1 wins no second one: 100
  // - 10 = 90. Member 2 only equals 26, and a prize needs more.
  expect(play(1, 26, 30)).toBe(90);
  expect(play(2, 26, 30)).toBe(90);
  play(3, 999, 2);
  const { pass } = enter(3);
  expect(world.best(pass)).toMatchObject({ member: { id: 1 }, score: 26 });
  // Own results are matched by member object, and `enter` has just made a new one for id 3.
  expect(world.best(pass, true)).toBeUndefined();
  clock.move(DAY);
  expect(world.best(pass)).toBeUndefined();
});
