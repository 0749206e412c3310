/*
 * Puts a VipInfo into words: one text for the way up, one for how long the level lasts.
 */
import { commafy } from '@/core/wording';
import { Strings } from '@/i18n/Strings';
import { MaxVipLevel, VLevelName } from '@/ui/badges/vipLevels';
import type { VipInfo } from '../VipInfoFetcher';

/** What the member needs for the next level. */
export function nextLevelText({ vipBadgeLevel, nextStage }: VipInfo): string {
  // Levels count from 1 and names from index 0, so the own level is the index of the next name: 8
  // finds that of level 9. Past the last name there is none.
  const next = VLevelName[vipBadgeLevel];
  return next
    ? Strings.formatString(Strings.vlevelView_progressBarDesc, next, commafy(nextStage))
    : Strings.vipBadgeLevelView_reachHighestLevel;
}

/** How long the level holds, and what keeps or raises it. */
export function validityText(info: VipInfo): string | undefined {
  const { vipBadgeLevel, expiresAt, preservable, levelThreshold, distanceToNextLevel } = info;
  if (vipBadgeLevel === 0) return Strings.vlevelViewLevelDesc3;
  if (!expiresAt) return undefined;
  const fill = (text: string, likes: number) =>
    Strings.formatString(text, expiresAt, commafy(likes));
  // Comes before the check for the highest level, so a member there who can still keep it reads
  // the likes needed.
  if (preservable && levelThreshold > 0) return fill(Strings.vlevelViewLevelDesc2, levelThreshold);
  if (vipBadgeLevel === MaxVipLevel)
    return Strings.formatString(Strings.vlevelViewLevelDescMaxiumDesc, expiresAt);
  return preservable === undefined
    ? undefined
    : fill(Strings.vlevelViewLevelDesc1, distanceToNextLevel);
}
