import type { User } from '@/models/User';
import type { AppConfig } from '../config/AppConfig';
import type { GiftRecord, OwnedGift } from '../config/gifts';
import type { CustomRewardSetting, LiveReward } from '../decorations/LiveReward';

export type Id = number | string;

const CallState = {
  /** No match, call or live room is in progress. */
  None: 0,
  /** A match partner was found. */
  Matching: 1,
  /** A one-to-one call is placed or held, or a live room is joined. */
  Calling: 2,
  /** The member waits in the match queue. */
  Seeking: 3,
  Ringing: 4,
} as const;
export type CallState = (typeof CallState)[keyof typeof CallState];

class DeviceState {
  /** The signed-in member. The record stays after logout: whether somebody is signed in, the session token tells. */
  user?: User;
  config?: AppConfig;
  /** The decorations each member owns, by region. */
  liveReward?: LiveReward;
  /** The decorations each member has chosen, by region. */
  appLiveCustomReward: CustomRewardSetting = {};

  readonly CallState = CallState;
  callState: CallState = CallState.None;

  /** Two capital letters, looked up before sign-in; unset when that failed. */
  countryCode?: string;
  /** This installation at the push service: its id and its token. */
  notificationId?: { userId: string; pushToken: string };
  /** The configuration and the live rewards have loaded, or loading them has failed. */
  isFirebaseReady = false;
  /** This version is under store review; what a reviewer may refuse is hidden. */
  isValidVersionInReview = false;
  /** The maintenance page is open. */
  showSystemMaintenance = false;

  speackerEnabled = false;
  radioRoomFontSize: 'S' | 'M' | 'L' = 'S';

  /** Entries of the configuration with a higher `version` are hidden: this build can't show them. */
  readonly giftVersion = 38;
  readonly giftDownloaderVersion = 11;
  readonly monsterVersion = 1;
  readonly onAirEmojiVersion = 1;

  /** What was shown in this run. */
  hasPromotedCampaign = false;
  hasShownRadioStreamerPromotion = false;
  alreadyShowJPRewardDialog = false;
  didShowShareLinkHint = false;

  /** What is open now. */
  callingViewOpened = false;
  notificationDidMount = false;
  isShowPurchaseIntro = false;
  /** A normal match is being sought. */
  isSeekingStatus = false;
}

/** What belongs to one account. Logout puts a new one in its place, so that the next account starts clean. */
export class AccountState {
  hasShownRadioStreamerRecommendPromotion = false;
  /** Where the last premium upgrade began; sent with the purchase event. */
  upgradeSource = 'none';
  isIAPHighlighted = false;
  showFirstMatchHint = false;
  /** Administrators see the test gifts. */
  useGiftDevMode = false;

  /** The angel call mission: the members counted in this run, and the count towards the goal. */
  checkHasCalledUser: Id[] = [];
  angelMissionTask = 0;
  /** When the mission was last completed, in milliseconds. */
  timestamp: number | false = false;

  /** The room whose chat is open. */
  currentChatUserId: Id | undefined = undefined;
  /** The page of the messages tab that was open last. */
  roomHistoryIndex: number | undefined = undefined;
  /** How the member has attacked monsters last. */
  monsterAttackSelectedMode: string | false = false;
  /** Today's free gift, until it is used. */
  freeGift: GiftRecord | false = false;
  myPresents: OwnedGift[] = [];
  streamerDecoationBonusFrames: { name?: string; count?: number }[] = [];
  /** A present earns its price times the rate of the range that holds the price, in likes. */
  presentToLikesLevel: { start: number; end: number; rate: number }[] = [];
}

export const session: DeviceState & AccountState = Object.assign(
  new DeviceState(),
  new AccountState(),
);
