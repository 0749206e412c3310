import type { Stream } from '../world/Streams';
import type { World } from '../world/World';

const MINUTE = 60_000;
const FIRST = 5 * MINUTE;
const PAUSE = 15 * MINUTE;

/** A resident host who is free for a contest. */
export const rivalFor = (
  { contests, residents, streams }: World,
  stream?: Stream,
): Stream | undefined =>
  streams.onAir.find(
    (other) => other !== stream && residents.has(other.host) && !contests.of(other),
  );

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
