import type { Picture } from './Picture';
import { flag, list, number, raw, serverRecord, text } from './serverRecord';

export const ClanRole = { President: 'president', Normal: 'normal' } as const;

/** A clan, or one row of a clan's member list: then `id`, `name`, `gender`, `picture` and `role` are the member's. */
export class Clan extends serverRecord({
  id: number('id'),
  name: text('name'),
  gender: flag('gender'),
  picture: raw<Picture>('picture'),
  asset: raw<unknown>('asset'),
  description: text('description'),
  userId: number('user_id'),
  groupId: number('group_id'),
  /** Each element maps to a `Clan` row. */
  members: list<unknown>('members'),
  groupPicture: raw<Picture>('group_picture'),
  groupRoom: raw<{ id: number }>('group_room'),
  activityAmount: number('activity_amount'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  badgeText: text('badge_text'),
  skinInfo: raw<ClanSkin>('skin_info'),
  levelSkinInfo: raw<ClanLevelSkin>('level_skin_info'),
  /** The requirements of each level; levels are texts here. */
  groupLevelInfo: list<{ level?: string; required_exp?: number }>('group_level_info'),
  /** One of `ClanRole`. */
  role: text('role'),
  ownerName: text('owner_name'),
  membersLimit: number('members_limit'),
  membersCount: number('members_count'),
}) {}

/** The clan badge beside a member's name. */
export interface ClanSkin {
  group_badge?: { text?: string; url?: string };
}

export interface ClanLevelSkin {
  level?: number;
  /** Its colours. */
  style?: string;
}
