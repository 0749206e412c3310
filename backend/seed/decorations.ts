import { LangReward } from '@/core/session/regions';
import type { World } from '../world/World';

/** What streamers have earned in campaigns of the past: badges beside their names, in every region. */
export function decorations({ members, files }: World) {
  const item = (id: number, emoji: string) => ({
    id,
    url: files.address(`/pictures/emoji/${emoji}.png`),
  });
  const earned = { badge: [item(1, 'star')], honor_badge: [item(2, 'sports-medal')] };
  const streamers = members.all.filter(({ is_streamer }) => is_streamer);
  const region = Object.fromEntries(streamers.map(({ id }) => [id, earned]));
  return Object.fromEntries(Object.values(LangReward).map((name) => [name, region]));
}
