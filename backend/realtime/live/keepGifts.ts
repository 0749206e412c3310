import type { World } from '../../world/World';
import type { Database } from '../database/Database';

const regions = ['en', 'zh', 'hk', 'jp', 'ko', 'th'];

/** Tells live rooms how far each member is with the gifts that grow, and of which gifts there are only a few left. */
export function keepGifts({ clock, events, files, gifts, streams }: World, live: Database): void {
  const count = () => {
    const remaining = [...gifts.remaining].map(([name, available]) => [name, { available }]);
    for (const region of regions)
      live.set(`radio_config/g_ban_present/${region}`, Object.fromEntries(remaining));
  };
  count();
  events.on('grown', ({ member }) =>
    live.set(`radio_room_users/${member.id}/upgradeGiftsCount`, { garden: gifts.growthOf(member) }),
  );
  events.on('limitedGift', ({ by, present, remaining }) => {
    count();
    if (remaining > 0) return;
    const timestamp = clock.now();
    for (const { id } of streams.onAir)
      live.push(`radio_room/${id}/broadcast_messages`, {
        ...{ type: 'g_ban_last_hit', timestamp, room_id: id },
        messageUUID: `${present.name}-${timestamp}`,
        text: `${by.name} has given the last ${present.gift_name}!`,
        url: files.address('/event/gifts'),
      });
  });
}
