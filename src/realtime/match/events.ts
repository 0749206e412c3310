import type { Id } from '@/core/session/state';
import type { EntryKind } from '@/models/entryKinds';
import type { MemberJson } from '@/models/MemberJson';

/** A record of the service; whoever shows it converts it. */
export type Json = Record<string, unknown>;

/** The answer to a join. Refusals have a reason: 1 for an old app, 2 for a blocked member, 3 for a pause. */
export interface JoinAnswer {
  success?: boolean;
  canFast?: boolean;
  type?: number;
  /** The seconds until the member may join again. */
  duration?: number;
}

export interface MatchStatus {
  /** "waiting" or "matched". */
  status?: string;
  mate?: { id: Id; already_hangup?: boolean } & Json;
  is_using_vozoduri?: boolean;
  can_fast?: boolean;
}

export interface MatchNews {
  success?: boolean;
  mate_id?: Id;
  mate?: { id: Id } & Json;
}

/** A new entry in a chat. */
export interface ChatNews {
  kind: EntryKind;
  id?: Id;
  mode?: string;
  message?: string;
  user?: MemberJson;
  room_id?: Id;
  /** The same for a clan's chat. */
  group_room_id?: Id;
  /** Of the conversation, a `Room.State`: it may have been muted on another phone. */
  state?: string;
  liked?: boolean;
  liked_by_other?: boolean;
  is_random_text_room?: boolean;
  random_text_room_id?: Id;
  room_state?: string;
  created_at?: string;
  [field: string]: unknown;
}

/** The chat of the entry. */
export const roomIdOf = ({ is_random_text_room, random_text_room_id, room_id }: ChatNews) =>
  is_random_text_room ? random_text_room_id : room_id;
