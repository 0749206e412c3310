import { tick } from '../replies';
import { get, type Id, keys, none, one, optional, params, post, raw } from '../route';

const withListenId = keys((_id: Id, listen_history_id: Id) => ({ listen_history_id }));

/** One-to-one calls, and listening to live rooms. The ids are those of the call or live room. */
export const calls = {
  /** The id is the chat room's. A busy host answers with `success` and no call. */
  roomHistoriesCall: post(
    '/api/rooms/{id}/room_histories/call',
    keys(
      ({
        coupon_id,
        is_video_call = false,
        bonus_likes = 0,
      }: {
        id: Id;
        coupon_id?: Id;
        is_video_call?: boolean;
        bonus_likes?: number;
      }) => ({ coupon_id, is_video_call, bonus_likes }),
    ),
    one('RoomCall'),
  ),
  roomHistoriesShow: get('/api/room_histories/{id}', none, one('RoomCall')),
  roomHistoriesAnswer: post(
    '/api/room_histories/{id}/answer',
    keys((_id: Id, coupon_id?: Id) => ({ coupon_id })),
    raw(),
  ),
  roomHistoriesDecline: post('/api/room_histories/{id}/decline', none, raw()),
  roomHistoriesStop: post('/api/room_histories/{id}/stop', none, raw()),
  roomHistoriesHangup: post('/api/room_histories/{id}/hangup', none, raw()),
  roomHistoriesRecord: post(
    '/api/room_histories/{id}/record',
    keys((_id: Id, type: string) => ({ type })),
    tick,
  ),
  roomHistoriesRecordAngel: post(
    '/api/room_histories/{id}/record_angel',
    params<{ is_video_call?: boolean }>(),
    tick,
  ),
  roomHistoriesAngelEarning: get(
    '/api/room_histories/{id}/angel_earning',
    none,
    raw<{ earning?: number; other_coin?: number }>(),
  ),
  sendCallQualityFeedback: post('/api/room_histories/{id}/feedback', params<CallFeedback>(), raw()),
  recordRoomCallTime: post(
    '/mobileapi/room/call/time',
    keys((room_history_id: Id, type: string) => ({ room_history_id, type })),
    raw(),
  ),
  fetchLiveToken: post(
    '/api/room_histories/{id}/refresh_agora_token',
    none,
    one('AgoraToken', 'agora'),
  ),
  /** What earlier runs of the app left open on the server. */
  hangupOngoingCalls: post('/api/me/hangup_ongoing_calls', none, raw()),
  hangupOngoingFriendsCalls: post('/api/me/new_hangup_ongoing_calls', none, raw()),
  /** Role 1 speaks, role 2 listens. */
  changeLiveRole: post(
    '/api/room_histories/{id}/change_agora_role',
    optional<{ user_ids: readonly Id[]; role: 1 | 2 }>(),
    raw(),
  ),

  roomHistoriesListenHistoriesJoin: post(
    '/api/room_histories/{id}/listen_histories/join',
    none,
    one('ListenInfo'),
  ),
  roomHistoriesListenHistoriesLeave: post(
    '/api/room_histories/{id}/listen_histories/leave',
    withListenId,
    raw(),
  ),
  roomHistoriesListenHistoriesRecordAudience: post(
    '/api/room_histories/{id}/listen_histories/record_audience',
    withListenId,
    tick,
  ),
  /** The member whose live room the given viewer listens to stands in `hostUserId`. */
  fetchStreamerIdbyAudienceId: post(
    '/api/room_histories/1/listen_histories/current_listen',
    params<{ user_id: Id }>(),
    one('User'),
  ),
};

export interface CallFeedback {
  score?: number | null;
  issue?: string;
  /** How the calling engine names the call. */
  call_id?: string;
}
