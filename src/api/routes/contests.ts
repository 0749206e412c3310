import type { MemberJson } from '@/models/MemberJson';
import type { Picture } from '@/models/Picture';
import { type Shown, success } from '../replies';
import { get, type Id, none, one, type Page, params, post, prepared, raw } from '../route';

/** What members play for in live rooms: contests, knighthoods, monsters and diamonds. */
export const contests = {
  fetchPKStreamersList: get(
    '/api/stream_room_pk/invite_list',
    params<Page & { keyword?: string }>(),
    raw<{ users?: PKStreamer[] }>(),
  ),
  setOnStreamPKRandomMatch: post('/api/stream_room_pk/pair', none, success),
  cancelStreamPKRandomMatch: post('/api/stream_room_pk/pair_cancel', none, success),
  streamPKInvite: post('/api/stream_room_pk/invite', params<{ user_id: Id }>(), raw()),
  /** The code of a refusal tells what has become of the invitation. */
  streamPKResponseInvite: post(
    '/api/stream_room_pk/response_invite',
    params<{ user_id: Id; room_history_id: Id; invite_type: string }>(),
    raw(),
  ),
  /** The winner's most generous supporter. */
  getStreamPKmvp: get(
    '/api/stream_room_pk/get_pk_mvp',
    params<{ pk_id: Id; user_id: Id }>(),
    raw<MemberJson & { profile_picture?: Picture }>(),
  ),
  setStreamPKEnd: post('/api/stream_room_pk/pk_result', params<{ pk_id: Id }>(), success),

  fetchRadioRoomKnightUserProfile: get(
    '/api/knight/profile',
    params<{ user_id: Id; limit?: number }>(),
    one('KnightInfo'),
  ),
  /** Code 2005 refuses a bid that cannot be placed, also since another one has come first. */
  postKnightAmount: post(
    '/api/knight/bid',
    params<{
      user_id: Id;
      price: number;
      /** Whom the member has seen as the knight, and what was asked of the next one. */
      knight_id?: Id;
      knight_price?: number;
    }>(),
    raw<{ success?: boolean }>(),
    { once: true },
  ),

  radioMonsterAttack: post(
    '/api/monster/attack',
    params<{ monster_name_id: Id; coin: number; type: string; room_id: Id }>(),
    raw<
      Shown & {
        success?: boolean;
        /** The cans spent. */
        amount?: number;
      }
    >(),
    { once: true },
  ),
  radioMonsterChestDraw: post(
    '/api/monster/chest_draw',
    params<{ monster_name_id: Id }>(),
    raw<{ success?: boolean; reward_info?: { reward_name?: string; sample_url?: string } }>(),
  ),

  /** Each redemption of diamonds carries the signature that this gives. */
  fetchDiamondMissionSign: post(
    '/api/diamonds/get_sign',
    params<{ room_history_id: Id }>(),
    raw<{ sign: string }>(),
  ),
  streamerDiamondMission: prepared(
    post(
      '/api/diamonds/streaming_duration_redeem',
      params<{ room_history_id: Id; sign: string }>(),
      raw(),
    ),
  ),
  interactDiamondMission: prepared(
    post(
      '/api/diamonds/redeem',
      params<{
        room_history_id: Id;
        redeem_type: 'stream_room_message' | 'stream_room_listening';
        sign: string;
      }>(),
      raw(),
    ),
  ),
};

interface PKStreamer extends MemberJson {
  profile_picture?: Picture;
  is_pk_ongoing?: boolean;
  pk_invite_seconds?: number;
  is_pk_invite?: boolean;
}
