import { session } from '@/core/session/state';
import { pictureNamed } from '../images';
import { FIRST_NOBLE_LEVEL, MaxVipLevel } from './vipLevels';

/** The places where badges look different. Not the screen from which another one was opened. */
export const ViewFrom = {
  Forum: 'Forum',
  BulletComment: 'BulletComment',
  Live: 'Live',
} as const;
export type ViewFrom = keyof typeof ViewFrom;

/** The level on the badge, or 0 for none. Members who have turned levels off see no badges. */
export function shownVipLevel(level: number, viewFrom?: ViewFrom): number {
  const lowest = viewFrom === ViewFrom.Forum ? FIRST_NOBLE_LEVEL : 1;
  return session.user?.enableVLevel && level >= lowest ? Math.min(level, MaxVipLevel) : 0;
}

export const vipPicture = (level: number) => pictureNamed(`icon_vip_lv${level}`);
