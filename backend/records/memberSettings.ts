/*
 * Builds the flat object of settings that a member's client gets. What is alike for everybody
 * comes from one constant; memberSettings spreads it first, then the parts that sibling modules
 * work out from the member, the world or its flags, and adds its own entries among and after them.
 * All of it lands on one level, so a later key replaces an earlier one of the same name whole,
 * without merging what is nested. The result is spread again in ownRecord, between no other parts
 * than the member's common fields, air status and own data that follow it.
 */
import { DAY } from '@/core/time/units';
import { MOST_PICTURES } from '@/models/lengths';
import { waitingHints } from '../seed/waitingHints';
import type { Member } from '../world/Member';
import { LOGIN_REWARDS, loginStreak } from '../world/missions';
import { isAmateur } from '../world/Payouts';
import {
  bullets,
  FAST_LINEUP_PRICE,
  hostPrices,
  INVITATION_PRICE,
  LEAST_ENVELOPE,
  MEGAPHONE_PRICE,
  MESSAGE_PRICE,
  vipPrivileges,
} from '../world/prices';
import type { World } from '../world/World';
import { wordsFor } from '../world/words';
import { bulletRecord } from './bullet';
import { clanBadge } from './clanBadge';
import { forumOffers } from './forumOffers';
import { gameSettings } from './games';
import { introductions } from './introductions';
import { offeredProducts } from './offeredProducts';
import { season } from './season';
import { spotlightConfig } from './spotlight';
import { timedOffers } from './timedOffers';
import { waitingGallery } from './waitingGallery';
import { winks } from './winks';

/**
 * Made once when the module loads, so it can hold only what needs neither a world nor a member.
 * Spreading copies just the top level: the nested objects and lists are the same ones in the
 * settings of each member, and must not be changed through one of them. Values here are defaults
 * in ownRecord: is_star_like_free is true below, yet it is also a field of Member, and a member
 * who carries it sends their own value. The host prices come last and would replace an entry above
 * that had the same key.
 */
const shared = {
  webrtc_servers: [],
  agora_info: { app_key: 'local' },
  new_register_flow_config: { group: 'A' },
  // The picture has a step of its own.
  skip_avatar: true,
  enable_signup_upload_avatar: true,
  enable_new_change_nickname: true,
  upload_profile_photo_restriction: MOST_PICTURES,
  enable_upload_profile_photo: true,
  enable_image_mod_on_upload: true,

  enable_new_app_event_tracking: true,
  enable_new_online_status: true,
  enable_other_user_online_status: true,
  forum_phone_verified: true,
  phone_verified: true,
  sms_phone_verified: true,
  live_phone_verified: true,
  // The local world has no advertisers.
  ad_disabled: true,

  iap_purchases: { fast_lineup: FAST_LINEUP_PRICE, fast_lineup_waiting_time: 60 },
  enable_match_change_location_experiment: true,
  match_filter_config: { gender: true, age: true, distance: true },
  match_restriction_config: {
    enabled: false,
    invitation_price: INVITATION_PRICE,
    match_call_duration: 60,
    enable_auto_approve: false,
  },
  online_bar: { display: true, intent: 'match' },
  enable_speed_up: true,
  enable_match_report: true,
  enable_match_topic_hint: true,
  enable_calling_feedback: true,
  hangup_button_variant: 0,
  background_waiting_config: { enabled: false, price: 0 },
  text_match_config: { enabled: true },

  enable_most_popular_angels_on_discover_tab: true,
  enabled_popularity_streamers_on_discover_tab: { enabled: true },
  enabled_recommended_streamers_on_search_bar: { enabled: true },
  enable_tab_pearl_gacha: { enabled: true },

  enable_text_message: true,
  enable_image_message: true,
  enable_message_after_liked: true,
  premium_chat_config: {
    enabled: true,
    enable_message: true,
    message_price: MESSAGE_PRICE,
    enable_freemium: false,
  },
  premium_chat_grid_config: { enabled: true, price_variant: 'cans', enable_audio_intro: true },
  star_like_enabled: true,
  star_like_config: { daily_quota: 10 },
  index_paging_config: ['all', 'nearby', 'topPicks', 'recommend', 'whoViewsU'],
  star_nearby_config: { enabled: true, is_blurred: false },
  is_star_like_free: true,
  enable_star_list_like_cta: true,
  enable_star_add_friend: true,
  enable_angel_video_call: true,
  top_picks_config: { variant: 'full', hide_online: false },
  enable_top_picks: true,
  who_views_you_config: { hide_online: false },
  promote_users_config: { enabled: true },

  // Friends' pictures open for cans, those of others with a membership.
  profile_lock_config: { new_friend_pic_lock: true, star_forum_pic_lock: true },

  forum_config: { enabled: true },
  enable_forum_picture_update: true,
  enable_forum_language_hashtags_bar: [1, 2, 6, 10],
  enable_forum_donation: true,
  enable_forum_attach_public_pic: true,
  forum_attach_picture_config: {
    enabled_sensitive_languages: [],
    enabled_forum_upload_pic_languages: [1, 2, 3, 6, 10, 26],
  },

  enable_livestream_upload_pic: true,
  live_on_mic_config: { enable_to_host: true, enable_to_talk: true },
  video_streaming_config: { enable_to_host: true, enable_to_watch: true },
  face_filter_config: { enabled: true },
  replaykit_config: { enabled: true },
  stream_room_pk_config: { enabled: true, is_banned: false },
  red_envelope_config: { enabled: true, available_items: [LEAST_ENVELOPE, 300, 1000] },
  enable_present_to_likes_config: { enabled: true },
  bullets_info: bullets.map(bulletRecord),
  v_level_privilege: vipPrivileges,
  enable_v_level: true,

  pearl_enabled_config: { enabled: true, per_like_cost_pearl: 1 },
  login_mission_enabled_config: {
    enabled: true,
    advertise_redeem_pearl_enabled: true,
    advertise_redeem_pearl_amount: 5,
  },
  login_continually_reward: LOGIN_REWARDS,
  enable_redeem_coupon: true,
  rewarded_entry_config: { match_bubble: true },
  ...hostPrices,
};

