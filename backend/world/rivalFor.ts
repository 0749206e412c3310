import { mayMeet } from './meeting';
import type { Stream } from './Streams';
import type { World } from './World';

/** A resident host who is free for a contest. */
export const rivalFor = (world: World, stream?: Stream): Stream | undefined =>
  world.streams.onAir.find(
    (other) =>
      other !== stream &&
      world.residents.has(other.host) &&
      !world.contests.of(other) &&
      !(stream && !mayMeet(world, stream.host, other.host)),
  );
