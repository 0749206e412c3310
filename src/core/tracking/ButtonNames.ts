/**
 * The names under which buttons are reported, one table a screen, dialog or panel. The collector groups by these
 * texts, misspelt ones too, so they never change. To a name that ends in "_" the caller adds what was chosen.
 */

/** Names that are reported as they stand. */
export const own = <Name extends string>(...names: readonly Name[]) =>
  Object.fromEntries(names.map((name) => [name, name])) as { readonly [N in Name]: N };

/**
 * Key and text are one and the same with `own`: GeneralBtn.Open is "Open". Renaming such a key
 * therefore changes what is reported.
 */
export const GeneralBtn = own('OK', 'Cancel', 'Open');
/**
 * Accept and Decline stand outside `own` because their texts differ from their keys:
 * CallingBtn.Accept reports "AcceptCall".
 */
export const CallingBtn = {
  ...own('AcceptPayCall', 'DeclinePayCall'),
  Accept: 'AcceptCall',
  Decline: 'DeclineCall',
} as const;
/**
 * The names are kept as literal types, so a key that isn't listed, such as
 * ChatRoomBtn.SendPresents, fails to compile instead of reporting undefined.
 */
export const ChatRoomBtn = own(
  'UpgradeStarPremium',
  'ClickProfile',
  'OpenPresentList',
  'ClickPurchaseInPresentList',
  'ClickBonusInPresentList',
  'SendPresent',
);
/**
 * Three texts end in "_" and are only beginnings: a choice of 3 would make "SelectEmoji_3". The
 * same key can differ between tables, too: Accept is "Accept" here but "AcceptCall" in CallingBtn.
 * AcceptGroup has a text of its own, while SkipGroup is reported as it stands.
 */
export const MatchBtn = {
  ...own(
    'ShowEmoji',
    'ShowTopics',
    'ShowInfo',
    'Report',
    'SpeakerOn',
    'SpeakerOff',
    'HangUp',
    'StartGroupMatch',
    'LeaveGroupMatch',
    'HangUpGroupMatch',
    'Accept',
    'Skip',
    'SkipGroup',
    'StartMatchTopic',
  ),
  Start: 'MatchStart',
  Leave: 'MatchLeave',
  SelectEmoji: 'SelectEmoji_',
  SelectTopic: 'SelectTopic_',
  ShiftTopic: 'ShiftTopic_',
  AcceptGroup: 'AcceptGroupMatch',
} as const;
/**
 * The way of signing in comes first in "Google_SignIn" but last in "completed_Google" and
 * "registerError_Google". Mail has the last two forms but no "Mail_SignIn", so a key put together
 * from the way of signing in does not exist for each of them.
 */
export const RegisterBtn = own(
  'Google_SignIn',
  'Line_SignIn',
  'Apple_SignIn',
  'Kakao_SignIn',
  'Phone_SignIn',
  'add_photo',
  'skip_photo',
  'complete_photo',
  'completed_Mail',
  'completed_Google',
  'completed_Apple',
  'completed_Line',
  'completed_Kakao',
  'completed_Phone',
  'registerError_Mail',
  'registerError_Google',
  'registerError_Apple',
  'registerError_Line',
  'registerError_Kakao',
  'registerError_Phone',
);
export const PromptUpdateInfoBtn = own('Edit');
/**
 * "Open" is a text of GeneralBtn as well. A button's name alone doesn't tell where it was pressed;
 * the context of the EventTracker that reports it has to.
 */
export const SafeModeBtn = own('Later', 'Open');
export const HangupResponseBtn = own('Skip', 'Report');
export const BrivoCampaignBtn = own('OpenLink');
/**
 * The banner and the timer are told apart by their texts, so Click is "ClickLimitedTimer" rather
 * than a bare "Click".
 */
