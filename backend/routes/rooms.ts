import type { rooms as family } from '@/api/routes/rooms';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { quietCallRecord } from '../records/call';
import { memberRecord } from '../records/member';
import { otherIn, pageOf, roomHead, roomRecord } from '../records/room';
import type { Member } from '../world/Member';
import { stickers } from '../world/presents';
import { MESSAGE_PRICE } from '../world/prices';
import { Refusal } from '../world/Refusal';
import { type Entry, isOfFriends, isOfOthers, type Room } from '../world/Rooms';

const PAGE = 50;

export const stickerRecord = ({ world }: ApiRequest, id: string) => {
  const sticker = stickers.find((candidate) => String(candidate.id) === id);
  if (!sticker) throw new Refusal('This sticker does not exist.');
  const { emoji, ...record } = sticker;
  return { ...record, image: world.files.address(`/pictures/emoji/${emoji}.png`) };
};

/** The page of a conversation, with what its screen needs of the two members. */
export const conversation = (request: ApiRequest, room: Room) => {
  const { world, me, number } = request;
  const other = memberRecord(world, me, otherIn(room, me));
  return {
    ...roomHead(world, room, me),
    me: memberRecord(world, me, me),
    other,
    histories: pageOf(world, room, number('offset'), number('limit') || PAGE),
  };
};

/** What a paid host is paid for. */
const paid: Entry['kind'][] = ['message', 'audio', 'gift'];

/**
 * Writes into a room that the member belongs to. A message to a paid host costs the service's price,
 * whatever the device names; then the reply carries what is left.
 */
function write(
  { world, me, device }: ApiRequest,
  room: Room,
  kind: Entry['kind'],
  content: Partial<Entry>,
) {
  const other = otherIn(room, me);
  if (room.kind !== 'clan' && world.relations.has('block', other, me)) {
    throw new Refusal('This member no longer takes messages from you.');
  }
  if (room.endsAt && room.endsAt < world.clock.now()) throw new Refusal('This chat has ended.');
  const host = room.host;
  const price = host && host !== me && paid.includes(kind) ? MESSAGE_PRICE : 0;
  if (price) world.wallet.pay(me, price);
  if (price && host) world.wallet.earn(host, 'message', price, { from: me });
  const charged = { ...content, price: price || undefined };
  const entry = world.rooms.write(room, me, kind, charged, device);
  return { entry, ...(price > 0 && { coin: me.coin }) };
}

/** The text stays as it was sent, so that its device knows it again in the history. */
export const writeText = (request: ApiRequest, room: Room) => {
  if (!request.text('message')) throw new Refusal('This message is empty.');
  const message = String(request.input.fields.message);
  const { coin } = write(request, room, 'message', { message });
  return { coin };
};

export const writeSticker = (request: ApiRequest, room: Room) => {
  const { coin } = write(request, room, 'gift', {
    gift: stickerRecord(request, request.text('gift_id')),
  });
  return { coin };
};

export const writeVoice = (request: ApiRequest, room: Room) => {
  const { asset, duration } = request.world.files.addVoice(request.file);
  const content = { audio: asset.url, audio_duration: duration };
  const { entry, coin } = write(request, room, 'audio', content);
  return { history: { id: entry.id, ...content }, coin };
};

export const shareStream = (request: ApiRequest, room: Room) => {
  const { host } = request.world.streams.withId(request.text('stream_room_id'));
  write(request, room, 'share_streaming', { streamer: host });
};

/** Whoever is reported is not brought together with the member again. */
export const report = ({ world, me }: ApiRequest, members: readonly Member[]): void => {
  for (const member of members) world.relations.set('report', me, member);
};

const room = ({ world, me, id }: ApiRequest) => world.rooms.of(me, id);

/** The member's conversations, the clan first. Whom the member blocked is gone. */
const listed = ({ world, me, page }: ApiRequest, isListed: (candidate: Room) => boolean) => {
  const found = world.rooms.all
    .filter((candidate) => candidate.members.includes(me) && candidate.members.length > 1)
    .filter(isListed)
    .filter(({ kind, entries }) => kind !== 'professional' || entries.length > 0)
    .filter((one) => one.kind === 'clan' || !world.relations.has('block', me, otherIn(one, me)))
    .sort((a, b) => (b.entries.at(-1)?.at ?? 0) - (a.entries.at(-1)?.at ?? 0))
    .sort((a, b) => Number(b.kind === 'clan') - Number(a.kind === 'clan'));
  return page(found).map((one) => roomRecord(world, one, me));
};

/** "normal" lists friends, "professional" everybody else and the clan. */
const roomList = (request: ApiRequest) =>
  listed(request, request.text('type') === 'professional' ? isOfOthers : isOfFriends);

export const rooms: HandlersFor<typeof family> = {
  fetchRooms: roomList,
  fetchRoomsWithOriginData: roomList,
  fetchNormalRooms: (request) => {
    const stream = request.text('stream_room_id');
    const host = stream && request.world.streams.withId(stream).host;
    const isOpenTo = (one: Room) => isOfFriends(one) || one.kind === 'clan';
    return listed(request, isOpenTo).map((record) => ({
      ...record,
      is_shared: request.world.rooms
        .of(request.me, record.id)
        .entries.some(({ streamer }) => streamer && streamer === host),
    }));
  },
  fetchRoomByOther: ({ world, me, member }) => {
    const found = world.rooms.between(me, member('other_user_id'));
    return found && quietCallRecord(world, found, me);
  },
  fetchRoom: (request) =>
    conversation(request, request.world.rooms.of(request.me, request.text('room_id'))),

  sendTextMessage: (request) => writeText(request, room(request)),
  sendPictureMessage: (request) => {
    const picture = request.world.files.pictureWithId(request.text('picture_id'));
    if (!picture) throw new Refusal('This picture does not exist.');
    const { coin } = write(request, room(request), 'picture', { picture });
    return { coin };
  },
  sendGiftInChatroom: (request) => writeSticker(request, room(request)),
  sendAudioMessage: (request) => writeVoice(request, room(request)),
  roomsHistoriesRead: (request) => request.world.rooms.markRead(room(request), request.me),
  roomDecide: (request) => {
    const { world, me, flag } = request;
    world.rooms.decide(room(request), me, flag('decision'));
  },
  streamRoomShareFriends: (request) =>
    shareStream(request, request.world.rooms.of(request.me, request.text('id'))),
  reportRoom: (request) => {
    const { kind, members } = request.world.rooms.of(request.me, request.text('id'));
    if (kind !== 'clan') report(request, members);
  },
  blockRoom: ({ world, me, text, flag }) => {
    const { muted } = world.rooms.of(me, text('id'));
    if (flag('block')) muted.add(me);
    else muted.delete(me);
  },

  uploadPicture: ({ world, file }) => world.files.addPicture(file),
};
