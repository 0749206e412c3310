import type { Present } from '@/models/Present';
import { success } from '../replies';
import { get, type Id, none, one, type Page, params, post, put, raw, rows } from '../route';

/** The server flips the switch and answers with its new state. */
const flipped = raw<{ toggle: boolean }>();

/** Levels, badges, presents and what a host may switch. */
export const levels = {
  fetchVIPInfo: get('/api/me/vip_info', none, one('VIPBadgeInfo')),
  fetchVIPInfoV2: get('/api/me/vip_badge_info_v2', none, one('VIPBadgeInfo', 'meta')),
  fetchGLevelInfo: get('/api/me/g_level_info', none, one('GLevelInfo')),
  fetchStreamerLevel: get('/api/me/streamer_level_info', none, one('StreamerLevelInfo')),
  fetchContinueStreamBadge: get(
    '/api/me/stream_badge_info',
    none,
    raw<{
      continuous_stream_badge_info?: {
        image_url?: string;
        continuous_days?: number;
        current_level?: number;
      };
    }>(),
  ),
  fetchHonorBadges: get('/api/me/honor_badges', params<{ user_id: Id }>(), raw<HonorBadgeList>()),
  fetchToppedUpRecords: get('/api/me/topped_up_records', params<Page>(), raw<ToppedUpRecords>()),
  toggleHideJoinMessage: put('/api/me/toggle_hide_join_message', none, flipped),
  toggleHideBadge: put('/api/me/toggle_hide_badge', none, flipped),

  changeAngelPrice: post(
    '/api/me/change_angel_price',
    params<{ price?: number; video_price?: number }>(),
    raw<{ angel_price_per_min?: number; angel_video_price_per_min?: number }>(),
  ),
  toggleVideoCall: post('/api/me/toggle_video_call', params<{ toggle: boolean }>(), success),
  unlockStreaming: post('/api/me/unlock_streaming', none, success),

  myPresents: get('/api/me/presents', none, rows<OwnedPresent>()),
  /** Lists of presents by the name of the present they are drawn from. */
  fetchGashaponPresents: get(
    '/api/me/random_products',
    params<{ region_id: Id }>(),
    raw<Record<string, { category?: string; name: string }[]>>(),
  ),
  fetchUpgradePresents: post(
    '/api/me/update_level_presents',
    none,
    raw<Record<string, { category?: string; is_current_level?: boolean }[]>>(),
  ),
  /** True when a clan draw awaits. */
  clanGechaUnreadStatus: get(
    '/api/me/group_gacha_status',
    none,
    raw<{ gacha_draw_status?: boolean }>(),
  ),
};

/** What a member has topped up in a month, or was given on top. */
export interface ToppedUpRecord {
  /** As it is shown. */
  month?: string;
  type?: string;
  topup_type?: 'extra' | 'topup';
  topped_up_coins?: number;
}

/** The months that were asked for, and what this month has brought so far. */
export interface ToppedUpRecords {
  records?: ToppedUpRecord[];
  stream_room_likes_count?: number;
  current_month_record?: { topped_up_coins?: number; extra_bonus?: number };
  last_created_at?: string;
}

export interface HonorBadgeList {
  count?: number;
  badges_info?: { image?: string; name?: string; description?: string }[];
}

/** A present that the member holds, with the present's own fields. */
interface OwnedPresent extends Partial<Present> {
  use_firebase_gift?: boolean;
  expires_at?: string;
  additional_rate?: number;
  additional_start_at?: string;
  additional_end_at?: string;
}
