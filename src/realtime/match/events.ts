import type { Id } from '@/core/session/state';
import type { EntryKind } from '@/models/entryKinds';
import type { MemberJson } from '@/models/MemberJson';

/** A record as the service sent it; whoever shows it maps it. */
export type Json = Record<string, unknown>;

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

export interface MatchNews {
  success?: boolean;
  mate_id?: Id;
  mate?: Json;
}

/** A new entry in a conversation. */
export interface ChatNews {
  kind: EntryKind;
  id?: Id;
  mode?: string;
  message?: string;
  user?: MemberJson;
  room_id?: Id;
  /** The same of a clan's conversation. */
  group_room_id?: Id;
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
