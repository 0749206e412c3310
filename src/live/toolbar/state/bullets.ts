import type { User } from '@/models/User';
import { BadgeStyle, MaxVipLevel } from '@/ui/badges/vipLevels';
import type { BulletKind } from '../../messages/createBullets';

const VIP = 'vip';
/** The last kind is free for the highest levels. */
const FREE_PLACE = 2;
const LONGEST = 30;

/** Whether the kind at this index is free for the member. */
export const isFree = (place: number, me?: User) =>
  place === FREE_PLACE && Boolean(me?.checkVLevelPrivilege({ type: 'free_bullet_comment' }));

export const firstPlace = (me?: User) => (isFree(FREE_PLACE, me) ? FREE_PLACE : 0);

export const mayUse = ({ category, bullet_type }: BulletKind, me?: User) =>
  category !== VIP || Boolean(me?.checkVLevelPrivilege({ type: 'bullet_comment', bullet_type }));

export const longestBullet = (bullet?: BulletKind) => bullet?.text_limit ?? LONGEST;

/** Cuts a text to the limit, but never inside a character. */
export const fitting = (text: string, limit: number) =>
  text.length > limit ? text.slice(0, limit).replace(/[\uD800-\uDBFF]$/, '') : text;

/** The kind with the member's own colours, which noble levels have. */
export function dressed(bullet: BulletKind, me?: User): BulletKind {
  if (bullet.category !== VIP) return bullet;
  const level = Math.min(me?.vipBadgeLevel ?? 0, MaxVipLevel);
  const colours =
    me?.vLevelPrivilege?.bullet_linear_style?.[level] ?? BadgeStyle[level]?.linearBadgeColor;
  return colours
    ? { ...bullet, background_color: colours as BulletKind['background_color'] }
    : bullet;
}
