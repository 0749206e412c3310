/*
 * Shows a host's current knight in the host's room, together with the decorations that come with
 * the place. The same function serves rooms as they open and rooms whose knight changes. It writes
 * null where there is no knight, which clears what a former one left behind.
 */
import { memberRecord } from '../../records/member';
import type { Stream } from '../../world/Streams';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';
import { nodeOf } from './rooms';

/** The knights' decorations in the room that they guard. */
const equipment = (address: (path: string) => string) => ({
  background_color: 'rgba(90, 62, 12, 0.75)',
  border_color: ['#FFE190', '#A78C56'],
  join_effect: address('/pictures/decoration/join-knight.webp'),
  avatar_border: 'img_profile_frame_knight',
});

/** Shows in each live room who guards its host. */
export function keepKnights(world: World, live: Database): void {
  const show = (stream: Stream) => {
    const { host } = stream;
    const node = nodeOf(stream);
    const { knight, isEquipped } = world.knights.current(host) ?? {};
    const { name, gender, profile_picture } = knight ? memberRecord(world, host, knight) : {};
    const record = knight && { id: knight.id, name, gender, profile_picture };
    // One update covers all three paths, so nobody sees a new knight with the old one's flag.
    live.update({
      [`${node}/knight_user`]: record ?? null,
      [`${node}/knight_decoration`]: knight ? equipment(world.files.address) : null,
      // A new knight puts the equipment on themselves.
      [`${node}/knight_skin_flag`]: Boolean(isEquipped),
    });
  };
  // Covers rooms that open later, too, so a knight won while the host was away appears with the
  // next room.
  world.streams.each(show);
  world.events.on('knight', ({ host }) => {
    const stream = world.streams.of(host);
    if (stream) show(stream);
  });
}
