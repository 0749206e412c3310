import type { Picture } from '../Picture';
import { flag, list, raw, text } from '../serverRecord';
import type { Voice } from './personFields';
import type { Switch } from './Switch';

interface Games extends Switch {
  available_games?: Record<string, unknown>[];
}

/** What the star list, chats, the forum and live rooms show to the member and let them do. */
export const contentFields = {
  /** The pages of the star list, in order. */
  indexPagingConfig: list<string>('index_paging_config'),
  starListingConfig: raw<{
    scroll?: boolean;
    profile?: boolean;
    random_free_call?: boolean;
    profile_count?: number;
    scroll_page_count?: number;
  }>('star_listing_config'),
  enableStarGrid: flag('enable_star_grid'),
  enableStarTabIntro: flag('enable_star_tab_intro'),
  enableStarUnlockMission: flag('enable_star_unlock_mission'),
  starAnnounceBanner: raw<Switch & { banner_url?: string; link?: string }>('star_announce_banner'),
  starNearbyConfig: raw<Switch & { is_blurred?: boolean }>('star_nearby_config'),
  starBuyWallConfig: raw<{ pay_to_answer_phone?: boolean; pay_to_reply?: boolean }>(
    'star_buy_wall_config',
  ),
  starLikeEnabled: flag('star_like_enabled'),
  isStarLikeFree: flag('is_star_like_free'),
  starLikeConfig: raw<{ daily_quota?: number }>('star_like_config'),
  enableStarListLikeCTA: flag('enable_star_list_like_cta'),
  enableStarAddFriend: flag('enable_star_add_friend'),
  canLeaveStarTextMessage: flag('can_leave_star_text_message'),
  enableStarRecordBlur: flag('enable_star_record_blur'),
  enableStarHelloBlur: flag('enable_star_hello_blur'),
  /** "detail" or "hint": how much the list shows of a star's latest post. */
  starForumHintType: text('star_forum_hint_type'),
  /** The member's latest post. Category 1 is sensitive. */
  article: raw<{
    id: number;
    title?: string;
    category?: number;
    picture?: Picture;
    voice?: Voice;
    locked?: boolean;
  }>('article'),
  isSensitiveArticle: flag('isSensitiveArticle'),
  /** Picked by the editors. */
  isSelected: flag('is_selected'),
  isPromoted: flag('is_promoted'),
  /** Of a promoted member: the tag reads "hot", not "new". */
  isPremium: flag('is_premium'),
  /** Listed because of a profile boost. */
  isFromSpotlight: flag('is_from_spotlight_period'),
  spotlightConfigInfo: raw<
    Switch & { is_enable_at_region?: boolean; minutes?: number; end_at?: string }
  >('spotlight_config_info'),
  promoteUsersConfig: raw<Switch>('promote_users_config'),
  whoViewsYouConfig: raw<{ hide_online?: boolean }>('who_views_you_config'),
  enableNearbyVisitorListShowRealInfo: raw<{ enable?: boolean }>(
    'enable_nearby_visitor_list_show_real_info',
  ),
  enableTopPicks: flag('enable_top_picks'),
  topPicksConfig: raw<{ variant?: string; hide_online?: boolean }>('top_picks_config'),
  enableFemaleDailyPicks: flag('enable_female_daily_picks'),
  /** A sent hello may be shown again once `retarget_at` is set. */
  winkHelloConfig: raw<
    Switch & {
      retarget_at?: string;
      show_after_profile?: boolean;
      show_after_toggle?: boolean;
      topics?: { id: number; title: string }[];
    }
  >('wink_hello_config'),
  winkFemaleConfig: raw<
    Switch & {
      topic?: {
        id: number;
        title: string;
        answer_type: 'text' | 'voice' | 'option';
        options?: string[];
      };
    }
  >('wink_female_config'),
  enableMostPopularAngelsOnDiscoverTab: flag('enable_most_popular_angels_on_discover_tab'),
  enabledPopularityStreamersOnDiscoverTab: raw<Switch>(
    'enabled_popularity_streamers_on_discover_tab',
  ),
  enabledRecommendedStreamersOnSearchBar: raw<Switch>(
    'enabled_recommended_streamers_on_search_bar',
  ),
  /** A plain flag for some members, settings for others. */
  enabledRecommendedStreamerPopup: raw<boolean | Switch>('enabled_recommended_streamer_popup'),

  /** Paid chat. `message_price`: cans a message. */
  premiumChatConfig: raw<
    Switch & {
      message_price?: number;
      enable_message?: boolean;
      list_tag?: string;
      enable_freemium?: boolean;
    }
  >('premium_chat_config'),
  premiumChatGridConfig: raw<
    Switch & {
      price_variant?: 'cans' | 'catnip';
      call_directly?: boolean;
      enable_audio_intro?: boolean;
    }
  >('premium_chat_grid_config'),
  enableCansPayment: flag('enable_cans_payment'),
  textMatchConfig: raw<Switch>('text_match_config'),
  enableTextMessage: flag('enable_text_message'),
  enableImageMessage: flag('enable_image_message'),
  enableMessageAfterLiked: flag('enable_message_after_liked'),
  officialMessage: raw<{
    message?: { id: number; title?: string; url?: string; content?: string };
    user?: { avatar?: string; display_name?: string };
  }>('official_message'),

  forumConfig: raw<Switch>('forum_config'),
  enableSensitiveContent: flag('enable_sensitive_content'),
  enableSensitiveContentV2: flag('enable_sensitive_content_v2'),
  enableForumDonation: flag('enable_forum_donation'),
  enableForumAttachPublicPic: flag('enable_forum_attach_public_pic'),
  enableForumPictureUpdate: flag('enable_forum_picture_update'),
  /** Language ids. */
  enableForumLanguageHashtagsBar: list<number>('enable_forum_language_hashtags_bar'),
  forumAttachPictureConfig: raw<{
    enabled_sensitive_languages?: number[];
    enabled_forum_upload_pic_languages?: number[];
  }>('forum_attach_picture_config'),
  privatePicturePost: raw<PostCard>('private_article_config'),
  forumEventConfig: raw<PostCard & { tag_name?: string }>('forum_event_config'),
  /** `price`: cans a broadcast; `title`: what is shown between broadcasts; `tabs`: where. */
  megaphoneConfig: raw<{ enable?: boolean; price?: number; title?: string; tabs?: string[] }>(
    'megaphone_config',
  ),
  waveEntryConfig: raw<{ forum_trending_header?: boolean; forum_trending_list?: boolean }>(
    'wave_entry_config',
  ),

  enableUploadStreamerBackground: flag('enable_upload_streamer_background'),
  enableLivestreamUploadPic: flag('enable_livestream_upload_pic'),
  bulletsInfo: list<BulletKind>('bullets_info'),
  liveOnMicConfig: raw<{ enable_to_host?: boolean; enable_to_talk?: boolean }>(
    'live_on_mic_config',
  ),
  videoStreamingConfig: raw<{
    enable_to_host?: boolean;
    enable_to_watch?: boolean;
    background_reward_visible?: boolean;
  }>('video_streaming_config'),
  /** The amounts on offer, in cans. */
  redEnvelopeConfig: raw<Switch & { available_items?: number[] }>('red_envelope_config'),
  enablePresentTolikesConfig: raw<Switch>('enable_present_to_likes_config'),
  streamRoomPkConfig: raw<Switch & { is_banned?: boolean }>('stream_room_pk_config'),
  replaykitConfig: raw<Switch>('replaykit_config'),
  faceFilterConfig: raw<Switch>('face_filter_config'),
  liveGameConfig: raw<Games>('live_game_config'),
  xgpsLiveGameConfig: raw<Games>('xgps_live_game_config'),
  gameTabConfig: raw<Games>('game_tab_config'),
  gameBubbleConfig: raw<Record<string, unknown>>('game_bubble_config'),
  insertGameEntryConfig: raw<Switch & { insert_position?: string[] }>('insert_game_entry_config'),
};

interface PostCard {
  enable?: boolean;
  picture_url?: string;
  title?: string;
  voice?: Voice;
}

/** One kind of bullet comment: who may send it, what it costs and how it looks. */
interface BulletKind {
  bullet_type?: string;
  /** "vip" needs a privilege. */
  category?: string;
  coin?: number;
  text_limit?: number;
  background_color?: string | readonly string[];
  background_start?: Point;
  background_end?: Point;
  border_color?: string | readonly string[];
  border_start?: Point;
  border_end?: Point;
}

/** Where a colour begins or ends, from 0 to 1. */
interface Point {
  x: number;
  y: number;
}
