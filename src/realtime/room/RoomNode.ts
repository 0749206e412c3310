import type { Id } from '@/core/session/state';
import type { RealTimeMessage } from '../RealTimeMessage';
import type { Speaker } from '../Speaker';
import type { MemberList } from './memberList';

type Fields = Record<string, unknown>;

/** A member on a seat, or waiting for one. */
export interface SeatEntry {
  /** "raise_hand", "on_mic", "mute", "get_ticket" or "cancel". */
  type: string;
  id?: Id;
  timestamp?: number;
}

export interface GiftRanking {
  user?: Speaker;
  catnip_sent: number;
  /** The coins for each gift category, by its name. */
  [category: string]: unknown;
}

export interface GiftInfo {
  catnip_earned?: number;
  count?: number;
  gift_receivers?: Record<string, { id: Id; name?: string; avatar?: string; count: number }>;
  ranking?: GiftRanking[];
  [perEvent: `catnip_${string}`]: number | undefined;
}

/** The channels on which a room's members send and listen. */
export interface RtmConfig {
  send?: string[];
  listen?: string[];
}

export interface RedEnvelope {
  envelope_name: string;
  available_at: string;
}

export interface RoomBackground {
  url: string;
  resize_mode?: string;
}

/** The shared data of a live room: the children of its database node. */
export interface RoomNode {
  concurent_users?: number;
  hasSendLikeMessageUsers?: MemberList;
  message_history?: Record<string, RealTimeMessage>;
  video_streaming_info?: { enabled?: boolean; users?: Record<string, boolean> };
  /** Whether senders add their gifts to `gift_info`: not when false or "no". */
  client_should_update_gift_info?: boolean | string;
  red_envelopes?: RedEnvelope[];
  host_left?: boolean;
  radio_campaign?: { name_id?: string; [field: string]: unknown };
  hourly_ranking?: {
    diff?: number;
    next_diff?: number;
    current_ranking?: number;
    updated_at?: unknown;
    timestamp?: unknown;
  };
  gift_info?: GiftInfo;
  likes_count?: number;
  streamer_level?: Fields;
  background_image?: RoomBackground;
  panel_background_image?: string | RoomBackground;
  topic?: string;
  sticker?: Fields;
  streamer_mute?: boolean;
  share_url?: string;
  comment_blacklist?: MemberList;
  host_select_background?: string;
  room_effect?: Fields;
  show_rank_user?: Fields;
  room_interactive_effect?: Fields;
  on_air_feature?: boolean;
  on_air?: Record<string, SeatEntry>;
  pk_invites?: Record<string, Fields>;
  pk_info?: Fields;
  monster_chest?: Record<string, Fields>;
  online_state?: { online?: boolean; offline_timestamp?: number };
  knight_user?: Fields;
  knight_skin_flag?: boolean;
  knight_decoration?: Fields;
  rtm_config?: RtmConfig;
}

/** Reads one child of the node without processing the others. */
export type ReadChild = <K extends keyof RoomNode>(child: K) => RoomNode[K];
