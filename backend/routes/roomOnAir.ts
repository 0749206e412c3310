import type { ApiRequest } from '../http/ApiRequest';
import { refuseApart } from '../world/meeting';
import { refuseEnded, type Stream } from '../world/Streams';

/** The live room in which the member wants to do something, if it is on air and its host may be met. */
export function roomOnAir({ world, me, text }: ApiRequest, id = text('room_history_id')): Stream {
  const stream = world.streams.withId(id);
  refuseEnded(stream);
  refuseApart(world, me, stream.host);
  return stream;
}