export const LimitedTimerBtn = {
  ...own('ClickJapanFreeTrialBanner'),
  Click: 'ClickLimitedTimer',
} as const;
/**
 * Look texts up here and don't build them from the key. WhoViewsUBuy reports "who_views_you_buy",
 * UnlockChatRoomTextPair keeps capitals in "unlock_chatRoom_textPair", and Select, More and
 * Upgrade report texts without underscores. "Dimiss" goes through `own`, so its spelling is both
 * the key that callers write and the text that is collected. The place of the press is part of
 * most texts: a call bought from a nearby profile is "near_profile_call_buy", one from the nearby
 * list's own call button "near_call_buy".
 */
export const PurchaseIntroBtn = {
  ...own('Purchase', 'UpgradePremiumAurix', 'Dimiss'),
  Select: 'SelectItem',
  More: 'MorePlans',
  Upgrade: 'UpgradePremium',
  TopbarDiamondBuy: 'topbar_diamond_buy',
  SettingsBannerBuy: 'settings_banner_buy',
  SettingsUpgradeBuy: 'settings_upgrade_buy',
  WinkSettingsBuy: 'wink_settings_buy',
  SettingsLocationBuy: 'settings_location_buy',
  CallBuy: 'call_buy',
  WinkBuy: 'wink_buy',
  OnlineAllProfileCallBuy: 'online_all_profile_call_buy',
  OnlineAllProfileWinkBuy: 'online_all_profile_wink_buy',
  NearBuy: 'near_buy',
  NearArticleBuy: 'near_article_buy',
  NearListBuy: 'near_list_buy',
  NearRefreshBuy: 'near_refresh_buy',
  NearCallBuy: 'near_call_buy',
  NearWinkBuy: 'near_wink_buy',
  NearProfileCallBuy: 'near_profile_call_buy',
  NearProfileWinkBuy: 'near_profile_wink_buy',
  WhoViewsUBuy: 'who_views_you_buy',
  WhoViewsUArticleBuy: 'who_views_you_article_buy',
  WhoViewsUListBuy: 'who_views_you_list_buy',
  WhoViewsURefreshBuy: 'who_views_you_refresh_buy',
  WhoViewsUCallBuy: 'who_views_you_call_buy',
  WhoViewsUWinkBuy: 'who_views_you_wink_buy',
  WhoViewsUProfileCallBuy: 'who_views_you_profile_call_buy',
  WhoViewsUProfileWinkBuy: 'who_views_you_profile_wink_buy',
  ReccomandedCallBuy: 'reccomanded_call_buy',
  ReccomandedWinkBuy: 'reccomanded_wink_buy',
  ReccomandedProfileCallBuy: 'reccomanded_profile_call_buy',
  ReccomandedProfileWinkBuy: 'reccomanded_profile_wink_buy',
  MatchHistories: 'match_histories',
  MatchBuy: 'match_buy',
  MatchBoostBuy: 'match_boost_buy',
  MessageBannerBuy: 'message_banner_buy',
  WinkInboxProfileBuy: 'wink_inbox_profile_buy',
  WinkInboxCtaBuy: 'wink_inbox_cta_buy',
  WinkInboxInteractionBuy: 'wink_inbox_interaction_buy',
  WinkInboxMessageBuy: 'wink_inbox_message_buy',
  UnlockChatRoomTextPair: 'unlock_chatRoom_textPair',
  IntroOfferV3Buy: 'intro_offer_v3_buy',
  IntroOfferV4Buy: 'intro_offer_v4_buy',
  PremiumSettingsUpgradeBuy: 'premium_settings_upgrade_buy',
  ReadBuy: 'read_buy',
  MatchHistoriesListBuy: 'match_histories_list_buy',
} as const;
/** The paywall feature that a purchase click belongs to. */
export const PurchaseIntroFeature = {
  GeneralUpgrade: 'general_upgrade',
  Wink: 'wink',
  Location: 'location',
  Call: 'call',
  Filters: 'filters',
  NearbyList: 'nearby_list',
  WhoViewsU: 'who_views_you',
  Match: 'match',
  Boost: 'boost',
  TextPair: 'text_pair',
  IntroOffer: 'intro_offer',
  ReadReceipts: 'read_receipts',
  MatchHistoriesUpgrade: 'match_histories_upgrade',
} as const;
/**
 * The version belongs to the text, so ContinueTierV1 and ContinueTierV2 are counted as two
 * buttons.
 */
