/** @jest-environment node */
import { MINUTE } from '@/core/time/units';
import { beginOf } from '../world/spans';
import { World } from '../world/World';
import { zoneOf } from '../world/zones';
import { playGames } from './playGames';

it.each(['TW', 'IN', 'NP'])(
  'leaves no first place to be had for nothing as a day begins in %s',
  (country) => {
    const world = new World('http://localhost');
    const { clock, games, members, residents } = world;
    const [game] = games.all;
    if (!game) throw new Error('There is no game');
    residents.add(members.add());
    const member = members.add({ country });
    playGames(world);
    // Move takes a distance, not a moment, so the present is subtracted; this stops one minute
    // before the member's next local day.
    clock.move(beginOf.day(clock.now(), 1, zoneOf(member)) - MINUTE - clock.now());
    // Ends one minute into the new day; a score of that day can only come from a round playGames
    // scheduled.
    clock.move(2 * MINUTE);
    expect(games.best({ member, game })?.score).toBeGreaterThan(0);
    clock.stop();
  },
);
