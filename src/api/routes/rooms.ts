import type { Picture } from '@/models/Picture';
import { type AudioSent, balance } from '../replies';
import {
  all,
  deviceOnly,
  get,
  type Id,
  type Json,
  list,
  none,
  one,
  type Page,
  type Progress,
  params,
  picture,
  post,
  queued,
  raw,
  rows,
  upload,
} from '../route';

/** Conversations: the room list, a room's entries and what is sent into it. */
export const rooms = {
  fetchRooms: get('/api/rooms', params<Page & { type?: string }>(), list('Room')),
  /** For callers that hold the sign-in data of another member: nothing is added to theirs. */
  fetchRoomsWithOriginData: get(
    '/api/rooms',
    params<Page & { type?: string; token?: string; country_code?: string }>(),
    rows<Json>(),
    { carry: deviceOnly },
  ),
  fetchNormalRooms: get(
    '/api/rooms/normal_rooms',
    params<Page & { stream_room_id?: Id }>(),
    list('Room'),
  ),
  fetchRoomByOther: get(
    '/api/rooms/find_by_other',
    params<{ other_user_id: Id }>(),
    one('RoomCall'),
  ),
  fetchRoom: get('/mobileapi/room/histories', params<Page & { room_id: Id }>(), one('RoomDetail')),

  sendTextMessage: post(
    '/api/rooms/{id}/message',
    params<{ message: string; price?: number | null }>(),
    balance,
    { ...queued, once: true },
  ),
  sendPictureMessage: post('/api/rooms/{id}/picture', params<{ picture_id: Id }>(), raw(), queued),
  sendGiftInChatroom: post(
    '/api/rooms/{id}/gift',
    params<{ gift_id: Id; price?: number | null }>(),
    balance,
    { ...queued, once: true },
  ),
  /** The price is null where messages are free. */
  sendAudioMessage: upload(
    '/api/rooms/{id}/audio',
    (_id: Id, recording: string, price: number | null, onProgress?: Progress) => ({
      recording,
      query: { price },
      onProgress,
    }),
    raw<AudioSent>(),
    { carry: all, once: true },
  ),
  roomsHistoriesRead: post('/api/rooms/{id}/read', none, raw()),
  roomDecide: post('/api/rooms/{id}/decide', params<{ decision: boolean }>(), raw()),
  streamRoomShareFriends: post(
    '/api/rooms/share_stream_room',
    params<{ id: Id; stream_room_id: Id }>(),
    raw(),
  ),
  reportRoom: post(
    '/mobileapi/room/report',
    params<{ id: Id; reason_id?: Id; reason?: string }>(),
    raw(),
  ),
  blockRoom: post('/mobileapi/room/block', params<{ id: Id; block: boolean }>(), raw()),

  uploadPicture: upload('/mobileapi/user/picture', picture, raw<Picture>()),
};
