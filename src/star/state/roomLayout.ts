import type { User } from '@/models/User';

/** So many rooms stand above the banners between the rooms. */
const BELT = 4;

/**
 * Where the rows of a live list stand, two side by side: the pinned rooms at the top, a belt of rooms with banners below
 * where there are such banners, and all the rest. A pinned room without a neighbour gets the first of the others, unless
 * it is the one that fills the whole width.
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
