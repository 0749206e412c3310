/*
 * Turns a streamer's likes into a share for a bar and a text beside it, or undefined at the top
 * level, which depends on whether they are contracted.
 */
import { commafy, shortCount } from '@/core/wording';
import type { StreamerLevelInfo } from '@/models/StreamerLevelInfo';
import { maxContractedStreamerLevel, maxStreamerLevel } from '@/ui/badges/streamerLevels';
import { shareBetween } from './shareBetween';

/** How a streamer's likes lead to the next level; nothing at the highest one. */
export function streamerProgress(info: StreamerLevelInfo) {
  const { isContracted, streamerLevel = 0, streamerLikes = 0 } = info;
  if (streamerLevel >= (isContracted ? maxContractedStreamerLevel : maxStreamerLevel)) return;
  // May be missing; shareBetween then takes the end as 0 and the share is 0.
  const target = info.nextCondition?.streamer_likes;
  return {
    share: shareBetween(info.currentCondition?.streamer_likes, streamerLikes, target),
    text: `${commafy(streamerLikes)}/ ${shortCount(target)}`,
  };
}
