/*
 * Builds the data about the sender from the member's face in the room, the session's user and the
 * decorations. Later entries of the result replace earlier ones of the same name, so the order of
 * the spreads matters.
 */
import { RewardParser } from '@/core/decorations/RewardParser';
import { session } from '@/core/session/state';
import type { Speaker } from '@/realtime/Speaker';
import { ownFace } from '../../room/roomFace';

/** The member's data for others, sent with each message. */
export function senderBlock(decorations: Partial<Speaker>, donatorsRanking: number): Speaker {
  const {
    id = '',
    name,
    vipBadgeLevel,
    gLevel,
    isAdmin,
    official,
    groupConfig,
  } = session.user ?? {};
  // A number counts as worn even when it is 0. Undefined, null, false and empty strings drop out,
  // so they can't overwrite the values set before them.
  const worn = Object.entries(decorations).filter(
    ([, value]) => typeof value === 'number' || Boolean(value),
  );
  return {
    ...ownFace(),
    id,
    name,
    vipBadgeLevel,
    gLevel,
    isAdmin,
    donatorsRanking,
    panelAvatarBorder: RewardParser.getSelectedRewards('streamer_avatar', id)[0]?.url ?? '',
    groupId: groupConfig?.group_id,
    groupBadge: groupConfig?.skin_info?.group_badge ?? {},
    ...(official && { official }),
    ...Object.fromEntries(worn),
  };
}
