/*
 * Joins the settings, the storage keys, the durations and a few defaults into one object. The
 * parts are spread in that order, so a name found in two of them would take the later value. The
 * settings are copied when the module loads, so a later change to the settings object does not
 * show here. A storage key's name and its text can differ, as with TOKEN_KEY and 'USER_TOKEN', so
 * data must be reached through the constant and not by writing its name as text.
 */
import { settings } from './settings';

/**
 * The conversions share one id and differ in label and value. The value is a text with two
 * decimals, such as '33.00', not a number to calculate with.
 */
const conversion = (label: string, value: string) => ({
  conversionId: settings.CONVERSION_ID,
  label,
  value,
  isRepeatable: true,
});

/** Keys of the device's storage. Installed apps hold data under these texts, so they never change. */
const storageKeys = {
  TOKEN_KEY: 'USER_TOKEN',
  PHONE_TOKEN_KEY: 'PHONE_TOKEN_KEY',
  USER_EMAIL: 'USER_EMAIL',
  LAST_MEMBER: 'lastMember',
  APNS_TOKEN_KEY: 'APNS_TOKEN_KEY',
  APPROVE_TERMS_KEY: 'APPROVE_TERMS_KEY',
  ATT_KEY: 'ATT_KEY',
  LOCATION_KEY: 'LOCATION_KEY',
  MATCH_LOCATION_KEY: 'MATCH_LOCATION_KEY',
  LOCATION_HISTORY: 'LOCATION_HISTORY',
  FLYING_MODE: 'FLYING_MODE',
  SEGMENT_KEY: 'SEGMENT_KEY',
  HAS_FORCE_ENTER_GAME_TAB: 'HAS_FORCE_ENTER_GAME_TAB',
  DEEP_LINK_KEY: 'DEEP_LINK_KEY',
  CUSTOM_CODE_PUSH_KEY: 'CUSTOM_CODE_PUSH_KEY',
  REMOTE_CONFIG_VALUES: 'REMOTE_CONFIG_VALUES',
  REMOTE_CONFIG_TRACK: 'REMOTE_CONFIG_TRACK',
  EVER_LAUNCH: 'EVER_LAUNCH',
  STAR_FILTER_KEY: 'STAR_FILTER_KEY',
  WANT_TARGET_KEY: 'ONLINE_TABVIEW_WANT_TARGET',
  VOICE_TYPE_KEY: 'ONLINE_TABVIEW_VOICE_TYPE',
  FORUM_FILTER_KEY: 'FORUM_FILTER_KEY',
  FORUM_AUTOMATIC_PAYMENT: 'forumAutomaticPayment',
  FACE_FILTER_SETTING: 'FACE_FILTER_SETTING',
  RADIO_ROOM_FONT_SIZE: 'RADIO_ROOM_FONT_SIZE',
  USER_ON_MIC: 'USER_ON_MIC',
  LIVE_GENDER_KEY: 'LiveListGenderPriority',
  LIVE_REGION_KEY: 'live_streaming_selected_regionId',
  LIVE_ROOM_STICKER_TEXT: 'LIVE_ROOM_STICKER_TEXT',
  FIRST_BUY_VIP_PREMIUMAURIX: 'FIRST_BUY_VIP_PREMIUMAURIX',
  FAIL_RECEIPT_ITEMS: 'FAIL_RECEIPT_ITEMS',
  PROM_MATE_ID_KEY: 'PROM_MATE_ID_KEY',
  PARTNER_COVER_KEY: 'hasShownVezuCampaign',
  PARTNER_APP_KEY: 'isShowMorvikCampaign',
  TUTORIAL_COVER_KEY: 'hasShownLiveTutorial',
  SCHOOL_EMAIL_VERIFYING: 'SCHOOL_EMAIL_VERIFYING',
  STORE_RATING_KEY: 'STORE_RATING',
  SHOW_SPOTLIGHT_PURCHASE_PANEL: 'SHOW_SPOTLIGHT_PURCHASE_PANEL',
  SPOTLIGHT_END_TOLD: 'spotlightEndTold',
  STAR_BANNER_KEY: 'STAR_BANNER_KEY',
  MUTED_TALK: 'mutedTalk',
  STREAM_TALLY: 'streamTally',
  OPEN_WISHES: 'openWishes',
  LOGIN_REWARD: 'loginReward',
  WAITING_ENTRIES: 'waitingEntries',
  DRAFTS: 'drafts',
  KEPT_POSTS: 'keptPosts',
  SEARCHES_KEY: 'searchHistoryData',
  CLAN_SEARCHES_KEY: 'searchHistoryClanData',
} as const;

/**
 * These are seconds, while JavaScript timers take milliseconds: TALK_SECOND is seven minutes, or
 * 420,000 ms. Equal values are still separate settings, so changing DECIDE_SECOND leaves
 * WAIT_LONG_SECOND at 30.
 */
const seconds = {
  TALK_SECOND: 420,
  DECIDE_SECOND: 30,
  /** Between a mutual yes and the continued call. */
  WILL_PLAY_SECOND: 6,
  NEED_APPROVE_SECOND: 4,
  WAIT_LONG_SECOND: 30,
  /** Between two uploads of call steps. */
  BATCH_SECOND: 20,
} as const;

/** Values that many features share. Nothing changes them while the app runs. */
export const Constants = {
  ...settings,
  ...storageKeys,
  ...seconds,
  CONVERSION_TRACKING_REGISTER: conversion(settings.CONVERSION_LABEL_REGISTER, '1.00'),
  CONVERSION_TRACKING_PURCHASE: conversion(settings.CONVERSION_LABEL_PURCHASE, '1.00'),
  CONVERSION_TRACKING_FREE_TRIAL: conversion(settings.CONVERSION_LABEL_FREE_TRIAL, '33.00'),
  DEFAULT_AGE_FILTER_RANGE: [18, 55],
  DEFAULT_ORIENTATION: 3,
} as const;
