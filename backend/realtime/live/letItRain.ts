import { RAIN } from '../../seed/eventEffects';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Change, Database } from '../database/Database';

const SHOWER_MS = 60_000;

/** Whoever gives a resident's room the event's present makes it rain there for a while. Hosts' own apps do it themselves. */
export function letItRain({ clock, events, residents, streams }: World, live: Database): void {
  const watch = (stream: Stream) => {
    if (!residents.has(stream.host)) return;
    const node = `radio_room/${stream.id}`;
    let stop = () => {};
    live.listen(`${node}/messages_v2`, ({ a, b }: Change) => {
      if (a !== 'm') return;
      const gifts = Object.values(Object(b.d)).map((message) => Object(Object(message).gift).name);
      if (!gifts.includes(RAIN.use_event)) return;
      const [rain_type_v2] = RAIN.rain_types;
      const { amount, direction, use_event: name_id } = RAIN;
      live.set(`${node}/room_effect`, { name_id, rain_type_v2, amount, direction });
      stop();
      // A room without a record goes on as it was.
      stop = clock.after(SHOWER_MS, () =>
        live.set(`${node}/room_effect`, { name_id, rain_type_v2, amount: 0, direction }),
      );
    });
  };
  streams.onAir.forEach(watch);
  events.on('stream', ({ stream, onAir }) => onAir && watch(stream));
}
