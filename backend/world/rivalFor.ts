import type { Stream } from './Streams';
import type { World } from './World';

/** A resident host who is free for a contest. */
export const rivalFor = (
  { contests, residents, streams }: World,
  stream?: Stream,
): Stream | undefined =>
  streams.onAir.find(
    (other) => other !== stream && residents.has(other.host) && !contests.of(other),
  );
