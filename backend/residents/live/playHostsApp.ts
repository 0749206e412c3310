import type { Database } from '../../realtime/database/Database';
import { hearIn, nodeOf, seatOf } from '../../realtime/live/rooms';
import { roomLevel } from '../../records/levels';
import { RAIN } from '../../seed/eventEffects';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';

const SHOWER_MS = 60_000;

/** The link under which others are led into the room. */
function shareLink({ links, files }: World, { id }: Stream): string {
  const code = `live${id}`;
  links.set(code, `pnType=radio_share_live&share_id=${id}`);
  return files.address(`/applinks/${code}`);
}

/** A host's app writes a part of what everybody sees in the room. Residents have none, so it is written here. */
export function playHostsApp(world: World, live: Database): void {
  const { clock, events, residents, streams } = world;

  const open = (stream: Stream) => {
    const { host, title, showsVideo } = stream;
    const node = nodeOf(stream);
    live.update({
      [`${node}/topic`]: title,
      [`${node}/share_url`]: shareLink(world, stream),
      [`${node}/streamer_level`]: roomLevel(world, host),
      [`${node}/online_state`]: { online: true },
      [`${node}/on_air_feature`]: true,
      [`${node}/video_streaming_info`]: showsVideo
        ? { enabled: true, users: { [host.id]: true } }
        : null,
      [`${node}/on_air/${host.id}`]: { ...seatOf(host), isHost: true, type: 'on_mic' },
    });
  };

  /** The event's present makes it rain in the room for a while. */
  const letItRain = (stream: Stream) => {
    const [rain_type_v2] = RAIN.rain_types;
    const { amount, direction, use_event: name_id } = RAIN;
    const rain = { name_id, rain_type_v2, amount, direction };
    let stop = () => {};
    hearIn(live, stream, ({ gift }) => {
      if (gift?.name !== name_id) return;
      live.set(`${nodeOf(stream)}/room_effect`, rain);
      stop();
      // Without a record the rain would go on.
      stop = clock.after(SHOWER_MS, () =>
        live.set(`${nodeOf(stream)}/room_effect`, { ...rain, amount: 0 }),
      );
    });
  };

  streams.each((stream) => {
    if (!residents.has(stream.host)) return;
    open(stream);
    letItRain(stream);
  });

  // While two rooms compete, their seats rest.
  events.on('contest', ({ contest, step }) => {
    if (step !== 'begun' && step !== 'over') return;
    for (const stream of contest.streams.filter(({ host }) => residents.has(host)))
      live.set(`${nodeOf(stream)}/on_air_feature`, step === 'over');
  });
}
