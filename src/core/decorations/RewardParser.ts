import type { AppConfig } from '../config/AppConfig';
import { getConfigKeyWithFavorLanguages } from '../session/languages';
import { type Id, session } from '../session/state';
import { type Decoration, type DecorationKind, isChosen, type RewardRecord } from './LiveReward';
import { getUserCustomRewardSetting, getUserLiveReward } from './owned';

const urls = (items: Decoration[] = []) => items.map(({ url }) => url);

/** The configuration with the badges of every member of the region, for one look-up at each name that is drawn. */
function rewardParser(): AppConfig | undefined {
  const { config, liveReward } = session;
  if (!config || !liveReward) return config;
  const region = getConfigKeyWithFavorLanguages();
  const badges: Record<string, string> = {};
  const roomBadges: Record<string, string[]> = {};
  for (const [id, owned] of Object.entries((region && liveReward[region]) ?? {})) {
    const badge = urls(owned.badge).at(-1);
    if (badge) badges[id] = badge;
    if (owned.honor_badge?.length) roomBadges[id] = urls(owned.honor_badge);
  }
  return { ...config, radio_campaign_badge: badges, radio_campaign_room_badge: roomBadges };
}

/** The configuration after one member's decorations have changed. Kinds that the record lacks stay as they were. */
function liveRewardListenParser(memberId: Id, owned: RewardRecord): AppConfig | undefined {
  const { config, liveReward } = session;
  if (!config || !liveReward) return config;
  return {
    ...config,
    ...(owned.badge && {
      radio_campaign_badge: {
        ...config.radio_campaign_badge,
        [memberId]: urls(owned.badge).at(-1) ?? '',
      },
    }),
    ...(owned.user_badge && {
      radio_campaign_room_badge: {
        ...config.radio_campaign_room_badge,
        [memberId]: urls(owned.user_badge),
      },
    }),
  };
}

/** The owned items of a kind that the member has chosen. */
const getSelectedRewards = (kind: DecorationKind, memberId: Id): Decoration[] =>
  (getUserLiveReward(memberId)[kind] ?? []).filter(
    isChosen(getUserCustomRewardSetting(memberId)[kind]),
  );

export const RewardParser = {
  rewardParser,
  liveRewardListenParser,
  getSelectedRewards,
};
