import type { MemberJson } from '@/models/MemberJson';
import type { Picture } from '@/models/Picture';
import { type Id, raw } from './route';

/** Replies that many operations share. */
export const success = raw<{ success?: boolean }>();
/** The member's cans after the operation. */
export const balance = raw<{ coin?: number }>();
/** Something was paid for in a live room, whose message names this id to show it there. */
export interface Shown {
  payment?: Id;
}
/** A billing tick of a call or a live room. */
export const tick = raw<{
  coin?: number;
  /** The credit is used up: the call must end. */
  stop?: boolean;
}>();

export interface RankedMember extends MemberJson {
  callable?: boolean;
  profile_picture?: Picture;
  rank?: number;
  catnip?: number;
}

/** Something stands in a conversation now, as the entry with this id. */
export interface Written {
  history?: { id: number };
}

/** A voice message that has arrived, with the member's cans when it cost some. */
export interface AudioSent {
  history: { id: number; audio?: string; audio_duration?: number };
  coin?: number;
}
