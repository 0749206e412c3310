import type { Game } from '@/core/config/games';
import type { ClanLevelSkin, ClanSkin } from '../Clan';
import type { Picture } from '../Picture';
import type { Privilege } from '../Privilege';
import { flag, list, number, raw, record, text, unsent } from '../serverRecord';
import type { Switch } from './Switch';

/** The member as star, paid host (an "angel") and streamer, with levels, badges, clan and knight. */
export const hostFields = {
  /** Of a call to this member's star channel. */
  price: number('price'),
  channelTitle: text('channel_title'),
  /** Absent while the star channel is closed. */
  createdChannelAt: text('created_channel_at'),
  /** Has set up a star listing. */
  professional: flag('professional'),
  viewedCount: number('viewed_count'),
  callCount: number('call_count'),

  isAngel: flag('is_angel'),
  isSuperAngel: flag('is_super_angel'),
  isVideoAngel: flag('is_video_angel'),
  angelPricePerMin: number('angel_price_per_min'),
  angelVideoPricePerMin: number('angel_video_price_per_min'),
  /** The prices a host may choose from. */
  angelPriceRange: list<number>('angel_price_range'),
  angelVideoPriceRange: list<number>('angel_video_price_range'),
  allowVideoCall: flag('allow_video_call'),
  enableAngelVideoCall: flag('enable_angel_video_call'),
  disallowAngelCoupon: flag('disallow_angel_coupon'),
  talkingMins: number('talking_mins'),
  tagNames: list<{ tag: string }>('tag_names'),
  category: text('category'),
  /** The category that the signed-in host chose. */
  angelCategory: text('angel_category'),

  isStreamer: flag('is_streamer'),
  isAmateurUser: flag('is_amateur_user'),
  isContracted: flag('is_contracted'),
  isTraining: flag('is_training'),
  /** Under the second kind of contract. */
  isCStreamer: flag('is_c_streamer'),
  isSuperPinStreamer: flag('is_super_pin_streamer'),
  followersCount: number('followers_count'),
  streamerSource: text('streamer_source'),
  liveCampaignTags: list<{
    text?: string;
    color?: string;
    background_color?: string;
    campaign_url?: string;
  }>('live_campaign_tags'),

  /** The live room that the member hosts now: its channel and its history id, both absent otherwise. */
  peepRoomName: text('peep_roomname'),
  peepRoomHistoryId: number('peep_room_history_id'),
  angelPeepPricePerMin: number('angel_peep_price_per_min'),
  isPeepFreeCall: flag('is_peep_free_call'),
  regionId: number('region_id'),
  roomTopic: text('room_topic'),
  /** "video" for a live room with video. */
  roomType: text('room_type'),
  /** The room is a game hall. */
  isRoyalRoom: flag('is_royal_room'),
  roomConcurrentUsers: number('room_concurrent_users'),
  roomStreamRoomLikesCount: number('room_stream_room_likes_count'),
  hasRedEnvelope: flag('has_red_envelope'),
  hasMonsterChest: flag('has_monster_chest'),
  backgroundPicture: text('background_picture'),
  /** The kinds of message channel that the live room writes to and reads from. */
  rtmConfig: raw<{ send?: string[]; listen?: string[] }>('rtm_config'),
  gameConfig: raw<Game>('game_config'),
  /** In lists of live rooms: stands above all others. */
  isPinned: unsent<boolean>(),
  /** The place in this hour's ranking of hosts, from 1. */
  hourRankIndex: unsent<number>(),
  /** Somebody has recommended this host. */
  recommendedBy: unsent<{ name?: string }>(),
  /** A press leads to the profile, not into a room. */
  goProfile: unsent<boolean>(),
  /** The host of the live room that the member listens to. */
  hostUserId: number('host_user_id'),

  /** 1, 2 or 3: the seasonal badge on the picture. */
  cnyBadge: number('cny_badge'),
  gLevel: number('g_level'),
  vLevel: number('v_level'),
  enableVLevel: flag('enable_v_level'),
  /** 0 to 11. */
  vipBadgeLevel: number('vip_badge_level'),
  /** The lowest VIP level for each `Privilege`; for bullet comments one level a kind. */
  vLevelPrivilege: raw<VIPLevels>('v_level_privilege'),
  hideBadge: flag('hide_badge'),
  hideJoinMessage: flag('hide_join_message'),
  streamerLevelInfo: record('StreamerLevelInfo', 'streamer_level_info'),
  continuousStreamBadgeInfo: raw<{ current_level?: number; image_url?: string }>(
    'continuous_stream_badge_info',
  ),

  group: raw<{
    id: number;
    name?: string;
    group_picture?: Picture;
    skin_info?: ClanSkin;
    level_skin_info?: ClanLevelSkin;
  }>('group'),
  /** The signed-in member's own clan. */
  groupConfig: raw<
    Switch & {
      group_id?: number | null;
      role?: string;
      skin_info?: ClanSkin;
      apply_group_ids?: number[];
    }
  >('group_config'),
  /** One of `ClanRole`. */
  role: text('role'),
  currentKnight: raw<{ id: number; name?: string }>('current_knight'),
  /** Who gave this member the most. */
  donator: record('User', 'donator'),
};

type VIPLevels = { [P in Exclude<Privilege, 'bullet_comment'>]?: number } & {
  bullet_comment?: Record<string, number>;
  /** The background of a bullet comment for each VIP level. */
  bullet_linear_style?: Record<string, unknown>;
};
