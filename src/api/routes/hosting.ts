/*
 * Sets out the requests behind a host's switches, the life of a stream and the coins spent in a
 * live room. Each entry joins a path, a description of what the caller passes and a reader for the
 * reply: keys turns plain arguments into named fields, while params takes one object. Resuming
 * takes two steps, since fetchBroadcastingStatus finds the last stream and rejoinLastStream needs
 * its room. The red envelope and the bullet comment are marked once; the bullet comment sets it
 * after spreading queued, so it holds whatever queued contains.
 */
import { type Shown, success } from '../replies';
import {
  get,
  type Id,
  type Json,
  keys,
  none,
  one,
  params,
  post,
  queued,
  raw,
  theDelete,
} from '../route';

/**
 * Mixed into the parameters of calls that concern one stream. A new name for the field would not
 * reach updateStreamTime, which builds the same key from a plain argument, nor fetchGameUrl, which
 * spells it out because there the room may be left out.
 */
interface LiveRoom {
  /**
   * Required wherever the type is mixed in, so a bullet comment has to name its room even though
   * its other fields are free-form.
   */
  room_history_id: Id;
}

/** A host's own switches, and what happens in a live room. */
export const hosting = {
  toggleStream: post(
    '/api/professions/toggle_stream',
    keys((toggle: boolean) => ({ toggle })),
    success,
  ),
  endStream: post(
    '/api/professions/end_stream',
    params<LiveRoom & { close_type?: string }>(),
    raw(),
  ),
  toggleAngelPeepMode: post(
    '/api/professions/toggle_angel_peep_mode',
    keys((toggle: boolean) => ({ toggle })),
    raw<{ success?: boolean; peep_mode?: boolean }>(),
  ),
  setStreamOrAngelCategory: post(
    '/api/professions/change_category',
    params<{ category: Id; is_angel?: boolean }>(),
    raw(),
  ),
  /** The member's last stream; its room is named when it can be resumed. */
  fetchBroadcastingStatus: get('/api/professions/last_available_stream_record', none, one('User')),
  rejoinLastStream: post('/api/professions/rejoin_last_stream', params<LiveRoom>(), one('User')),
  killStream: post('/api/professions/{id}/kill_stream', none, raw()),

  sendRedEnvelope: post(
    '/api/professions/send_red_envelope',
    params<LiveRoom & { coin: number }>(),
    raw<Shown & { success?: boolean; coin?: number; g_level?: number }>(),
    { once: true },
  ),
  grabRedEnvelope: post(
    '/api/professions/grab_red_envelope',
    params<LiveRoom & { envelope_name: string }>(),
    raw<{
      /**
       * May be missing as well as false, and is separate from the amount: an undefined reward is
       * not the same answer as a reward of 0.
       */
      success?: boolean;
      /** The cans won, 0 for none. */
      get_reward?: number;
      /**
       * When there is a giver the id is present, but the name and avatar may be missing and need a
       * fallback on screen.
       */
      giver?: { id: Id; name?: string; avatar?: string };
      total_rewards?: number;
    }>(),
  ),
  sendBulletComment: post(
    '/api/professions/bullet_comment',
    params<LiveRoom & Json>(),
    raw<Shown & { coin?: number }>(),
    { ...queued, once: true },
  ),
  toggleGroupChat: post(
    '/api/professions/toggle_group_chat',
    params<LiveRoom & { is_group_chat: boolean }>(),
    raw(),
  ),
  toggleVideoChat: post(
    '/api/professions/toggle_video_chat',
    params<LiveRoom & { is_video_chat: boolean }>(),
    raw(),
  ),
  fetchLiveRTMToken: post(
    '/api/professions/refresh_agora_rtm_token',
    none,
    one('AgoraToken', 'agora'),
  ),
  fetchGameUrl: post(
    '/api/professions/start_live_game',
    params<{ game_id: Id; source_id?: Id; room_history_id?: Id }>(),
    raw<{ url?: string }>(),
  ),
  applyForOfficialStreamer: get('/api/professions/apply_for_official_streamer', none, success),

  /** For administrators: rank 1 pins a room to the top of the live list, 9999 sends it to the end. */
  setLiveListRank: post(
    '/api/professions/set_hot_streamer_manual_rank',
    params<{ user_id: Id; rank: number; expire_minutes?: number }>(),
    raw<{ status?: unknown; message?: string }>(),
  ),
  addBeautifulUser: post(
    '/api/professions/insert_beautiful_profile_id',
    params<{ user_id: string }>(),
    raw(),
  ),
  removeBeautifulUser: post(
    '/api/professions/remove_beautiful_profile_id',
    params<{ user_id: string }>(),
    raw(),
  ),

  /** The paid-listening channel, open to every listener at the given price. */
  channelCreate: post(
    '/api/channel',
    params<{ title?: string; price?: number }>(),
    raw<{ created_channel_at?: string }>(),
  ),
  channelDestroy: theDelete('/api/channel', none, raw()),

  /** The partner live product's stream record, as JSON text. */
  startLiveStream: post('/api/live/start', params<{ stream: string }>(), raw()),
  stopLiveStream: post('/api/live/stop', params<{ liveStreamId: string }>(), raw()),
  updateStreamTime: post(
    '/api/live/update_stream_time',
    keys((room_history_id: Id) => ({ room_history_id })),
    raw(),
  ),
};
