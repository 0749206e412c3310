/*
 * Answers the app's calls about conversations: listing and opening them, writing into them, and
 * marking, sharing, muting or reporting them. A room asked for by its id is looked up together
 * with the asking member. The lists share one set of filters and one order, and differ in the test
 * for which rooms they let through. Writing is handed on to the conversation helpers, which get
 * the request and the room already found.
 */
import type { rooms as family } from '@/api/routes/rooms';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { quietCallRecord } from '../records/call';
import { changedAt, isGone, roomRecord } from '../records/room';
import { isOfFriends, isOfOthers, type Room } from '../world/Rooms';
import { notThere } from '../world/refusals';
import {
  conversation,
  decide,
  mute,
  shareStream,
  write,
  writeSticker,
  writeText,
  writeVoice,
} from './conversation';

const room = ({ world, me, id }: ApiRequest) => world.rooms.of(me, id);

/** The member's conversations, the clan first. */
const listed = ({ world, me, page }: ApiRequest, isListed: (candidate: Room) => boolean) => {
  // The second sort decides first: sorting is stable, so the newest-first order of the first sort
  // survives within the clan rooms and within the rest. Swapped, an old clan room would sink below
  // newer chats.
  const found = world.rooms.all
    .filter((candidate) => candidate.members.includes(me) && candidate.members.length > 1)
    .filter(isListed)
    .filter(({ kind, entries }) => kind !== 'professional' || entries.length > 0)
    .filter((one) => !isGone(world, one, me))
    .sort((a, b) => changedAt(b) - changedAt(a))
    .sort((a, b) => Number(b.kind === 'clan') - Number(a.kind === 'clan'));
  // Paging comes after filtering and sorting, so hidden rooms take up no places on a page, and
  // records are built only for the rooms on it.
  return page(found).map((one) => roomRecord(world, one, me));
};

/** "normal" lists friends, "professional" everybody else and the clan. */
const roomList = (request: ApiRequest) =>
  listed(request, request.text('type') === 'professional' ? isOfOthers : isOfFriends);

export const rooms: HandlersFor<typeof family> = {
  fetchRooms: roomList,
  fetchRoomsWithOriginData: roomList,
  // Without stream_room_id, shared is the empty string and no room counts as shared. The check
  // that entry.stream is set keeps entries without a stream from matching a stream that was not
  // found.
  fetchNormalRooms: (request) => {
    const stream = request.text('stream_room_id');
    const shared = stream && request.world.streams.withId(stream);
    const isOpenTo = (one: Room) => isOfFriends(one) || one.kind === 'clan';
    return listed(request, isOpenTo).map((record) => ({
      ...record,
      is_shared: request.world.rooms
        .of(request.me, record.id)
        .entries.some((entry) => entry.stream && entry.stream === shared),
    }));
  },
  fetchRoomByOther: ({ world, me, member }) => {
    const found = world.rooms.between(me, member('other_user_id'));
    return found && quietCallRecord(world, found, me);
  },
  fetchRoom: (request) =>
    conversation(request, request.world.rooms.of(request.me, request.text('room_id'))),

  sendTextMessage: (request) => writeText(request, room(request)),
  // The picture is sought only among the member's own, so the id of somebody else's ends in the
  // same refusal as an unknown one, before anything is written.
  sendPictureMessage: (request) => {
    const { world, me, number } = request;
    const picture = world.files.picturesOf(me).get(number('picture_id'));
    if (!picture) throw notThere();
    const { coin } = write(request, room(request), 'picture', { picture });
    return { coin };
  },
  sendGiftInChatroom: (request) => writeSticker(request, room(request)),
  sendAudioMessage: (request) => writeVoice(request, room(request)),
  roomsHistoriesRead: (request) => request.world.rooms.markRead(room(request), request.me),
  roomDecide: (request) => decide(request, room(request)),
  streamRoomShareFriends: (request) =>
    shareStream(request, request.world.rooms.of(request.me, request.text('id'))),
  // A report from a clan room is answered like the others but records nothing, so it does not fall
  // on the whole clan.
  reportRoom: ({ world, me, text }) => {
    const { kind, members } = world.rooms.of(me, text('id'));
    if (kind !== 'clan') world.relations.report(me, members);
  },
  blockRoom: (request) => mute(request, request.world.rooms.of(request.me, request.text('id'))),

  uploadPicture: ({ world, me, file }) => world.files.addPicture(me, file),
};
