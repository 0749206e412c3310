/*
 * Checks how owned and chosen decorations in the session become what is drawn. `signIn` sets the
 * user, an empty configuration and the table of owned items. The tests then build badges with
 * `RewardParser` or choices with `initLiveCustomReward`, and read the result through the functions
 * of `owned`.
 */
import { User } from '@/models/User';
import { storage } from '@/platform/storage';
import { session } from '../session/state';
import { initLiveCustomReward } from './defaults';
import type { RewardRecord } from './LiveReward';
import {
  getCampaignRoomBadge,
  getStreamerCampaignBadge,
  getUserCampaignBadgeKey,
  getUserCustomRewardSetting,
  getUserFrameKey,
  getUserLiveReward,
  shouldShowFrame,
} from './owned';
import { RewardParser } from './RewardParser';

const item = (id: number) => ({ id, url: `${id}.png` });

/**
 * Leaves `appLiveCustomReward` and the storage alone, so a second sign-in within a test meets what
 * the first one left.
 */
const signIn = (id: number, owned: RewardRecord, favorLanguages = [1]) => {
  session.user = Object.assign(new User(), { id, favorLanguages });
  session.config = {};
  session.liveReward = { en: { [id]: owned } };
};

// Stored defaults would otherwise be taken over by the next test instead of being worked out from
// its own items.
beforeEach(() => {
  localStorage.clear();
  session.appLiveCustomReward = {};
});

describe('badges beside names', () => {
  it('follow the rewards, then each change of one member', () => {
    signIn(7, { badge: [item(1), item(2)], honor_badge: [item(3), item(4)] });
    session.config = RewardParser.rewardParser();
    expect(getUserCampaignBadgeKey(7)).toBe('2.png');
    expect(getCampaignRoomBadge(7)).toEqual(['3.png', '4.png']);

    // This record has no `badge`, so 2.png stays; the one with `frames` touches neither kind of
    // badge.
    session.config = RewardParser.liveRewardListenParser(7, { user_badge: [item(5)] });
    session.config = RewardParser.liveRewardListenParser(7, { frames: [item(6)] });
    expect(getUserCampaignBadgeKey(7)).toBe('2.png');
    expect(getCampaignRoomBadge(7)).toEqual(['5.png']);
  });

  it('are none in a language without a region', () => {
    signIn(7, { badge: [item(1)] }, [19]);
    session.config = RewardParser.rewardParser();
    expect(getUserCampaignBadgeKey(7)).toBe('');
    expect(getUserLiveReward(7)).toEqual({});
  });
});

describe('chosen decorations', () => {
  it('are drawn when they are owned, whether ids are numbers or texts', () => {
    signIn(7, { frames: [item(7), item(9)], streamer_badge: [item(1), item(2), item(3)] });
    expect(shouldShowFrame(7)).toBe(false);
    // The text '9' matches the id 9. The badges come in the order of the owned items, so the
    // choice [3, 1] gives 1, then 3.
    session.appLiveCustomReward = { en: { 7: { frames: '9', streamer_badge: [3, 1] } } };
    expect(shouldShowFrame(7)).toBe(true);
    expect(getUserFrameKey(7)).toBe('9.png');
    expect(getStreamerCampaignBadge(7)).toEqual(['1.png', '3.png']);
  });

  it('begin with the last owned item of each kind that has no choice', async () => {
    signIn(7, { user_badge: [item(3), item(5)], frames: [item(1)], tag: [item(8), item(9)] });
    // The chosen tag 8 stays, although 9 is the last one owned, and it is missing from the stored
    // defaults.
    session.appLiveCustomReward = { en: { 7: { tag: 8 } } };
    await initLiveCustomReward();
    expect(getUserCustomRewardSetting(7)).toEqual({ user_badge: [5], frames: 1, tag: 8 });
    const stored = await storage.get('INIT_LIVE_CUSTOM_REWARD');
    expect(stored).toBe('{"1":{"user_badge":[5],"frames":1}}');
  });

  it('do not bring back an effect that the member has replaced by another', async () => {
    signIn(7, { user_join: [item(1)], user_join_animation: [item(2)] });
    session.appLiveCustomReward = { en: { 7: { user_join_animation: 2 } } };
    await initLiveCustomReward();
    expect(getUserCustomRewardSetting(7)).toEqual({ user_join_animation: 2 });
  });

  it('of one account do not reach the next, unless it owns them too', async () => {
    signIn(7, { frames: [item(1)], tag: [item(2)] });
    await initLiveCustomReward();
    // The stored defaults are frame 1 and tag 2. Member 8 owns frame 3 instead, so only the tag is
    // taken over.
    signIn(8, { frames: [item(3)], tag: [item(2)] });
    await initLiveCustomReward();
    expect(getUserCustomRewardSetting(8)).toEqual({ tag: 2 });
  });
});
