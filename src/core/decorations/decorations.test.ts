import { User } from '@/models/User';
import { storage } from '@/platform/storage';
import { AppCenter } from '../AppCenter';
import type { RewardRecord } from './LiveReward';
import { RewardParser } from './RewardParser';

const item = (id: number) => ({ id, url: `${id}.png` });

const signIn = (id: number, owned: RewardRecord, favorLanguages = [1]) => {
  AppCenter.user = Object.assign(new User(), { id, favorLanguages });
  AppCenter.config = {};
  AppCenter.liveReward = { en: { [id]: owned } };
};

beforeEach(() => {
  localStorage.clear();
  AppCenter.appLiveCustomReward = {};
});

describe('badges beside names', () => {
  it('follow the rewards, then each change of one member', () => {
    signIn(7, { badge: [item(1), item(2)], honor_badge: [item(3), item(4)] });
    AppCenter.config = RewardParser.rewardParser();
    expect(AppCenter.getUserCampaignBadgeKey(7)).toBe('2.png');
    expect(AppCenter.getCampaignRoomBadge(7)).toEqual(['3.png', '4.png']);

    AppCenter.config = RewardParser.liveRewardListenParser(7, { user_badge: [item(5)] });
    AppCenter.config = RewardParser.liveRewardListenParser(7, { frames: [item(6)] });
    expect(AppCenter.getUserCampaignBadgeKey(7)).toBe('2.png');
    expect(AppCenter.getCampaignRoomBadge(7)).toEqual(['5.png']);
  });

  it('are none in a language without a region', () => {
    signIn(7, { badge: [item(1)] }, [19]);
    AppCenter.config = RewardParser.rewardParser();
    expect(AppCenter.shouldShowCampaignBadge(7)).toBe(false);
    expect(AppCenter.getUserLiveReward(7)).toEqual({});
  });
});

describe('chosen decorations', () => {
  it('are drawn when they are owned, whether ids are numbers or texts', () => {
    signIn(7, { frames: [item(7), item(9)], streamer_badge: [item(1), item(2), item(3)] });
    expect(AppCenter.shouldShowFrame(7)).toBe(false);
    AppCenter.appLiveCustomReward = { en: { 7: { frames: '9', streamer_badge: [3, 1] } } };
    expect(AppCenter.shouldShowFrame(7)).toBe(true);
    expect(AppCenter.getUserFrameKey(7)).toBe('9.png');
    expect(AppCenter.getStreamerCampaignBadge(7)).toEqual(['1.png', '3.png']);
  });

  it('begin with the last owned item of each kind that has no choice', async () => {
    signIn(7, { user_badge: [item(3), item(5)], frames: [item(1)], tag: [item(8), item(9)] });
    AppCenter.appLiveCustomReward = { en: { 7: { tag: 8 } } };
    await AppCenter.initLiveCustomReward();
    expect(AppCenter.getUserCustomRewardSetting(7)).toEqual({ user_badge: [5], frames: 1, tag: 8 });
    const stored = await storage.get('INIT_LIVE_CUSTOM_REWARD');
    expect(stored).toBe('{"1":{"user_badge":[5],"frames":1}}');
  });

  it('of one account do not reach the next, unless it owns them too', async () => {
    signIn(7, { frames: [item(1)], tag: [item(2)] });
    await AppCenter.initLiveCustomReward();
    signIn(8, { frames: [item(3)], tag: [item(2)] });
    await AppCenter.initLiveCustomReward();
    expect(AppCenter.getUserCustomRewardSetting(8)).toEqual({ tag: 2 });
  });
});
