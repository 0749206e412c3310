/*
 * Covers the anonymous text chat, from its history and messages to reports and blocking, and then
 * the calls that start from a room. Text and stickers go out with the queued options, while audio
 * is an upload that carries the room id as a form field and keeps the progress callback outside
 * the fields. randomTextRoomHistoriesCall starts from the room id and yields a RoomCall; the later
 * steps, from answering to feedback, put an id in the path instead.
 */
import { type AudioSent, tick } from '../replies';
import {
  all,
  get,
  type Id,
  keys,
  none,
  one,
  type Page,
  type Progress,
  params,
  post,
  queued,
  raw,
  upload,
} from '../route';
import type { CallFeedback } from './calls';

/**
 * Mixed into the parameters of requests that name the room in a field. The audio upload and the
 * call request build the same key from a plain argument, so a new name has to be changed there as
 * well.
 */
interface TextRoom {
  /**
   * Marking histories as read sends its argument as id, not under this name.
   */
  random_text_room_id: Id;
}

/** The anonymous text chat and the calls that begin in it. */
export const randomText = {
  fetchRandomTextRoom: get(
    '/api/random_text_mates/histories',
    params<Page & TextRoom>(),
    one('RoomDetail'),
  ),
  sendRandomTextMessage: post(
    '/api/random_text_mates/message',
    params<TextRoom & { message: string }>(),
    raw(),
    queued,
  ),
  sendRandomTextSticker: post(
    '/api/random_text_mates/gift',
    params<TextRoom & { gift_id: Id }>(),
    raw(),
    queued,
  ),
  sendRandomTextAudio: upload(
    '/api/random_text_mates/audio',
    (random_text_room_id: Id, recording: string, onProgress?: Progress) => ({
      recording,
      fields: { random_text_room_id },
      onProgress,
    }),
    raw<AudioSent>(),
    { carry: all },
  ),
  sendRandomTextChatDecide: post(
    '/api/random_text_mates/decide',
    params<TextRoom & { decision: boolean }>(),
    raw(),
  ),
  randomTextRoomHistoriesRead: post(
    '/api/random_text_mates/read',
    keys((id: Id) => ({ id })),
    raw(),
  ),
  reportRandomTextChatRoom: post(
    '/api/random_text_mates/report',
    params<TextRoom & { reason_id?: Id; reason?: string }>(),
    raw(),
  ),
  blockRandomTextRoom: post(
    '/api/random_text_mates/block',
    params<TextRoom & { block: boolean }>(),
    raw(),
  ),
  streamRoomShareRandomText: post(
    '/api/random_text_mates/share_stream_room',
    params<TextRoom & { stream_room_id: Id }>(),
    raw(),
  ),

  randomTextRoomHistoriesCall: post(
    '/api/random_text_mates/call',
    keys((random_text_room_id: Id) => ({ random_text_room_id })),
    one('RoomCall'),
  ),
  randomTextRoomHistoriesShow: get(
    '/api/random_text_mates/show_call',
    keys((id: Id) => ({ id })),
    one('RoomCall'),
  ),
  randomTextRoomHistoriesAnswer: post('/api/random_text_mates/{id}/answer', none, raw()),
  randomTextRoomHistoriesDecline: post('/api/random_text_mates/{id}/decline', none, raw()),
  randomTextRoomHistoriesStop: post('/api/random_text_mates/{id}/stop', none, raw()),
  randomTextRoomHistoriesHangup: post('/api/random_text_mates/{id}/hangup', none, raw()),
  randomTextRoomHistoriesRecord: post('/api/random_text_mates/{id}/record', none, tick),
  sendRandomTextRoomCallQualityFeedback: post(
    '/api/random_text_mates/{id}/feedback',
    params<CallFeedback>(),
    raw(),
  ),
};
