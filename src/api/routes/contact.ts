/*
 * Describes what one member can send to another's profile: likes, unlocks, reports, calls and
 * presents. Entries with `{id}` in the path name the other member there, while presents and live
 * room likes carry `other_user_id` as a field. `dialFreeProfession` has two possible replies, and
 * `isPeepRoom` decides whether the reply is handed on as it came or mapped to a `Room`. The two
 * paid gifts spread `queued` first and set `once` after it, so that `once` holds whatever the
 * spread brings.
 */
import type { Room } from '@/models/Room';
import { balance, type Shown, success, type Written } from '../replies';
import {
  get,
  type Id,
  type Json,
  keys,
  none,
  one,
  type Page,
  params,
  post,
  queued,
  raw,
  shaped,
} from '../route';
import type { ArticlePage } from './forum';

/** What a member does towards another one's profile. */
export const contact = {
  sendLike: post(
    '/api/professions/{id}/like',
    keys((like: { id: Id; message?: string | null; daily_pick?: boolean }) => like),
    raw<
      Written & {
        /** The hellos that the member has left. */
        likes_count?: number;
      }
    >(),
  ),
  professionsUnlock: post('/api/professions/{id}/unlock', none, balance, { once: true }),
  professionsReport: post(
    '/api/professions/{id}/report',
    params<{ reason_id?: Id; reason?: string }>(),
    success,
  ),
  fetchProfessionsArticles: get(
    '/api/professions/{id}/articles',
    params<Page & { use_cursor?: boolean; cursor?: string }>(),
    raw<ArticlePage>(),
  ),

  dialProfession: post(
    '/api/professions/{id}/dial',
    params<{
      is_angel_freemium?: boolean;
      is_angel_message?: boolean;
      is_video_call?: boolean;
      using_coupon?: boolean;
      is_toppick?: boolean;
    }>(),
    one('Room'),
  ),
  /** Either opens a room with the host or names the live room that the host already has. */
  dialFreeProfession: post(
    '/api/professions/{id}/dial_free',
    params<{ stream_title?: string; background_picture_id?: Id }>(),
    shaped((reply: Json, map): PeepRoom | Room | null =>
      isPeepRoom(reply) ? reply : map('Room', reply),
    ),
  ),

  givePresent: post(
    '/api/professions/give_present',
    params<{
      name: string;
      other_user_id: Id;
      is_personal_present?: boolean;
      is_random?: boolean;
      /**
       * This id and the three below say where the present is given. All are optional and the type
       * allows several at once, so the caller picks the one that fits the screen.
       */
      room_history_id?: Id;
      room_id?: Id;
      group_room_id?: Id;
      random_text_room_id?: Id;
    }>(),
    raw<
      Shown &
        Written & {
          /**
           * Optional, so a missing value has to be told from `true` before the present is shown as
           * given.
           */
          success?: boolean;
          coin?: number;
          g_level?: number;
          activity_amount?: number;
          /** The present that was drawn. */
          name?: string;
          vip_badge_info?: Json;
        }
    >(),
    { ...queued, once: true },
  ),
  giveStreamRoomLikes: post(
    '/api/professions/give_stream_room_likes',
    params<{
      other_user_id: Id;
      room_history_id: Id;
      is_free_like?: boolean;
      /**
       * Required even when `is_free_like` is set.
       */
      amount: number;
    }>(),
    raw<Shown & { success?: boolean; pearl?: number; vip_badge_info?: Json }>(),
    { ...queued, once: true },
  ),
  /** The reply has no gift when none is due today. */
  fetchFreeDailyPresent: post(
    '/api/professions/draw_free_daily_present',
    none,
    raw<{ gift?: Json }>(),
  ),
};

interface PeepRoom {
  peep_roomname: string;
  peep_room_history_id: number;
}

/**
 * Tests the name alone, so a reply with a missing or empty `peep_roomname` goes on to be mapped as
 * a `Room`, and `peep_room_history_id` is taken on trust. It may stand below `contact` because it
 * is first called when a reply arrives, after the module has been evaluated.
 */
const isPeepRoom = (reply: object): reply is PeepRoom =>
  Boolean((reply as Partial<PeepRoom>).peep_roomname);
