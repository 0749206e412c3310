import type { Picture } from './Picture';
import { flag, number, raw, record, serverRecord, text } from './serverRecord';

/** One entry of a conversation: a message, a gift or a call. */
export class RoomHistory extends serverRecord({
  id: number('id'),
  /**
   * The entry's kind in the encoding of its source: `Type` in a conversation of two, `GroupType` in a clan room,
   * and a text such as "message" or "video_call" in the room list's preview and in a `RoomCall`.
   */
  roomType: raw<number | string>('room_type'),
  message: text('message'),
  audio: text('audio'),
  /** Seconds. */
  audioDuration: number('audio_duration'),
  /** Cans: of a charged entry, or a minute of a paid call. */
  price: number('price'),
  /** The sender, or who placed the call. */
  user: record('User', 'user'),
  picture: raw<Picture>('picture'),
  callTime: text('call_time'),
  hangupTime: text('hangup_time'),
  acceptTime: text('accept_time'),
  answerTime: text('answer_time'),
  approvedTime: text('approved_time'),
  createdAt: text('created_at'),
  updatedAt: text('updated_at'),
  /** Absent when the entry shows no read status at all. */
  isRead: flag('is_read'),
  connection: text('connection'),
  roomname: text('roomname'),
  startTime: text('start_time'),
  /** When the call stopped ringing. */
  stopTime: text('stop_time'),
  declineTime: text('decline_time'),
  directAudio: raw<unknown>('direct_audio'),
  duration: number('duration'),
  credential: text('credential'),
  skylinkUrl: text('skylink_url'),
  senderOs: text('sender_os'),
  userId: number('user_id'),
  /** Clan activity points that a present added. */
  activityAmount: number('activity_amount'),
  /** The host of a shared live room. */
  streamerInfo: raw<{ id: number; gender?: boolean; picture?: Picture }>('streamer_info'),
  gift: record('Gift', 'gift'),
  present: record('Present', 'present'),
}) {
  /** The kinds in a conversation of two. */
  static readonly Type = {
    /** The other member's profile card, which the chat itself puts at the start of a conversation. */
    Profile: 'profile',
    Unknown: 0,
    Match: 1,
    Invite: 2,
    /** A voice call; the chat shows it as one of the four outcomes below. */
    Call: 3,
    Message: 4,
    Audio: 5,
    Gift: 6,
    Like: 7,
    MissedCall: 8,
    NoAnswer: 9,
    CallEnded: 10,
    Declined: 11,
    GiftCard: 12,
    Present: 13,
    VideoCall: 14,
    Image: 15,
    /** The random text chat's own line when the partner has left. */
    Leave: 16,
    /** The random text chat's own opening line. */
    Matched: 17,
    ShareStreaming: 18,
  } as const;

  /** The kinds in a clan room. The numbers overlap those of `Type` with other meanings. */
  static readonly GroupType = {
    message: 0,
    gift: 1,
    image: 2,
    present: 3,
    donation: 4,
    chest: 5,
    shareStreaming: 6,
  } as const;
}
