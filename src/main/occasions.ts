import { offerSchoolPass } from '@/auth/start/offerSchoolPass';
import type { Occasion } from '@/core/mainScreen/Occasion';
import type { TabId } from '@/core/mainScreen/UserTabs';
import { offerPartnerApp, showPartnerCover, showTutorialCover } from '@/events/start/covers';
import { promoteCampaign, promoteHosts, promoteStreamer } from '@/events/start/promotions';
import { resumePost } from '@/forum/start/resumePost';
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
  resumePost,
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

/** What members must know at once, also when they have just followed a link: everything else is left for another time. */
export const urgent: ReadonlySet<Occasion> = new Set([
  demandUpdate,
  offerLastRoom,
  tellMissedCalls,
]);

/** Dialogs for the opening of a tab, unless another one was shown a moment ago. */
export const tabOccasions: { readonly [T in TabId]?: readonly Occasion[] } = {
  ollive: [enterRoomOfDay, offerStreamers, offerLiveGift, promoteStreamer, promoteCampaign],
  star: [promoteHosts, recommendMembers, offerCampaign],
  angel: [promoteHosts, tellCoupons],
  forum: [offerPartnerApp],
};

/** Gifts on a tab: they come with the tab's first picture, or when the member is back on it, and never later. */
export const tabGifts: typeof tabOccasions = { ollive: [offerDailyMission] };

/** Gifts of a single day: they need no pause after another dialog, and are asked for until they have come. */
export const gifts: ReadonlySet<Occasion> = new Set([giveLoginReward, offerDailyMission]);

const afterMatch: readonly Occasion[] = [giveFreeCans, askWomen, unlockStarTab];

/** Dialogs after a match, by how it has ended. */
export const matchOccasions = {
  GoodMatch: [...afterMatch, rateGoodMatch, askAfterMatch],
  EndMatch: afterMatch,
} satisfies Record<string, readonly Occasion[]>;
