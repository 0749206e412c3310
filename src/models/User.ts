import type { Picture } from './Picture';
import { flag, number, raw, record, records, serverRecord, text } from './serverRecord';

/** A member: the signed-in one and every other that is shown. */
export class User extends serverRecord({
  id: number('id'),
  email: text('email'),
  token: text('token'),
  name: text('name'),
  gender: flag('gender'),
  age: number('age'),
  birthday: text('birthday'),
  codePushKey: text('code_push_key'),
  official: flag('official'),
  skipAvatar: flag('skip_avatar'),
  isAdmin: flag('is_admin'),
  enableSignupUploadAvatar: flag('enable_signup_upload_avatar'),
  googleEmail: text('google_email'),
  appleEmail: text('apple_email'),
  passwordResetToken: text('password_reset_token'),
  createdAt: text('created_at'),
  phoneLoginToken: text('phone_login_token'),
  newRegisterFlowConfig: raw<{ group?: string }>('new_register_flow_config'),
  genderMotified: number('gender_motified'),
  interests: records('Interest', 'interests'),
  languages: raw<unknown[]>('languages'),
  picture: raw<Picture>('picture'),
  clearPicture: raw<Picture>('clear_picture'),
  profilePictures: raw<Picture[]>('profile_pictures'),
  profilePicture: raw<Picture>('profile_picture'),
  intro: text('intro'),
  voice: raw<{ id?: number; asset?: string; duration?: number }>('voice'),
  enableForceUploadProfile: flag('enable_force_upload_profile'),
  enableNewChangeNickname: flag('enable_new_change_nickname'),
  isPicLocked: flag('is_pic_locked'),
  profileUnlockPrice: number('profile_unlock_price'),
  picLockStartAt: text('pic_lock_start_at'),
  profileLockConfig: raw<{
    new_friend_pic_lock?: boolean;
    star_forum_pic_lock?: boolean;
    new_friend_premium_lock?: boolean;
  }>('profile_lock_config'),
  nicknameChangedCount: number('nickname_changed_count'),
  enableUploadProfilePhoto: flag('enable_upload_profile_photo'),
  uploadProfilePhotoRestriction: number('upload_profile_photo_restriction'),
  friendProfileLockConfig: raw<{ enabled?: boolean }>('friend_profile_lock_config'),
  enableImageModOnUpload: flag('enable_image_mod_on_upload'),
  schoolInfo: raw<unknown[]>('school_info'),
  isSchoolAccount: flag('is_school_account'),
  targetLabel: number('target_label'),
  voiceType: raw<{ id?: number }>('voice_type'),
  orientation: number('orientation'),
  favorAgeMin: number('favor_age_min'),
  favorAgeMax: number('favor_age_max'),
  distance: number('distance'),
  canMotified: number('can_motified'),
  favorLanguages: raw<number[]>('favor_languages'),
  favorDistance: number('favor_distance'),
  online: flag('online'),
  busy: flag('busy'),
  lastActive: text('last_active'),
  isFree: flag('is_free'),
  canCall: flag('can_call'),
  isFriendly: flag('is_friendly'),
  liked: flag('liked'),
  likedByOther: flag('liked_by_other'),
  enableNewOnlineStatus: flag('enable_new_online_status'),
  enableFemaleDailyPicks: flag('enable_female_daily_picks'),
  followed: flag('followed'),
  onlineStatus: text('online_status'),
  enableOtherUserOnlineStatus: flag('enable_other_user_online_status'),
  callable: flag('callable'),
  enableTopPicks: flag('enable_top_picks'),
  topPicksConfig: raw<{ variant?: string; hide_online?: boolean }>('top_picks_config'),
  isTargetUser: flag('is_target_user'),
  textMatchConfig: raw<{ enabled?: boolean }>('text_match_config'),
  enableNearbyVisitorListShowRealInfo: raw<{ enable?: boolean }>(
    'enable_nearby_visitor_list_show_real_info',
  ),
  enabledRecommendedStreamerPopup: flag('enabled_recommended_streamer_popup'),
  enabledRecommendedStreamersOnSearchBar: raw<{ enabled?: boolean }>(
    'enabled_recommended_streamers_on_search_bar',
  ),
  enabledPopularityStreamersOnDiscoverTab: raw<{ enabled?: boolean }>(
    'enabled_popularity_streamers_on_discover_tab',
  ),
  enableMostPopularAngelsOnDiscoverTab: flag('enable_most_popular_angels_on_discover_tab'),
  coin: number('coin'),
  catnip: number('catnip'),
  enableCashChange: flag('enable_cash_change'),
  catnipsCansExchangeConfig: raw<{ allow_to_ask_for_contract?: boolean }>(
    'catnips_cans_exchange_config',
  ),
  pearl: number('pearl'),
  pearlEnabledConfig: raw<{ enabled?: boolean; per_like_cost_pearl?: string }>(
    'pearl_enabled_config',
  ),
  iapType: raw<unknown>('iap_type'),
  iapProducts: raw<unknown>('iap_products'),
  iapPurchases: raw<{ fast_lineup?: number; fast_lineup_waiting_time?: number }>('iap_purchases'),
  membership: raw<{
    is_premium?: boolean;
    is_star_premium?: boolean;
    is_match_premium?: boolean;
    is_premium_aurix?: boolean;
    star_free_trial_redeemed?: boolean;
    match_free_trial_redeemed?: boolean;
    product_id?: number;
    category?: string;
  }>('membership'),
  cansProducts: raw<unknown[]>('cans_products'),
  isVardoPass: flag('is_vardo_pass'),
  isLifetimePremiumAurix: flag('is_lifetime_premium_aurix'),
  cnyBadge: number('cny_badge'),
  enableVLevel: flag('enable_v_level'),
  vLevel: number('v_level'),
  gLevel: number('g_level'),
  hideJoinMessage: flag('hide_join_message'),
  hideBadge: flag('hide_badge'),
  vipBadgeLevel: number('vip_badge_level'),
  streamerLevelInfo: record('StreamerLevelInfo', 'streamer_level_info'),
  continuousStreamBadgeInfo: raw<{ current_level?: number; image_url?: string }>(
    'continuous_stream_badge_info',
  ),
  vLevelPrivilege: raw<{ bullet_comment?: string }>('v_level_privilege'),
  group: raw<{
    id?: number;
    name?: string;
    group_picture?: string;
    skin_info?: string;
    level_skin_info?: string;
  }>('group'),
  groupConfig: raw<{
    enabled?: boolean;
    group_id?: number;
    role?: string;
    skin_info?: string;
    apply_group_ids?: string;
  }>('group_config'),
  role: raw<unknown>('role'),
  currentKnight: raw<{ id?: number; name?: string }>('current_knight'),
  donator: record('User', 'donator'),
  price: number('price'),
  channelTitle: text('channel_title'),
  createdChannelAt: text('created_channel_at'),
  professional: flag('professional'),
  viewedCount: number('viewed_count'),
  callCount: number('call_count'),
  isAngel: flag('is_angel'),
  isSuperAngel: flag('is_super_angel'),
  angelPricePerMin: number('angel_price_per_min'),
  talkingMins: number('talking_mins'),
  tagNames: raw<{ tag?: string }[]>('tag_names'),
  angelPriceRange: raw<number[]>('angel_price_range'),
  angelVideoPriceRange: raw<number[]>('angel_video_price_range'),
  disallowAngelCoupon: flag('disallow_angel_coupon'),
  peepRoomName: text('peep_roomname'),
  peepRoomHistoryId: number('peep_room_history_id'),
  angelPeepPricePerMin: number('angel_peep_price_per_min'),
  isPeepFreeCall: flag('is_peep_free_call'),
  isStreamer: flag('is_streamer'),
  followersCount: number('followers_count'),
  category: raw<unknown>('category'),
  angelCategory: raw<unknown>('angel_category'),
  streamerSource: text('streamer_source'),
  allowVideoCall: flag('allow_video_call'),
  angelVideoPricePerMin: number('angel_video_price_per_min'),
  isVideoAngel: flag('is_video_angel'),
  enableAngelVideoCall: flag('enable_angel_video_call'),
  liveCampaignTags: raw<unknown[]>('live_campaign_tags'),
  regionId: number('region_id'),
  roomTopic: text('room_topic'),
  roomConcurrentUsers: number('room_concurrent_users'),
  isAmateurUser: flag('is_amateur_user'),
  hasRedEnvelope: flag('has_red_envelope'),
  hasMonsterChest: flag('has_monster_chest'),
  backgroundPicture: text('background_picture'),
  isSuperPinStreamer: flag('is_super_pin_streamer'),
  isContracted: flag('is_contracted'),
  isTraining: flag('is_training'),
  gameConfig: raw<unknown>('game_config'),
  isCStreamer: flag('is_c_streamer'),
  hostUserId: number('host_user_id'),
  roomStreamRoomLikesCount: number('room_stream_room_likes_count'),
  webrtcServers: records('WebRTCServer', 'webrtc_servers'),
  xirsysInfo: raw<unknown>('xirsys_info'),
  firebaseToken: text('firebase_token'),
  hangupButtonVariant: number('hangup_button_variant'),
  voiceTutorialSetup: raw<{ enabled?: boolean; variant?: string }>('voice_tutorial_setup'),
  enableCallingFeedback: flag('enable_calling_feedback'),
  agoraInfo: raw<{ app_key?: string }>('agora_info'),
  matchServer: text('match_server'),
  firebaseConfig: raw<{ database_url?: string }>('firebase_config'),
  agora: record('AgoraToken', 'agora'),
  phoneVerified: flag('phone_verified'),
  forumPhoneVerified: flag('forum_phone_verified'),
  smsVerificationConfig: raw<{
    enabled?: boolean;
    premium_enabled?: boolean;
    membership_verification?: boolean;
    group?: string;
  }>('sms_verification_config'),
  smsPhoneVerified: flag('sms_phone_verified'),
  emailVerified: flag('email_verified'),
  isSchoolAcount: flag('is_school_acount'),
  requireConfirmTos: flag('require_confirm_tos'),
  safeMode: flag('safe_mode'),
  enableGuestMode: flag('enable_guest_mode'),
  banned_config: raw<{ is_hard_ban?: boolean; is_soft_ban?: boolean }>('banned_config'),
  phoneVerifyConfig: raw<{ enabled?: boolean; url?: string }>('phone_verify_config'),
  enableForumSmsVerification: flag('enable_forum_sms_verification'),
  livePhoneVerified: flag('live_phone_verified'),
  phoneBinding: flag('phone_binding'),
  isRealityIdentify: flag('is_reality_identify'),
  authenticationPictureConfig: raw<{ enabled?: boolean; authentication_status?: string }>(
    'authentication_picture_config',
  ),
  authenticationStatus: text('authentication_status'),
  registerFlowAddSchoolVerification: flag('register_flow_add_school_verification'),
  openPeriod: raw<{ start?: number; end?: number }>('open_period'),
  tumoToken: text('tumo_access_token'),
  tumoEnabled: flag('tumo_enabled'),
  tumoPushEnabled: flag('tumo_push_enabled'),
  defaultTab: text('default_tab'),
  enableAppsflyer: flag('enable_appsflyer_events'),
  tumoId: text(''),
  tabs: raw<string[]>('tabs'),
  currentVersionIsAwesome: flag('current_version_is_awesome'),
  enableNewAppEventTracking: flag('enable_new_app_event_tracking'),
  hideTumo: flag('hide_tumo'),
  forceEnterRadioRoomFlag: raw<{ enabled?: boolean; default_set_live_tab?: string }>(
    'force_enter_radio_room_flag',
  ),
  canJumpForFree: flag('can_jump_for_free'),
  matchButtonTitle: text('match_button_title'),
  hideMatchAvatar: flag('hide_match_avatar'),
  enableMatchIntentFilter: flag('enable_match_intent_filter'),
  enableMatchChangeLocationExperiment: flag('enable_match_change_location_experiment'),
  enableSpeedUp: flag('enable_speed_up'),
  enableDailyLimit: flag('enable_daily_limit'),
  dailyLimitConfig: raw<{
    cans_per_match?: number;
    reload_amount?: number;
    reload_at_local_time?: number;
  }>('daily_limit_config'),
  matchFilterConfig: raw<unknown>('match_filter_config'),
  enableMatchConfirmPrompt: flag('enable_match_confirm_prompt'),
  schoolMatchCampaignConfig: raw<{ display_bubble?: boolean }>('school_match_campaign_config'),
  enableXmasGift: flag('enable_xmas_gift'),
  genderFilterConfig: raw<{ cans_per_match?: number; duration_per_match?: number }>(
    'gender_filter_config',
  ),
  enabledFilterLimit: flag('enabled_filter_limit'),
  schoolMatchConfig: raw<{
    match_enabled?: boolean;
    display_button?: boolean;
    hint_bubble_text?: string;
    school_name?: string;
    school_email?: string;
    open_period?: string;
    url?: string;
  }>('school_match_config_v2'),
  onlineBar: raw<{ display?: boolean; intent?: string }>('online_bar'),
  enableSafeModeFilterPrompting: flag('enable_safe_mode_filter_prompting'),
  matchTheme: text('match_theme'),
  enableSweetChild: flag('enable_sweet_child'),
  enableRichMan: flag('enable_rich_man'),
  enableAutoRematch: flag('enable_auto_rematch'),
  noCatConfig: raw<{ enabled?: boolean; title?: string; desc?: string }>('no_cat_config'),
  hintBubbleText: text('hint_bubble_text'),
  matchRadarConfig: raw<{
    enabled?: boolean;
    enable?: boolean;
    display_map?: boolean;
    display_timer?: boolean;
    hints?: string;
    first_hint?: string;
  }>('match_radar_config'),
  enableMatchReport: flag('enable_match_report'),
  lockMatchConfig: raw<{
    enabled?: boolean;
    open_period?: string;
    theme?: string;
    enroll_number?: string;
    desc?: string;
  }>('lock_match_config'),
  matchPunishmentConfig: raw<{ enabled?: boolean }>('match_punishment_config'),
  enableMatchTopicHint: flag('enable_match_topic_hint'),
  enableGroupMatchTopicHint: flag('enable_group_match_topic_hint'),
  enableMatchThemeToggle: flag('enable_match_theme_toggle'),
  matchIntentConfig: raw<{
    enabled?: boolean;
    intent_type?: string;
    premium_only?: boolean;
    cta?: string;
    cta_link?: string;
  }>('match_intent_config'),
  waitingGallery: raw<{ enabled?: boolean; enable?: boolean; gallery?: string }>('waiting_gallery'),
  groupChatConfig: raw<{ enabled?: boolean; decide_time?: number; cta?: string }>(
    'group_chat_config',
  ),
  hideMatcherConfig: raw<{
    hide_name?: boolean;
    hide_age?: boolean;
    hide_distance?: boolean;
    hide_intro?: boolean;
  }>('hide_matcher_config'),
  matchDialogStyle: text('match_dialog_style'),
  friendConfirmStyle: text('friend_confirm_style'),
  groupMatchPunishmentConfig: raw<{ enabled?: boolean }>('group_match_punishment_config'),
  matchRestrictionConfig: raw<{
    enabled?: boolean;
    invitation_price?: number;
    match_call_duration?: number;
    enable_auto_approve?: boolean;
  }>('match_restriction_config'),
  enableMatchRandomNickname: flag('enable_match_random_nickname'),
  randomNickname: text('random_nickname'),
  backgroundWaitingConfig: raw<{ enabled?: boolean; price?: number }>('background_waiting_config'),
  enableFirstMatchHint: flag('enable_first_match_hint'),
  matchTicket: number('match_ticket'),
  enableMatchTicket: flag('enable_match_ticket'),
  matchTimeRestrictionConfig: raw<{
    enabled?: boolean;
    available?: boolean;
    trial_ends_at?: number;
  }>('match_time_restriction_config'),
  genderTicket: number('gender_ticket'),
  genderTicketConfig: raw<{ enabled?: boolean }>('gender_ticket_config'),
  enableMatchRecordBlur: flag('enable_match_record_blur'),
  enableMatchSMSVerification: flag('enable_match_sms_verification'),
  mateSpeedBoostExpiredAt: text('mate_speed_boost_expired_at'),
  canLeaveStarTextMessage: flag('can_leave_star_text_message'),
  enableCansPayment: flag('enable_cans_payment'),
  enableStarGrid: flag('enable_star_grid'),
  enableStarAddFriend: flag('enable_star_add_friend'),
  starListingConfig: raw<{
    scroll?: string;
    profile?: string;
    random_free_call?: string;
    profile_count?: number;
    scroll_page_count?: number;
  }>('star_listing_config'),
  starLikeEnabled: flag('star_like_enabled'),
  enableStarUnlockMission: flag('enable_star_unlock_mission'),
  enableStarTabIntro: flag('enable_star_tab_intro'),
  isStarLikeFree: flag('is_star_like_free'),
  starLikeConfig: raw<{ daily_quota?: number }>('star_like_config'),
  starBuyWallConfig: raw<{ pay_to_answer_phone?: boolean; pay_to_reply?: boolean }>(
    'star_buy_wall_config',
  ),
  enableStarListLikeCTA: flag('enable_star_list_like_cta'),
  winkHelloConfig: raw<{
    enabled?: boolean;
    retarget_at?: number;
    show_after_profile?: boolean;
    show_after_toggle?: boolean;
    topics?: string;
  }>('wink_hello_config'),
  starAnnounceBanner: raw<{ enabled?: boolean; banner_url?: string; link?: string }>(
    'star_announce_banner',
  ),
  starNearbyConfig: raw<{ enabled?: boolean; is_blurred?: boolean }>('star_nearby_config'),
  winkFemaleConfig: raw<{ enabled?: boolean; topic?: string }>('wink_female_config'),
  starForumHintType: text('star_forum_hint_type'),
  article: raw<{
    id?: number;
    title?: string;
    category?: string;
    picture?: string;
    voice?: string;
    locked?: boolean;
  }>('article'),
  premiumChatConfig: raw<{
    enabled?: boolean;
    message_price?: number;
    enable_message?: boolean;
    list_tag?: string;
    enable_freemium?: boolean;
  }>('premium_chat_config'),
  membershipInfo: raw<{
    is_premium?: boolean;
    is_star_premium?: boolean;
    is_new_ios_star_premium?: boolean;
  }>('membership_info'),
  premiumChatGridConfig: raw<{
    enabled?: boolean;
    price_variant?: number;
    call_directly?: boolean;
    enable_audio_intro?: boolean;
  }>('premium_chat_grid_config'),
  enableStarRecordBlur: flag('enable_star_record_blur'),
  enableStarHelloBlur: flag('enable_star_hello_blur'),
  isSensitiveArticle: flag('isSensitiveArticle'),
  isSelected: flag('is_selected'),
  indexPagingConfig: raw<string[]>('index_paging_config'),
  whoViewsYouConfig: raw<{ hide_online?: boolean }>('who_views_you_config'),
  promoteUsersConfig: raw<{ enabled?: boolean }>('promote_users_config'),
  isPremium: flag('is_premium'),
  isFromSpotlight: flag('is_from_spotlight_period'),
  isPromoted: flag('is_promoted'),
  enableTextMessage: flag('enable_text_message'),
  enableForumAttachPublicPic: flag('enable_forum_attach_public_pic'),
  officialMessage: raw<{ message?: string }>('official_message'),
  enableMessageAfterLiked: flag('enable_message_after_liked'),
  megaphoneConfig: raw<{ enable?: boolean; price?: number; title?: string; tabs?: string }>(
    'megaphone_config',
  ),
  forumEventConfig: raw<{ enable?: boolean; tag_name?: string }>('forum_event_config'),
  waveEntryConfig: raw<{ forum_trending_header?: boolean; forum_trending_list?: boolean }>(
    'wave_entry_config',
  ),
  enableForumPictureUpdate: flag('enable_forum_picture_update'),
  privatePicturePost: raw<{ enable?: boolean }>('private_article_config'),
  enableSensitiveContent: flag('enable_sensitive_content'),
  enableSensitiveContentV2: flag('enable_sensitive_content_v2'),
  enableForumDonation: flag('enable_forum_donation'),
  enableImageMessage: flag('enable_image_message'),
  enableForumLanguageHashtagsBar: raw<unknown[]>('enable_forum_language_hashtags_bar'),
  forumAttachPictureConfig: raw<{
    enabled_sensitive_languages?: boolean;
    enabled_forum_upload_pic_languages?: boolean;
  }>('forum_attach_picture_config'),
  forumConfig: raw<{ enabled?: boolean }>('forum_config'),
  enableUploadStreamerBackground: flag('enable_upload_streamer_background'),
  enableLivestreamUploadPic: flag('enable_livestream_upload_pic'),
  bulletsInfo: raw<{ category?: string; text_limit?: number }[]>('bullets_info'),
  liveOnMicConfig: raw<{ enable_to_host?: boolean; enable_to_talk?: boolean }>(
    'live_on_mic_config',
  ),
  redEnvelopeConfig: raw<{ available_items?: string }>('red_envelope_config'),
  liveGameConfig: raw<{ enabled?: boolean; available_games?: string }>('live_game_config'),
  xgpsLiveGameConfig: raw<{ enabled?: boolean; available_games?: string }>('xgps_live_game_config'),
  gameBubbleConfig: raw<unknown>('game_bubble_config'),
  gameTabConfig: raw<{ enabled?: boolean; available_games?: string }>('game_tab_config'),
  videoStreamingConfig: raw<{
    enable_to_host?: boolean;
    enable_to_watch?: boolean;
    background_reward_visible?: boolean;
  }>('video_streaming_config'),
  replaykitConfig: raw<{ enabled?: boolean }>('replaykit_config'),
  insertGameEntryConfig: raw<{ enabled?: boolean }>('insert_game_entry_config'),
  faceFilterConfig: raw<{ enabled?: boolean }>('face_filter_config'),
  enablePresentTolikesConfig: raw<{ enabled?: boolean }>('enable_present_to_likes_config'),
  streamRoomPkConfig: raw<{ enabled?: boolean; is_banned?: boolean }>('stream_room_pk_config'),
  enablePlusPremium: flag('enable_plus_premium_v2'),
  hideFreeTrial: flag('hide_free_trial'),
  limitedSellConfig: raw<{
    enabled?: boolean;
    start_time?: number;
    time_limit?: number;
    hide_free_trial_after_expired?: boolean;
    star?: string;
    match?: string;
    scenario?: string;
    animatable?: boolean;
    display_price?: boolean;
    purchase_desc?: string;
    quota?: number;
    quota_desc?: string;
    quota_hint?: string;
    quota_banner_hint?: string;
  }>('limited_sell_config'),
  vipIntroV2Config: raw<{
    enabled?: boolean;
    dialog_color?: string;
    show_promoted_item_only?: boolean;
    intro_pager?: string;
    hot_hint?: string;
    entry_cta?: string;
    buy_cta?: string;
    more_cta?: string;
  }>('vip_intro_v2_config'),
  cansIntroV2Config: raw<{
    enabled?: boolean;
    dialog_color?: string;
    intro_pager?: string;
    buy_cta?: string;
    hot_hint?: string;
    show_upgrade_button?: boolean;
    upgrade_hint?: string;
    upgrade_cta?: string;
  }>('cans_intro_v2_config'),
  premiumAurixIntroConfig: raw<{
    enabled?: boolean;
    dialog_color?: string;
    intro_pager?: string;
    buy_cta?: string;
  }>('premium_aurix_intro_config'),
  helloIntroConfig: raw<{
    enabled?: boolean;
    hello_products?: string;
    hot_hint?: string;
    intro_pager?: string;
    buy_cta?: string;
  }>('hello_intro_config'),
  enableOnBoardingFreeTrial: flag('enable_on_boarding_free_trial'),
  iapIntroductoryConfig: raw<{
    theme_color?: string;
    premium_aurix?: string;
    orlem_aurix?: string;
  }>('iap_introductory_config'),
  iapIntroductoryConfigV2: raw<{
    enabled?: boolean;
    assigned_at?: number;
    time_limit?: number;
    detail?: string;
  }>('iap_introductory_config_v2'),
  iapIntroductoryConfigV3: raw<{ enabled?: boolean; assigned_at?: number; time_limit?: number }>(
    'iap_introductory_config_v3',
  ),
  iapEntryConfig: raw<{ setting?: string }>('iap_entry_config'),
  starIntroV2Config: raw<{
    enabled?: boolean;
    dialog_color?: string;
    intro_pager?: string;
    buy_cta?: string;
  }>('star_intro_v2_config'),
  matchIntroV2Config: raw<{
    enabled?: boolean;
    dialog_color?: string;
    intro_pager?: string;
    buy_cta?: string;
  }>('match_intro_v2_config'),
  enableLitePremium: flag('enable_lite_premium'),
  ticketIntroConfig: raw<{ enabled?: boolean; ticket_products?: string }>('ticket_intro_config'),
  cansIapBlockConfig: raw<{ enabled?: boolean; should_block?: boolean }>('cans_iap_block_config'),
  vipIapBlockConfig: raw<{ enabled?: boolean; should_block?: boolean; display_cycle?: number }>(
    'vip_iap_block_config',
  ),
  enableAurixWeeklyPlan: flag('enable_aurix_weekly_plan'),
  subscriptionViewStyleConfig: raw<{ group?: string }>('subscription_view_style_config'),
  rewardList: raw<{ type?: string }[]>('reward_list'),
  loginContinuallyInfo: raw<{ status?: string; day?: number; coin?: number }>(
    'login_continually_info',
  ),
  loginContinuallyReward: raw<unknown[]>('login_continually_reward'),
  campaigns:
    raw<
      { enabled?: boolean; title?: string; button?: string; link?: string; open_browser?: string }[]
    >('campaigns'),
  promEnroll: flag('prom_enroll'),
  promWebPages: raw<{ before_enroll_page?: string; enrolled_page?: string }>('prom_web_pages'),
  ratingConfig: raw<{ enabled?: boolean; scenario?: string }>('rating_config_v2'),
  rozidarCampaign: raw<{
    enabled?: boolean;
    image_url?: string;
    description?: string;
    cta?: string;
    url?: string;
  }>('rozidar_campaign'),
  cnyConfig: raw<{ enabled?: boolean; url?: string }>('cny_config'),
  foolsdayConfig: raw<{ url?: string }>('foolsday_config'),
  brivoCampaign: raw<{
    enabled?: boolean;
    image_url?: string;
    title?: string;
    desc?: string;
    cta_text?: string;
    cta_link?: string;
  }>('brivo_campaign_v2'),
  ratingRewardConfig: raw<{ enabled?: boolean }>('rating_reward_config'),
  enableRedeemCoupon: flag('enable_redeem_coupon'),
  androidCompensation: raw<{ enabled?: boolean; link?: string }>('android_compensation'),
  inAppSurveyConfig: raw<{ enabled?: boolean; scenario?: string; reward?: string; link?: string }>(
    'in_app_survey_config',
  ),
  NPSConfig: raw<{ enabled?: boolean; scenario?: string; link?: string }>('nps_config'),
  rewardedEntryConfig: raw<{ match_bubble?: string }>('rewarded_entry_config'),
  enableVoiceDivination: flag('enable_voice_divination'),
  enableTarvelVoiceDivination: flag('enable_tarvel_voice_divination'),
  enableOrlemCatDivination: flag('enable_orlem_cat_divination'),
  onboardingTutorialConfig: raw<{ enabled?: boolean }>('onboarding_tutorial_config'),
  vezuCampaignConfig: raw<{
    enabled?: boolean;
    id?: number;
    banner_image_url?: string;
    banner_url?: string;
    cover_image_url?: string;
    cover_url?: string;
  }>('vezu_campaign_config'),
  loginMissionEnabledConfig: raw<{
    enabled?: boolean;
    advertise_redeem_pearl_enabled?: boolean;
    advertise_redeem_pearl_amount?: number;
  }>('login_mission_enabled_config'),
  pearlGachaConfig: raw<{ enabled?: boolean }>('enable_tab_pearl_gacha'),
  spotlightConfigInfo: raw<{
    enabled?: boolean;
    is_enable_at_region?: boolean;
    minutes?: number;
    end_at?: number;
  }>('spotlight_config_info'),
  enableDiamondReward: raw<{ enabled?: boolean; visible?: boolean; url?: string; image?: string }>(
    'enable_diamond_reward',
  ),
  adInfo: raw<unknown>('ad_info_v2'),
  adDisabled: flag('ad_disabled'),
  displayMatchJoinAd: flag('display_match_join_ad'),
  interstitialAdConfig: raw<{
    enable_leave_waiting_ad?: boolean;
    enable_match_hangup_ad?: boolean;
    enable_friend_calling_ad?: boolean;
  }>('interstitial_ad_config'),
  nativeAdDisplayConfig: raw<{ forum_list?: boolean; forum_comment?: boolean }>(
    'native_ad_display_config',
  ),
  udid: raw<unknown>('udid'),
  location: raw<unknown>('location'),
  pin: raw<unknown>('pin'),
  unreadCount: raw<unknown>('unread_count'),
  needStar: raw<unknown>('need_star'),
  ratingInfo: raw<unknown>('rating_info'),
  fanpage: raw<unknown>('fanpage'),
  showCoin: raw<unknown>('show_coin'),
  directIap: raw<unknown>('direct_iap'),
  receivedGifts: raw<unknown>('received_gifts'),
  head: records('HeadPicture', 'head'),
  announce: raw<unknown>('announce'),
  crown: raw<unknown>('crown'),
  earning: raw<unknown>('earning'),
  professionAt: raw<unknown>('profession_at'),
  proBlocked: raw<unknown>('pro_blocked'),
  starMuteUntil: raw<unknown>('pro_call_muted_until'),
  showAd: raw<unknown>('show_ad'),
  sinchInfo: raw<unknown>('sinch_info'),
  enableForumAttachPic: raw<unknown>('enable_forum_attach_pic'),
  xmasBadge: raw<unknown>('xmas_badge'),
  xmasConfig: raw<unknown>('xmas_config'),
  enableWaitingView: raw<unknown>('enable_waiting_view'),
  tutorialBubbleConfig: raw<unknown>('tutorial_bubble_config'),
  enableMatchEmoji: raw<unknown>('enable_match_emoji'),
  enableGroupMatchEmoji: raw<unknown>('enable_group_match_emoji'),
  lat: raw<unknown>('lat'),
  lon: raw<unknown>('lon'),
  onlineListSensitiveConfig: raw<unknown>('online_list_sensitive_config'),
  videoPricePerMin: raw<unknown>('video_price_per_min'),
  rtmConfig: raw<unknown>('rtm_config'),
  hourlyRankingConfig: raw<unknown>('hourly_ranking_config'),
  roomType: raw<unknown>('room_type'),
}) {}
