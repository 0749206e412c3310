/*
 * Looks up a member's decorations in the session, by the region of the signed-in member's
 * languages. Frames, tags and streamer badges join what is owned with what is chosen, while the
 * other badges come ready from the configuration. Without a region or an entry the results are
 * empty, never undefined.
 */
import { getConfigKeyWithFavorLanguages } from '../session/languages';
import { type Id, session } from '../session/state';
import { type ChoiceRecord, isChosen, type RewardRecord } from './LiveReward';

/** What a member owns in the region that the signed-in member sees. */
export function getUserLiveReward(memberId: Id): RewardRecord {
  const region = getConfigKeyWithFavorLanguages();
  return (region && session.liveReward?.[region]?.[memberId]) || {};
}

/** What a member has chosen there. */
export function getUserCustomRewardSetting(memberId: Id): ChoiceRecord {
  const region = getConfigKeyWithFavorLanguages();
  return (region && session.appLiveCustomReward[region]?.[memberId]) || {};
}

const chosenUrl = (kind: 'frames' | 'tag') => (memberId: Id) =>
  getUserLiveReward(memberId)[kind]?.find(isChosen(getUserCustomRewardSetting(memberId)[kind]))
    ?.url ?? '';

/**
 * An empty text as the choice means no frame, even if some are owned.
 */
export const shouldShowFrame = (memberId: Id) =>
  Boolean(
    getUserCustomRewardSetting(memberId).frames && getUserLiveReward(memberId).frames?.length,
  );
export const getUserFrameKey = chosenUrl('frames');
export const getUserCampaignTagKey = chosenUrl('tag');

export const getStreamerCampaignBadge = (memberId: Id): string[] =>
  (getUserLiveReward(memberId).streamer_badge ?? [])
    .filter(isChosen(getUserCustomRewardSetting(memberId).streamer_badge))
    .map(({ url }) => url);

/**
 * Reads the configuration, so a change to `session.liveReward` shows only after `RewardParser` has
 * built a new one.
 */
export const getUserCampaignBadgeKey = (memberId: Id) =>
  session.config?.radio_campaign_badge?.[memberId] ?? '';

export const getCampaignRoomBadge = (memberId: Id) =>
  session.config?.radio_campaign_room_badge?.[memberId] ?? [];
