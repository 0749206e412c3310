import { ApiClient } from '@/api/ApiClient';
import type { VIPBadgeInfo } from '@/models/VIPBadgeInfo';
import { MaxVipLevel } from '@/ui/badges/vipLevels';
import { shareBetween } from './state/shareBetween';

/** The last day on which the level holds, or nothing where the service names none. */
function lastDay(expiresAt = ''): string {
  const date = new Date(expiresAt);
  return Number.isNaN(date.getTime()) ? '' : date.toISOString().slice(0, 10);
}

/** The member's VIP level as it is shown, also from the news that a live room receives. */
export function parseVipInfo(record: VIPBadgeInfo) {
  const { vipBadgeLevel, currentStage, startStage, nextStage, levelThreshold } = record;
  const likes = currentStage || 0;
  const start = startStage || 0;
  const next = nextStage || 1;
  return {
    vipBadgeLevel: Math.min(vipBadgeLevel || 0, MaxVipLevel),
    expiresAt: lastDay(record.expiresAt),
    /** Likes that count towards the level. */
    currentStage: likes,
    /** Where the current level begins. */
    startStage: start,
    nextStage: next,
    /** Likes that are missing to keep the level, where it can be kept. */
    levelThreshold: levelThreshold ?? 0,
    preservable: record.preservable,
    levelProgress: shareBetween(start, likes, next),
    distanceToNextLevel: next - likes,
  };
}

export type VipInfo = ReturnType<typeof parseVipInfo>;

export async function fetchVIPInfoV2(): Promise<VipInfo> {
  const record = await ApiClient.sharedInstance().fetchVIPInfoV2();
  if (!record) throw new Error('The service has told nothing of the VIP level.');
  return parseVipInfo(record);
}
