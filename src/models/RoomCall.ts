import { flag, number, raw, record, serverRecord, text } from './serverRecord';

/** A conversation with another member together with its running call: an incoming call, a placed one or a hosted live room. */
export class RoomCall extends serverRecord({
  id: number('id'),
  other: record('User', 'other'),
  /** Its id is the one that every call route takes; its `roomType` is "call" or "video_call". */
  call: record('RoomHistory', 'call'),
  /** "normal" between friends, "professional" with a paid host, "peep_free" for a free call to a host. */
  mode: text('mode'),
  /** This member is the host of a paid call. */
  isPro: flag('is_pro'),
  isProChareable: flag('is_pro_chargeable'),
  /** The two became friends during this call. */
  friendSuccess: flag('friend_success'),
  liked: flag('liked'),
  likedByOther: flag('liked_by_other'),
  /** Only in the reply to placing a call: the host is busy and no call was placed. */
  success: flag('success'),
  validCallCoupon: flag('valid_call_coupon'),
  roomType: text('room_type'),
  regionId: number('region_id'),
  shareId: raw<number | string>('share_id'),
  /** The kinds of message channel that a live room writes to and reads from. */
  rtmConfig: raw<{ send?: string[]; listen?: string[] }>('rtm_config'),
  isRandomTextRoomCall: flag('is_random_text_room_call'),
  agora: record('AgoraToken', 'agora'),
}) {}

export const isOnVideo = (roomCall?: RoomCall) => roomCall?.call?.roomType === 'video_call';
