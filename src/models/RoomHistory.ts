import type { Picture } from './Picture';
import { flag, number, raw, record, serverRecord, text } from './serverRecord';

/** One entry of a conversation: a message, a gift or a call. */
export class RoomHistory extends serverRecord({
  id: number('id'),
  /** A number in pages of a conversation, otherwise a name: `kindOf` in `entryKinds` knows both. */
  roomType: raw<number | string>('room_type'),
  message: text('message'),
  /** The idempotency key under which the member has sent it, on whichever device. */
  key: text('key'),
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
}) {}
