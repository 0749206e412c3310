import { QUARTER } from '../world/spans';
import type { World } from '../world/World';

/** The residents' results on an ordinary day, game by game. */
const ordinaryResults = [
  [31, 24, 18],
  [22, 17, 9],
  [74, 62, 50],
];

/** Residents play first thing on each day, so that members have somebody to beat. */
export function playGames(world: World): void {
  const { games, clock, residents } = world;
  const players = [...residents];
  games.all.forEach((game, i) => {
    ordinaryResults[i]?.forEach((score, j) => {
      const member = players[(i * 5 + j * 3 + new Date(clock.now()).getUTCDate()) % players.length];
      if (member) games.add({ member, game, score });
    });
  });
  clock.after(QUARTER - (clock.now() % QUARTER), () => playGames(world));
}