/** Stands there while no post of a member's runs through the forum. */
const greetings = {
  en: 'Say hello to everyone!',
  zh: '跟大家打聲招呼吧！',
  ja: 'みんなにあいさつしよう！',
  ko: '모두에게 인사해 보세요!',
};

/**
 * A member without joined_at is never new, and the day ends sharply: 23 hours after joining
 * counts, exactly 24 no longer does. The popup that depends on this also needs an empty list of
 * follows, so it can end before the day does, with the first follow.
 */
const isNew = ({ clock }: World, { joined_at }: Member) =>
  joined_at !== undefined && clock.now() - joined_at < DAY;

/** The service's settings for a member: addresses, switches, prices. The member's own fields go over it. */
export const memberSettings = (world: World, member: Member) => {
  // Undefined for a member in no clan, and then group_id and role are undefined as well. The list
  // of applications doesn't depend on it: it goes through all clans and collects the ids of those
  // where this member is among the applicants. The president is recognised by being the same
  // object, not by an equal id.
  const clan = world.clans.of(member);
  // The order of the spreads decides which value stays when two parts share a key, so a part moved
  // up or down can change the result. The same holds inside match_radar_config, where the waiting
  // hints go over the switches before them. The login streak is spread on a condition: without
  // has_login_streak its key is missing altogether instead of being undefined. The address for
  // phone verification is sent to everybody, but enabled only for KR. Since the member's token is
  // in here, the result belongs in that member's own record; memberRecord, which others receive,
  // takes nothing from it.
  return {
    ...shared,
    ...offeredProducts(world.flags),
    ...introductions(member),
    ...timedOffers(member),
    ...forumOffers(world, member),
    ...gameSettings(world, member),
    ...season(world, member),
    // New members who follow nobody yet are shown streamers to follow.
    enabled_recommended_streamer_popup: {
      enabled: isNew(world, member) && world.relations.from('follow', member).length === 0,
    },
    ...winks(world, member),
    megaphone_config: {
      enable: true,
      price: MEGAPHONE_PRICE,
      title: wordsFor(member, greetings),
      tabs: ['forum'],
    },
    spotlight_config_info: spotlightConfig(world, member),
    ...(member.has_login_streak && { login_continually_info: loginStreak(world, member) }),
    phone_verify_config: {
      enabled: member.country === 'KR',
      url: world.files.address('/phone-verification'),
    },
    match_radar_config: {
      enabled: true,
      enable: true,
      display_timer: false,
      display_map: true,
      ...waitingHints(member),
    },
    is_amateur_user: isAmateur(member),
    enable_cash_change: !isAmateur(member),
    catnips_cans_exchange_config: { enabled: true, allow_to_ask_for_contract: true },
    enable_diamond_reward: {
      enabled: true,
      image: world.files.address('/pictures/scene/gem-stone.webp'),
      url: world.files.address('/Web/event/diamond_mission/'),
    },
    // Shown where there is no radar.
    waiting_gallery: waitingGallery(world, member),
    match_server: world.origin,
    // The realtime database takes the session's token, and tells its instances apart by this name.
    firebase_token: member.token,
    firebase_config: { database_url: `${world.origin}/?ns=member` },
    group_config: {
      enabled: true,
      group_id: clan?.id,
      role: clan && (clan.president === member ? 'president' : 'normal'),
      skin_info: clanBadge(world, clan)?.skin_info,
      apply_group_ids: world.clans.all
        .filter(({ applicants }) => applicants.has(member))
        .map(({ id }) => id),
    },
  };
};
