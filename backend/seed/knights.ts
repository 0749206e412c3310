import { DAY } from '@/core/time/units';
import type { World } from '../world/World';

/** Days ago, and cans. */
const terms = [
  [58, 100],
  [40, 260],
  [25, 180],
  [11, 320],
  [2, 150],
] as const;

/** The hosts who are on air have been guarded for weeks. */
export function appointKnights(world: World): void {
  const { clock, knights, streams, residents } = world;
  const people = [...residents].filter((one) => !streams.of(one));
  streams.onAir.forEach(({ host }, place) => {
    for (const [turn, [days, price]] of terms.entries()) {
      const knight = people[(place * 3 + turn) % people.length];
      if (knight) knights.appoint(host, knight, price, clock.now() - days * DAY);
    }
  });
}
