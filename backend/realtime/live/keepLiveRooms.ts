import { streamerInfo } from '../../records/levels';
import { musicList } from '../../seed/music';
import type { Member } from '../../world/Member';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { seatOf } from './hostRooms';

/** How long a host whose app has gone may come back. */
const AWAY_MS = 10 * 60_000;

const node = ({ id }: Stream) => `radio_room/${id}`;

/** A host's level, as the host's app writes it. */
function levelOf(world: World, host: Member) {
  const info = streamerInfo(world, host);
  return {
    streamerLevel: info.streamer_level,
    streamerLikes: info.streamer_likes,
    isContracted: info.is_contracted,
    currentCondition: info.current_condition,
    nextCondition: info.next_condition,
  };
}

/** The link under which others are led into the room. */
function shareLink({ links, files }: World, { id }: Stream): string {
  const code = `live${id}`;
  links.set(code, `pnType=radio_share_live&share_id=${id}`);
  return files.address(`/applinks/${code}`);
}

/** Writes the service's part of what live rooms share. */
export function keepLiveRooms(world: World, live: Database): void {
  const { events, streams } = world;

  live.set('radio_music', musicList(world.files.address));

  const followSeats = (stream: Stream) =>
    live.listen(`${node(stream)}/on_air`, () => {
      const entries = Object.entries(Object(live.read(`${node(stream)}/on_air`)));
      for (const [id, entry] of entries) {
        const member = world.members.withId(id);
        const { type } = Object(entry);
        if (member && type === 'raise_hand') stream.handsUp.add(member);
        if (member && (type === 'cancel' || type === 'reject')) stream.handsUp.delete(member);
      }
    });

  const followHost = (stream: Stream) => {
    let keep = () => {};
    const state = `${node(stream)}/online_state/online`;
    live.listen(state, () => {
      keep();
      if (live.read(state) === false) keep = world.clock.after(AWAY_MS, () => streams.end(stream));
    });
  };

  const followCamera = (stream: Stream) => {
    const info = `${node(stream)}/video_streaming_info`;
    live.listen(info, () => {
      stream.showsVideo = Object(live.read(info)).enabled === true;
    });
  };

  const open = (stream: Stream) => {
    const { host, title, likes, audience } = stream;
    followSeats(stream);
    followHost(stream);
    live.set(`${node(stream)}/likes_count`, likes);
    // A resident has no app that would write the host's part.
    if (!world.residents.has(host)) return followCamera(stream);
    live.update({
      [`${node(stream)}/topic`]: title,
      [`${node(stream)}/share_url`]: shareLink(world, stream),
      [`${node(stream)}/streamer_level`]: levelOf(world, host),
      [`${node(stream)}/concurent_users`]: audience.size,
      [`${node(stream)}/online_state`]: { online: true },
      [`${node(stream)}/on_air_feature`]: true,
      [`${node(stream)}/video_streaming_info`]: stream.showsVideo
        ? { enabled: true, users: { [host.id]: true } }
        : null,
      [`${node(stream)}/on_air/${host.id}`]: { ...seatOf(host), isHost: true, type: 'on_mic' },
    });
  };
  streams.onAir.forEach(open);
  events.on('stream', ({ stream, onAir }) => {
    if (onAir) open(stream);
    else live.set(`${node(stream)}/host_left`, true);
  });
  events.on('streamLiked', ({ stream }) => live.set(`${node(stream)}/likes_count`, stream.likes));
}