export const PurchasePaymentBtn = {
  PopularTierV1: 'popular_tier_v1',
  ContinueTierV1: 'continue_tier_v1',
  ContinueTierV2: 'continue_tier_v2',
  ImmediateSubscriptionTierV1: 'immediate_subscription_tier_v1',
  MoreTierV1: 'more_tier_v1',
} as const;
export const UploadUserInfoBtn = own(
  'AvatarClose',
  'IntroClose',
  'AddPicture',
  'RemovePicture',
  'UploadAvatar',
  'UploadInfo',
);
/**
 * "Continues" is a different text from the "Continue" of LeaveSeekingBtn, and the two are grouped
 * apart.
 */
export const ImproveUserInfoLastStepBtn = own('Cancel', 'Continues');
export const PurchaseNameBtn = own('Cancel', 'Confirm');
/**
 * "Ok" differs from the "OK" of GeneralBtn and ImageReviewBtn in case alone, which is enough to
 * make a group of its own.
 */
export const LeaveSeekingBtn = own('Continue', 'CallStar', 'Leave', 'Ok');
/**
 * Shares only Continue with LeaveSeekingBtn, so code that serves both tables can rely on no other
 * key.
 */
export const LeaveSeekingStreamVersionBtn = own('Continue', 'StartLive');
export const DiversionBtn = own('GoToMarket');
export const ImageReviewBtn = own('OK');
export const HangupHintBtn = own('Leave', 'Report');
export const PartyViewThemeBtn = own('ApplyTheme', 'RemoveTheme');
export const RedeemAndroidCompensationBtn = own('Confirm');
export const GalleryNoticeBtn = own('Understand');
export const GalleryLeaveHintBtn = own('Cancel', 'OpenLink');
/**
 * Just the beginning of a name: with "7" added it is reported as "GalleryClick_7".
 */
export const WaitingGalleryBtn = {
  Click: 'GalleryClick_',
} as const;
export const GalleryBrowserBtn = own('Back', 'Forward', 'Close');
export const UpgradeMaskBtn = own('ClickUpgrade', 'ClickBlur');
export const FollowBtn = own('Follow', 'Unfollow', 'UserDetail');
/**
 * Each direction of a switch has its own name, such as OpenNotify and CloseNotify. A click carries
 * little besides the button's name, so a single name for both would lose which way it went.
 */
export const ForumDetailMoreBtn = own(
  'CopyLink',
  'Delete',
  'Edit',
  'Report',
  'Block',
  'OpenNotify',
  'CloseNotify',
  'SetToSensitive',
  'SetToNormal',
);
/**
 * The same text as Block in ForumDetailMoreBtn, so the two differ only by the context sent along.
 */
export const ProfileViewBtn = own('Block');
export const BlockListBtn = own('UserDetail');
export const BlockProfileBtn = own('More', 'Unblock');
/**
 * The prefix keeps these apart from "UserDetail" in FollowBtn and BlockListBtn and from "Delete"
 * in ForumDetailMoreBtn.
 */
export const CommentCellBtn = own('CommentUserDetail', 'CommentCellLongPress', 'CommentDelete');
export const ForumCreateHintBtn = own('Confirm');
export const DuplicateHashTagBtn = own('Confirm');
export const CreateByHashTagBtn = own('Create');
/**
 * "Dismiss" here and "Dimiss" in PurchaseIntroBtn are separate groups.
 */
export const WinkAnswerDialogBtn = own('Send', 'Dismiss');
export const PremiumLockBtn = own('Unlock');
export const IAPCellBtn = {
  Click: 'ClickIAPCell',
} as const;
export const MatchInvitationBtn = own('Send', 'Cancel');
export const StarListBtn = own('Call', 'Like');
export const ShowUpgradeBtn = own('Confirm', 'Cancel');
export const ForumCreateBlockHintBtn = own('Confirm');
export const ProfileErrorHintBtn = own('Confirm');
/**
 * Only Expand gets a longer text, "ExpandWave"; its counterpart is reported as plain "Minimize".
 * AndroidBack is counted apart from Close.
 */
