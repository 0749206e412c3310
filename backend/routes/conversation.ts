import type { ApiRequest } from '../http/ApiRequest';
import { historyRecord } from '../records/entry';
import { memberRecord } from '../records/member';
import { otherIn, partnerRecord, roomHead } from '../records/room';
import { stickerRecord } from '../records/sticker';
import { refuseApart } from '../world/meeting';
import { MESSAGE_PRICE } from '../world/prices';
import type { Entry, Room } from '../world/Rooms';
import { entriesFor } from '../world/reading';
import { chatEnded, notThere, wordless } from '../world/refusals';

// Shared by the chats of friends, strangers and clans. Each of them names its room in its own way.

/** A page of the entries, counted from the newest end and sent with the oldest one first. */
export function pageOf({ world, me, number, rows }: ApiRequest, room: Room) {
  const entries = entriesFor(world, me, room);
  const end = entries.length - number('offset');
  return entries
    .slice(Math.max(0, end - rows()), Math.max(0, end))
    .map((entry) => historyRecord(world, room, entry, me));
}

/** The page of a conversation, with what its screen needs of the two members. */
export const conversation = (request: ApiRequest, room: Room) => {
  const { world, me } = request;
  // An old notice may still lead there.
  if (world.relations.has('block', me, otherIn(room, me))) throw notThere();
  world.rooms.look(room, me);
  return {
    ...roomHead(world, room, me),
    me: memberRecord(world, me, me),
    other: partnerRecord(world, room, me),
    histories: pageOf(request, room),
  };
};

/** Entries that a host is paid for. */
const paid: Entry['kind'][] = ['message', 'audio', 'gift'];

/**
 * Writes into a room that the member belongs to. A message to a paid host costs the service's price,
 * whatever the device names; then the reply carries what is left.
 */
export function write(
  { world, me, device, input: { key } }: ApiRequest,
  room: Room,
  kind: Entry['kind'],
  content: Partial<Entry>,
) {
  if (room.kind !== 'clan') refuseApart(world, me, otherIn(room, me));
  if (room.endsAt && room.endsAt < world.clock.now()) throw chatEnded();
  const host = room.host;
  const price = host && host !== me && paid.includes(kind) ? MESSAGE_PRICE : 0;
  if (price) world.wallet.pay(me, price);
  if (price && host) world.book.write({ work: 'message', from: me, to: host, catnip: price });
  const charged = { ...content, key, price: price || undefined };
  const entry = world.rooms.write(room, me, kind, charged, device);
  return { entry, ...(price > 0 && { coin: me.coin }) };
}

/** The text stays as it was written. */
export const writeText = (request: ApiRequest, room: Room) => {
  if (!request.text('message')) throw wordless();
  const message = request.words('message');
  const { coin } = write(request, room, 'message', { message });
  return { coin };
};

export const writeSticker = (request: ApiRequest, room: Room) => {
  const { coin } = write(request, room, 'gift', {
    gift: stickerRecord(request.world, request.text('gift_id')),
  });
  return { coin };
};

export const writeVoice = (request: ApiRequest, room: Room) => {
  const { asset, duration } = request.world.files.addVoice(request.me, request.file);
  const content = { audio: asset.url, audio_duration: duration };
  const { entry, coin } = write(request, room, 'audio', content);
  return { history: { id: entry.id, ...content }, coin };
};

export const shareStream = (request: ApiRequest, room: Room) => {
  const stream = request.world.streams.withId(request.text('stream_room_id'));
  refuseApart(request.world, request.me, stream.host);
  write(request, room, 'share_streaming', { stream });
};

/** Whether the member wants to become friends with the other. */
export const decide = ({ world, me, flag }: ApiRequest, room: Room): void => {
  if (flag('decision')) refuseApart(world, me, otherIn(room, me));
  world.rooms.decide(room, me, flag('decision'));
};

/** Whether the member hears of what is written there. */
export const mute = ({ me, flag }: ApiRequest, { muted }: Room): void => {
  if (flag('block')) muted.add(me);
  else muted.delete(me);
};
