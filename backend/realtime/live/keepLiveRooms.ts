import { MINUTE } from '@/core/time/units';
import { musicList } from '../../seed/written/music';
import { ABSENCE_MS } from '../../world/Attendance';
import { isListening, type Stream, viewersIn } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { follow, nodeOf } from './rooms';
import { hasPlace, seatsIn } from './seatBy';

/** More lines than any device asks for. */
const KEPT_LINES = 100;

/** How long a host whose app has gone, or has never come, may stay away. */
const AWAY_MS = 10 * MINUTE;

/** By then no device shows a room any more that has ended. */
const FAREWELL_MS = 10 * MINUTE;

/** Writes the service's part of what live rooms share. */
export function keepLiveRooms(world: World, live: Database): void {
  const { events, members, streams } = world;

  live.set('radio_music', musicList(world.files.address));

  /** A member who loses the place there loses the microphone, too. */
  const followSeats = (stream: Stream) =>
    follow(live, stream, 'on_air', () => {
      const { handsUp, speakers } = stream;
      const seats = seatsIn(live, stream);
      for (const [id, entry] of Object.entries(seats)) {
        const member = members.withId(id);
        if (member && Object(entry).type === 'raise_hand') handsUp.add(member);
      }
      for (const member of new Set([...handsUp, ...speakers])) {
        if (hasPlace(seats[member.id])) continue;
        handsUp.delete(member);
        speakers.delete(member);
      }
    });

  const followTalk = (stream: Stream) => {
    for (const list of ['messages', 'messages_v2', 'broadcast_messages']) {
      const place = `${nodeOf(stream)}/${list}`;
      follow(live, stream, list, () => live.keepNewest(place, KEPT_LINES));
    }
  };

  const followHost = (stream: Stream) => {
    let keep = () => {};
    const state = 'online_state/online';
    follow(live, stream, state, () => {
      keep();
      if (live.read(`${nodeOf(stream)}/${state}`) !== true)
        keep = world.clock.after(AWAY_MS, () => streams.end(stream));
    });
  };

  const followCamera = (stream: Stream) => {
    const info = 'video_streaming_info';
    follow(live, stream, info, () => {
      stream.showsVideo = Object(live.read(`${nodeOf(stream)}/${info}`)).enabled === true;
    });
  };

  const count = (stream: Stream) =>
    live.set(`${nodeOf(stream)}/concurent_users`, viewersIn(stream));

  /** Removes records of those who have left, which would pile up. */
  const forget = (place: string) => {
    if (live.read(place) !== null) live.set(place, null);
  };

  const countLikes = (stream: Stream) =>
    live.set(`${nodeOf(stream)}/likes_count`, world.book.likesIn(stream));

  const open = (stream: Stream) => {
    followSeats(stream);
    followTalk(stream);
    followHost(stream);
    count(stream);
    countLikes(stream);
    // A resident's camera never changes.
    if (!world.residents.has(stream.host)) followCamera(stream);
  };
  streams.each(open);
  events.on('stream', ({ stream, onAir }) => {
    if (onAir) return;
    live.set(`${nodeOf(stream)}/host_left`, true);
    world.clock.after(FAREWELL_MS, () => live.set(nodeOf(stream), null));
  });
  events.on('booked', ({ stream, likes }) => {
    if (stream && likes > 0) countLikes(stream);
  });
  events.on('audience', ({ stream, leaver }) => {
    count(stream);
    if (!leaver) return;
    forget(`${nodeOf(stream)}/on_air/${leaver.id}`);
    world.clock.after(ABSENCE_MS, () => {
      if (!isListening(stream, leaver)) forget(`${nodeOf(stream)}/concurent_user_id/${leaver.id}`);
    });
  });
}
