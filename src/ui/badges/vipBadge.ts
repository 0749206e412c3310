import { session } from '@/core/session/state';
import { pictureNamed } from '../images';
import { FIRST_NOBLE_LEVEL, MaxVipLevel } from './vipLevels';

/** Where a badge is drawn, when that changes it. Not the place from which a screen was opened. */
export const ViewFrom = {
  Forum: 'Forum',
  BulletComment: 'BulletComment',
  Live: 'Live',
} as const;
export type ViewFrom = keyof typeof ViewFrom;

/** The level that the badge shows, or 0 for no badge. Whoever has switched levels off sees nobody's. */
export function shownVipLevel(level: number, viewFrom?: ViewFrom): number {
  const lowest = viewFrom === ViewFrom.Forum ? FIRST_NOBLE_LEVEL : 1;
  return session.user?.enableVLevel && level >= lowest ? Math.min(level, MaxVipLevel) : 0;
}

export const vipPicture = (level: number) => pictureNamed(`icon_vip_lv${level}`);
