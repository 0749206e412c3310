/*
 * Finds an event level from an amount and ascending thresholds.
 */
import type { RankLevelEvent } from '@/core/config/liveRooms';

/** A host's level in an event, and the next one. */
export function eventLevel(event: RankLevelEvent, catnip = 0) {
  const { thresholds, levelName, images, desc1, desc2 } = event;
  // For [0, 1000, 5000] and 1000 this is 2, so the level is 1; -1 means the last is reached.
  const above = thresholds.findIndex((needed) => needed > catnip);
  const level = Math.max(0, above < 0 ? thresholds.length - 1 : above - 1);
  return {
    catnip,
    desc1,
    desc2,
    levelName: levelName[level],
    nextLevelName: levelName[level + 1] ?? levelName[level],
    image: images[level],
    nextThresholds: thresholds[level + 1],
  };
}
