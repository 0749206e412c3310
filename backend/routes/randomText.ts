/*
 * Connects the requests of random text chats to the handlers that conversations and calls share.
 * Each request about a chat first finds its room by the id that was sent, then hands it on
 * together with the request. Requests about a call that has begun go by the call instead and need
 * no room.
 */
import type { randomText as family } from '@/api/routes/randomText';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { callRecord } from '../records/call';
import type { Room } from '../world/Rooms';
import { answers, ends, place, ticks } from './calls';
import {
  conversation,
  decide,
  mute,
  shareStream,
  writeSticker,
  writeText,
  writeVoice,
} from './conversation';

/**
 * The room is looked up for the asking member, not by its id alone. Most requests name it
 * random_text_room_id; the key is for those that do not.
 */
const room = ({ world, me, text }: ApiRequest, key = 'random_text_room_id'): Room =>
  world.rooms.of(me, text(key));

export const randomText: HandlersFor<typeof family> = {
  fetchRandomTextRoom: (request) => conversation(request, room(request)),
  sendRandomTextMessage: (request) => writeText(request, room(request)),
  sendRandomTextSticker: (request) => writeSticker(request, room(request)),
  sendRandomTextAudio: (request) => writeVoice(request, room(request)),
  sendRandomTextChatDecide: (request) => decide(request, room(request)),
  // This request sends the room's number as plain id.
  randomTextRoomHistoriesRead: (request) =>
    request.world.rooms.markRead(room(request, 'id'), request.me),
  reportRandomTextChatRoom: (request) =>
    request.world.relations.report(request.me, room(request).members),
  blockRandomTextRoom: (request) => mute(request, room(request)),
  streamRoomShareRandomText: (request) => shareStream(request, room(request)),

  randomTextRoomHistoriesCall: (request) => place(request, room(request)),
  randomTextRoomHistoriesShow: ({ world, me, text }) =>
    callRecord(world, world.calls.of(me, text('id')), me),
  randomTextRoomHistoriesAnswer: answers,
  randomTextRoomHistoriesDecline: ends('decline'),
  randomTextRoomHistoriesStop: ends('stop'),
  randomTextRoomHistoriesHangup: ends('hangup'),
  randomTextRoomHistoriesRecord: ticks,
  // The call is looked up for this member, and void drops it, so the handler returns nothing.
  sendRandomTextRoomCallQualityFeedback: ({ world, me, id }) => void world.calls.of(me, id),
};
