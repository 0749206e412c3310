/*
 * Writes into each ranked host's room its place and the distance to its neighbours. Every run sets
 * the timer for the next one.
 */
import { MINUTE } from '@/core/time/units';
import { hourRanking } from '../../world/hourRanking';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { nodeOf } from './rooms';

/** Tells every live room where its host stands among the others, and how far the next ones are. */
export function rankHosts(world: World, live: Database): void {
  const { clock, streams } = world;
  const rank = () => {
    const order = hourRanking(world);
    const timestamp = clock.now();
    order.forEach(([host, catnip], place) => {
      const stream = streams.of(host);
      if (!stream) return;
      // The first is compared with itself and the last with 0. With 50, 30 and 30, the second
      // place gets a diff of 20 and a next_diff of 1, as neither falls below 1.
      const [, ahead] = order[place - 1] ?? [host, catnip];
      const [, behind] = order[place + 1] ?? [host, 0];
      live.set(`${nodeOf(stream)}/hourly_ranking`, {
        current_ranking: place + 1,
        diff: Math.max(1, ahead - catnip),
        next_diff: Math.max(1, catnip - behind),
        updated_at: clock.text(),
        timestamp,
      });
    });
    clock.after(MINUTE, rank);
  };
  clock.after(MINUTE / 2, rank);
}
