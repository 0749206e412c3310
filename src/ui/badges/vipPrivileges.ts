import type { MessageKey } from '@/i18n/languages';
import { Strings } from '@/i18n/Strings';
import type { User } from '@/models/User';
import { FIRST_NOBLE_LEVEL, VLevelName } from './vipLevels';

export interface VipPrivilege {
  key: string;
  /** The field of the member's `vLevelPrivilege` in which the server can set another level. */
  override: string;
  /** The default level that unlocks it. */
  level: number;
  name: MessageKey;
  /** The picture's name, without its ending: `h` when unlocked, `n` before. */
  icon: `icon_vip_feature_${number}_`;
}

const privilege = (
  key: string,
  override: string,
  level: number,
  name: MessageKey,
  icon: number,
): VipPrivilege => ({ key, override, level, name, icon: `icon_vip_feature_${icon}_` });

/** The privileges of VIP levels, in their order on the page. */
export const vipPrivileges: readonly VipPrivilege[] = [
  privilege('noble_badge', 'badge', 1, 'vipBadgeLevelView_nobleBadge', 1),
  privilege(
    'upload_streamer_background',
    'upload_streamer_background',
    5,
    'vipBadgeLevelView_uploadStreamerBackground',
    6,
  ),
  privilege(
    'special_bullet_comment',
    'special_bullet',
    6,
    'vipBadgeLevelView_specialBulletComment',
    2,
  ),
  privilege('noble_gift', 'noble_gift', 6, 'vipBadgeLevelView_nobleGift', 9),
  privilege('topup_discount', 'topup_discount', 7, 'vipBadgeLevelView_topupDiscount', 3),
  privilege('hide_badge', 'hide_v_level', 8, 'vipBadgeLevelView_hideBadge', 4),
  privilege('avatar_extension', 'avatar_extension', 8, 'vipBadgeLevelView_avatarExtension', 7),
  privilege('join_animation', 'joinAnimation', 8, 'vipBadgeLevelView_joinAnimation', 12),
  privilege('silent_join', 'silent_join', 9, 'vipBadgeLevelView_silentJoin', 5),
  privilege(
    'free_bullet_comment',
    'free_bullet_comment',
    10,
    'vipBadgeLevelView_freeBulletComment',
    10,
  ),
  privilege('customized_gift', 'customized_gift', 10, 'vipBadgeLevelView_customizedGift', 11),
];

/** The VIP level at which the member gets it. */
export function requiredLevel({ override, level }: VipPrivilege, member?: User): number {
  const levels: { readonly [field: string]: unknown } = member?.vLevelPrivilege ?? {};
  return Number(levels[override]) || level;
}

const best = [
  'noble_badge',
  'special_bullet_comment',
  'join_animation',
  'free_bullet_comment',
  'customized_gift',
];

/** The privileges that live rooms announce when a member reaches a level. */
const privilegesInLiveRoom: Readonly<Partial<Record<number, readonly string[]>>> = {
  1: ['noble_badge'],
  2: ['noble_badge'],
  3: ['noble_badge'],
  4: ['noble_badge'],
  5: ['noble_badge', 'upload_streamer_background'],
  6: ['noble_badge', 'special_bullet_comment', 'noble_gift'],
  7: ['noble_badge', 'topup_discount', 'hide_badge'],
  8: ['noble_badge', 'special_bullet_comment', 'avatar_extension', 'join_animation'],
  9: ['noble_badge', 'special_bullet_comment', 'join_animation', 'silent_join'],
  10: best,
  11: best,
};

/** The name in live rooms. Some contain the level, with a space where the language has one. */
function nameInLiveRoom({ key, name }: VipPrivilege, level: number): string {
  const rank = VLevelName[level - 1] ?? '';
  const badge = Strings.vipBadgeLevelView_badge;
  if (key === 'noble_badge')
    return level < FIRST_NOBLE_LEVEL ? Strings.vipBadgeLevelView_levelBadge : rank + badge;
  const isRanked = key === 'special_bullet_comment' || key === 'join_animation';
  return isRanked ? `${rank}${badge.startsWith(' ') ? ' ' : ''}${Strings[name]}` : Strings[name];
}

/** The privileges to announce in the live room when the member reaches a level. */
export const privilegesReached = (level: number) =>
  vipPrivileges
    .filter(({ key }) => privilegesInLiveRoom[level]?.includes(key))
    .map((one) => ({ key: one.key, icon: one.icon, name: nameInLiveRoom(one, level) }));
