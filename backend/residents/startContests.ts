import { MINUTE } from '@/core/time/units';
import { rivalFor } from '../world/rivalFor';
import type { World } from '../world/World';

const FIRST = 5 * MINUTE;
const PAUSE = 15 * MINUTE;

/** Now and then two residents compete, so that their guests see it. */
export function startContests(world: World): void {
  const { clock, contests } = world;
  const next = () => {
    clock.after(PAUSE, next);
    const one = rivalFor(world);
    const other = one && rivalFor(world, one);
    if (one && other) contests.begin(one, other);
  };
  clock.after(FIRST, next);
}
