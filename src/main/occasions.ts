import { offerSchoolPass } from '@/auth/start/offerSchoolPass';
import type { Occasion } from '@/core/mainScreen/Occasion';
import type { TabId } from '@/core/mainScreen/UserTabs';
import { offerPartnerApp, showPartnerCover, showTutorialCover } from '@/events/start/covers';
import { promoteCampaign, promoteHosts, promoteStreamer } from '@/events/start/promotions';
import { offerLastRoom } from '@/live/start/offerLastRoom';
import { offerDailyMission } from '@/lobby/start/offerDailyMission';
import { offerLiveGift, offerStreamers } from '@/lobby/start/welcomeNewcomers';
import { tellPromMatch } from '@/match/start/tellPromMatch';
import { unlockStarTab } from '@/match/start/unlockStarTab';
import { offerDailyLikes } from '@/picks/start/offerDailyLikes';
import { askWomen, offerHello } from '@/picks/start/offerWinks';
import { askForSatisfaction } from '@/profile/account/start/askForSatisfaction';
import { giveFreeCans } from '@/purchase/start/giveFreeCans';
import { introduceMembership } from '@/purchase/start/introduceMembership';
import { enterRoomOfDay } from '@/star/start/enterRoomOfDay';
import { offerCampaign } from '@/star/start/offerCampaign';
import { recommendMembers } from '@/star/start/recommendMembers';
import { demandUpdate } from './occasions/demandUpdate';
import { askAfterMatch, askWhatServiceWants, introduceStars } from './occasions/introductions';
import { giveLoginReward } from './occasions/loginReward';
import { tellCoupons, tellMissedCalls } from './occasions/paidTalk';
import { offerRatingReward, rateGoodMatch } from './occasions/rating';
import { bindTelecomPass, tellGameReward, tellJapaneseReward } from './occasions/rewards';

/**
 * All that may come up by itself over the main screen when a member comes in, the most urgent first. One of them is shown
 * at a time: who opens the app to talk is not held up for longer. A feature adds its own here.
 */
export const occasions: readonly Occasion[] = [
  demandUpdate,
  offerLastRoom,
  tellMissedCalls,
  tellPromMatch,
  giveLoginReward,
  offerDailyLikes,
  tellCoupons,
  tellJapaneseReward,
  tellGameReward,
  bindTelecomPass,
  introduceStars,
  offerHello,
  offerSchoolPass,
  introduceMembership,
  showPartnerCover,
  showTutorialCover,
  offerRatingReward,
  askWhatServiceWants,
  askForSatisfaction,
  askWomen,
];

/** What comes up when the member opens a tab, unless they were told something else a moment ago. */
export const tabOccasions: { readonly [T in TabId]?: readonly Occasion[] } = {
  ollive: [enterRoomOfDay, offerStreamers, offerLiveGift, promoteStreamer, promoteCampaign],
  star: [promoteHosts, recommendMembers, offerCampaign],
  angel: [promoteHosts, tellCoupons],
  forum: [offerPartnerApp],
};

/** What is given on a tab: it comes with the tab's first picture, or when the member is back on it, and never later. */
export const tabGifts: typeof tabOccasions = { ollive: [offerDailyMission] };

/** What is given only today: it is not held back by what the member was told a moment ago, and looked for until it comes. */
export const gifts: ReadonlySet<Occasion> = new Set([giveLoginReward, offerDailyMission]);

const afterMatch: readonly Occasion[] = [giveFreeCans, askWomen, unlockStarTab];

/** What comes up when the member is back from a match, by how it has ended. */
export const matchOccasions = {
  GoodMatch: [...afterMatch, rateGoodMatch, askAfterMatch],
  EndMatch: afterMatch,
} satisfies Record<string, readonly Occasion[]>;
