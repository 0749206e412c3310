import type { Id } from '@/core/session/state';
import type { MemberJson } from '@/models/MemberJson';
import type { RoomCall } from '@/models/RoomCall';

/** A record as the service sent it; whoever shows it maps it. */
type Json = Record<string, unknown>;

/** The answer to a join: a refusal names its reason, 1 for an old app, 2 for a blocked member, 3 for a pause. */
export interface JoinAnswer {
  success?: boolean;
  canFast?: boolean;
  type?: number;
  /** Seconds until the member may join again. */
  duration?: number;
}

export interface MatchStatus {
  /** "waiting" in the line, "matched" with a partner. */
  status?: string;
  mate?: { id: Id; already_hangup?: boolean } & Json;
  is_using_vozoduri?: boolean;
  can_fast?: boolean;
}

interface MatchNews {
  success?: boolean;
  mate_id?: Id;
  mate?: Json;
}

/** A line in a conversation, of whichever kind. */
export interface ChatNews {
  id?: Id;
  mode?: string;
  message?: string;
  user?: MemberJson;
  room_id?: Id;
  liked?: boolean;
  liked_by_other?: boolean;
  is_random_text_room?: boolean;
  random_text_room_id?: Id;
  room_state?: string;
  created_at?: string;
  [field: string]: unknown;
}

/** The conversation that the news belong to. */
export const roomIdOf = ({ is_random_text_room, random_text_room_id, room_id }: ChatNews) =>
  is_random_text_room ? random_text_room_id : room_id;

/** The same in a clan's conversation; `type` is a `GroupType` of `RoomHistory`. */
export interface ClanNews extends ChatNews {
  group_room_id?: Id;
  type: number;
}

declare module '@/core/EventBus' {
  interface Events {
    SocketManagerState: 'connect' | 'disconnect';
    /** What the match server knows of the member after a time without connection. */
    MatchRestore: MatchStatus;
    /** Somebody calls while the member waits for a match. The caller hears that the member is busy. */
    CallWhileSeeking: RoomCall;

    match: MatchNews;
    decide: MatchNews;
    challenge: MatchNews & { result?: Json };
    /** The match with this id has been hung up. */
    hangup: { id: Id };
    /** The place in the line and the seconds that are left. */
    searchHint: { second: number; number: number; lineupText?: string };
    radar_dialog: {
      image_type: string;
      title?: string;
      desc?: string;
      action?: string;
      text?: string;
    };
    gift: { mate_id: Id; gift_id: Id };

    message: ChatNews;
    audio_message: ChatNews;
    picture_message: ChatNews;
    gift_message: ChatNews;
    present_message: ChatNews;
    star_like: ChatNews;
    read_status: { room_id?: Id; read_status?: boolean } & Json;
    group_room_message: ClanNews;
    group_room_gift_message: ClanNews;
    group_room_present_message: ClanNews;
    group_room_donation: ClanNews;

    /** A change of a call, as `CallEvent` tells those of the database. */
    SocketCallEvent: { type: string; rid: Id };
    /** Who has blocked the member. */
    blocked_notify: Id;
    spotlight_report: undefined;
    /** Live hosts worth a look, for the members of one region. */
    onlineBroadcast: {
      payload?: { region_id?: number; message?: string; room_items?: MemberJson[] };
    };

    /** Older ways of calling, still told. */
    webrtc: Json;
    callResponse: Json;
    ask: Json;
    reply: Json;
  }
}
