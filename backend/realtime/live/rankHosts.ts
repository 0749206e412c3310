import { MINUTE } from '@/core/time/units';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { nodeOf } from './rooms';

/** Tells every live room where its host stands among the others, and how far the next ones are. */
export function rankHosts({ clock, streams }: World, live: Database): void {
  const rank = () => {
    const order = [...streams.onAir].sort((a, b) => b.host.catnip - a.host.catnip);
    const timestamp = clock.now();
    order.forEach((stream, place) => {
      const { host } = stream;
      const ahead = order[place - 1]?.host.catnip ?? host.catnip;
      const behind = order[place + 1]?.host.catnip ?? 0;
      live.set(`${nodeOf(stream)}/hourly_ranking`, {
        current_ranking: place + 1,
        diff: Math.max(1, ahead - host.catnip),
        next_diff: Math.max(1, host.catnip - behind),
        updated_at: clock.text(),
        timestamp,
      });
    });
    clock.after(MINUTE, rank);
  };
  clock.after(MINUTE / 2, rank);
}
