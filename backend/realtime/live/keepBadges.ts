import { LangReward } from '@/core/session/regions';
import { wonBadges } from '../../seed/decorations';
import type { World } from '../../world/World';
import type { Database } from '../database/Database';

const listed = (badges: unknown): unknown[] => Object.values(Object(badges));

/** Puts the badges that members win or buy among their decorations, where they choose what to wear. */
export function keepBadges(world: World, live: Database): void {
  world.events.on('badges', ({ member }) => {
    for (const region of Object.values(LangReward)) {
      const place = `radio_rewards/${region}/${member.id}/user_badge`;
      const won = wonBadges(world, member, region);
      const isWon = (badge: unknown) => won.some(({ id }) => id === Object(badge).id);
      live.set(place, [...listed(live.read(place)).filter((badge) => !isWon(badge)), ...won]);
    }
  });
}
