import type { User } from '@/models/User';

/** The number of rooms above the banners. */
const BELT = 4;

/**
 * The layout of a live list in rows of two: pinned rooms at the top, then, if there are banners, a belt of rooms above
 * them, then all others. A single pinned room gets the first other one as its neighbour, unless it has the full width.
 */
export function layOutRooms(rows: readonly User[], hasBelt = false) {
  const pinned = rows.filter(({ isPinned }) => isPinned);
  const games = rows.filter(({ gameConfig }) => gameConfig);
  const others = rows.filter(({ isPinned, gameConfig }) => !isPinned && !gameConfig);
  const isWide = pinned.length === 1 && Boolean(pinned[0]?.isSuperPinStreamer);
  if (pinned.length % 2 === 1 && !isWide) pinned.push(...others.splice(0, 1));
  const belt = others.splice(0, hasBelt ? BELT : 0);
  return { pinned, isWide, belt, rest: [...games, ...others] };
}