export const WaveBtn = {
  ...own('ClickWaveHeader', 'ClickWavePost', 'Close', 'Minimize', 'AndroidBack'),
  Expand: 'ExpandWave',
} as const;
export const RewardedBtn = own('ClickRewardedBubble', 'WatchRewardedAd');
/**
 * "ClickForumBroadcastOnAir" is also how "ClickForumBroadcastOnAirPostText" begins, so compare
 * whole texts, not beginnings.
 */
export const ForumBroadcastBtn = own(
  'ClickForumBroadcastPostButton',
  'ClickForumBroadcastSendPost',
  'ClickForumBroadcastOnAirPostText',
  'ClickForumBroadcastOnAir',
);
export const NearbyMaskBtn = own('OpenMap', 'CallStore');
export const BGWaitingBtn = own('Activate', 'Cancel');
export const CallingViewBtn = own('PurchaseCans', 'PressLineBanner', 'PressLineHint');
export const LeaderboardViewBtn = own(
  'ViewCatnip',
  'ViewPremiumChat',
  'ViewAllUsers',
  'ViewGifts',
  'ViewClan',
  'ViewCP',
);
export const OrlemLiveBtn = own('ClickOrlemLiveHeader', 'ClickOrlemLivePost');
/**
 * Four further names begin with "ClickLiveHourlyLeaderboard", so a search by that beginning counts
 * five buttons together.
 */
export const OrlemLiveViewBtn = own(
  'ClickLiveWeeklyLeaderboard',
  'ClickLiveHourlyLeaderboard',
  'ClickLiveHourlyLeaderboardHint',
  'ClickLiveHourlyLeaderboardHintClose',
  'ClickLiveGiftLeaderboard',
  'ClickLiveDonatorLeaderboard',
  'ClickLiveCampaign',
  'ClickLiveGiftPanel',
  'ClickLiveGiftTab',
  'ClickLiveStreamerAvatar',
  'ClickLiveUserAvatar',
  'ClickLiveHourlyLeaderboardCurrent',
  'ClickLiveHourlyLeaderboardPre',
);
/**
 * The names without a suffix. The two tables below repeat the first four keys, so a caller can
 * pick the table first and then use the same key.
 */
export const VoiceDivinationBtn = own(
  'ClickVoiceDivinationBubble',
  'PickCard',
  'Record',
  'ViewResult',
  'ClickSave',
  'ClickShare',
  'ClickShareInstagramStory',
);
/**
 * The suffix keeps the steps apart once collected: PickCard is "PickCard" above, "PickCard_Tarvel"
 * here and "PickCard_OrlemCat" below.
 */
export const TarvelDivinationBtn = {
  ClickVoiceDivinationBubble: 'ClickVoiceDivinationBubble_Tarvel',
  PickCard: 'PickCard_Tarvel',
  Record: 'Record_Tarvel',
  ViewResult: 'ViewResult_Tarvel',
  ClickPartySign: 'ClickPartySign_Tarvel',
  ClickGiftSign: 'ClickGiftSign_Tarvel',
} as const;
/**
 * The four names from `own` carry no suffix. ClickShareInstagramStory is therefore the same text
 * as in VoiceDivinationBtn.
 */
export const OrlemCatDivinationBtn = {
  ...own('ClickShareInstagramStory', 'ClickShareOthers', 'ClickReplay', 'ClickShareForum'),
  ClickVoiceDivinationBubble: 'ClickVoiceDivinationBubble_OrlemCat',
  PickCard: 'PickCard_OrlemCat',
  Record: 'Record_OrlemCat',
  ViewResult: 'ViewResult_OrlemCat',
  ClickPartySign: 'ClickPartySign_OrlemCat',
  ClickGiftSign: 'ClickGiftSign_OrlemCat',
} as const;
/**
 * Only a beginning, which the caller completes with the banner concerned.
 */
