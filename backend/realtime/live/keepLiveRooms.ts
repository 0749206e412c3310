import { MINUTE } from '@/core/time/units';
import { musicList } from '../../seed/music';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { nodeOf } from './rooms';

/** How long a host whose app has gone may come back. */
const AWAY_MS = 10 * MINUTE;

/** Writes the service's part of what live rooms share. */
export function keepLiveRooms(world: World, live: Database): void {
  const { events, streams } = world;

  live.set('radio_music', musicList(world.files.address));

  const followSeats = (stream: Stream) =>
    live.listen(`${nodeOf(stream)}/on_air`, () => {
      const entries = Object.entries(Object(live.read(`${nodeOf(stream)}/on_air`)));
      for (const [id, entry] of entries) {
        const member = world.members.withId(id);
        const { type } = Object(entry);
        if (member && type === 'raise_hand') stream.handsUp.add(member);
        if (member && (type === 'cancel' || type === 'reject')) stream.handsUp.delete(member);
      }
    });

  const followHost = (stream: Stream) => {
    let keep = () => {};
    const state = `${nodeOf(stream)}/online_state/online`;
    live.listen(state, () => {
      keep();
      if (live.read(state) === false) keep = world.clock.after(AWAY_MS, () => streams.end(stream));
    });
  };

  const followCamera = (stream: Stream) => {
    const info = `${nodeOf(stream)}/video_streaming_info`;
    live.listen(info, () => {
      stream.showsVideo = Object(live.read(info)).enabled === true;
    });
  };

  const open = (stream: Stream) => {
    const { host, likes } = stream;
    followSeats(stream);
    followHost(stream);
    live.set(`${nodeOf(stream)}/likes_count`, likes);
    // What a resident shows is known from the beginning.
    if (!world.residents.has(host)) followCamera(stream);
  };
  streams.each(open);
  events.on('stream', ({ stream, onAir }) => {
    if (!onAir) live.set(`${nodeOf(stream)}/host_left`, true);
  });
  events.on('streamLiked', ({ stream }) => live.set(`${nodeOf(stream)}/likes_count`, stream.likes));
}
