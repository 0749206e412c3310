import { commafy } from '@/core/wording';
import type { StreamerLevelInfo } from '@/models/StreamerLevelInfo';
import { maxContractedStreamerLevel, maxStreamerLevel } from '@/ui/badges/streamerLevels';
import { shareBetween } from './shareBetween';

/** Cut to one decimal: 15.5K, 1.2M. */
export function shortCount(count = 0): string {
  const short = (unit: number) => Math.floor(count / (unit / 10)) / 10;
  if (count > 999_999) return `${short(1_000_000)}M`;
  return count > 999 ? `${short(1000)}K` : String(count);
}

/** How a streamer's likes lead to the next level; nothing at the highest one. */
export function streamerProgress(info: StreamerLevelInfo) {
  const { isContracted, streamerLevel = 0, streamerLikes = 0 } = info;
  if (streamerLevel >= (isContracted ? maxContractedStreamerLevel : maxStreamerLevel)) return;
  const target = info.nextCondition?.streamer_likes;
  return {
    share: shareBetween(info.currentCondition?.streamer_likes, streamerLikes, target),
    text: `${commafy(streamerLikes)}/ ${shortCount(target)}`,
  };
}