export const PromotionBannerBtn = {
  ClickPromotionBannerFromForum: 'ClickPromotionBannerFromForum_',
} as const;
/** What happened to a banner, the `type` of its events. */
export const BannerType = {
  Click: 'click',
  View: 'view',
} as const;
export const StreamingCreateHintBtn = own('Confirm');
/**
 * "cancel" is in lower case here, unlike the "Cancel" of CameraPermissionBtn and the other tables.
 */
export const RequestNotificationPermissionBtn = {
  ...own('SettingNotification'),
  Cancel: 'cancel',
} as const;
export const SensitiveContentBtn = own(
  'ClickSensitiveContentFromHashTagBar',
  'ClickSensitiveContentFromArticle',
  'ClickSensitiveContentGuiding',
);
export const CameraPermissionBtn = own('Cancel', 'Setting');
/**
 * The first three names tell where the search was opened. Follow and Unfollow are the same texts
 * as in FollowBtn.
 */
export const SearchKeywordBtn = own(
  'ClickSearchFromLive',
  'ClickSearchFromAngel',
  'ClickSearchFromOnline',
  'Follow',
  'Unfollow',
  'SearchUser',
  'SearchClan',
);
export const MuteBtn = own('Mute', 'Unmute');
export const MatchTicketErrorHintBtn = own('Cancel', 'Confirm');
export const AskTrackingPermissionBtn = own('Disallow', 'Allow');
export const FBVerifyTrackingPermissionBtn = own('Cancel', 'GoToSetting');
export const LiveGamePanelBtn = own(
  'OpenGamePanel',
  'BackToGameLobby',
  'ClickGame',
  'OpenPurchaseView',
);
/**
 * Stopping has three names, by how or when it happened, so a total of stops has to add them up.
 */
export const LiveMusicPanelBtn = own(
  'StopMusic',
  'StopMusicByDialogButton',
  'PlayingMusicWhileStreamEnded',
  'StopMusicWhileStreamEnded',
  'PlayMusic',
);
/**
 * Close to the music table but not parallel to it: only this one has a stop while on air, and only
 * the other has a stop by a dialog's button.
 */
export const SystemAudioSourceBtn = own(
  'StopSystemAudioSource',
  'PlayingSystemAudioSourceWhileStreamEnded',
  'StopSystemAudioSourceWhileStreamEnded',
  'PlaySystemAudioSource',
  'StopSystemAudioSourceWhileOnAir',
);
/**
 * The texts repeat the table's name, so the key for size S is LiveStreamFontSizeBtnS, not S.
 */
export const LiveStreamFontSizeBtn = own(
  'LiveStreamFontSizeBtnS',
  'LiveStreamFontSizeBtnM',
  'LiveStreamFontSizeBtnL',
);
export const LiveStreamStickerBtn = own('UseLiveStreamSticker', 'EditLiveStreamSticker');
export const RandomTextChatBtn = own(
  'ClickRandomTextChatBtnFromChatroom',
  'ClickRandomTextChatBtnFromDiscover',
);
/**
 * The keys leave out the "spotlight_" that each text begins with. GoPublicBuy has no underscore
 * within "gopublic".
 */
export const SpotlightBtn = {
  FlashBuy: 'spotlight_flash_buy',
  BannerBuy: 'spotlight_banner_buy',
  GoPublicBuy: 'spotlight_gopublic_buy',
  ReportBuy: 'spotlight_report_buy',
  Purchase: 'spotlight_purchase',
  Repurchase: 'spotlight_repurchase',
} as const;
/** The feature that spotlight events belong to. */
export const Feature = {
  Spotlight: 'ol_spotlight',
} as const;
export const FilterPanelBtn = {
  VoiceType: 'voice_type_filters',
  LookingFor: 'looking_for_filters',
} as const;
export const AuthenticationBtn = own('PhoneVerify', 'IdentityVerify');
