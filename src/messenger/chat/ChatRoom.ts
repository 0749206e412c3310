import { ApiClient } from '@/api/ApiClient';
import type { AudioSent } from '@/api/replies';
import type { Once, Page, Progress } from '@/api/route';
import type { Id } from '@/core/session/state';
import type { GroupRoom } from '@/models/GroupRoom';
import type { RoomDetail } from '@/models/RoomDetail';

/** Cans for one message, or null where messages are free. */
export type Price = number | null;

/** The price that the member has seen, and the entry's own key: however often it is sent, it arrives and is paid once. */
export interface Charge {
  price: Price;
  once: Once;
}

/** The requests that every kind of conversation has. */
interface RoomCalls {
  history(id: Id, page: Page): Promise<RoomDetail | GroupRoom | null>;
  text(id: Id, message: string, charge: Charge): Promise<unknown>;
  sticker(id: Id, gift_id: Id, charge: Charge): Promise<unknown>;
  voice?(id: Id, recording: string, charge: Charge, onProgress: Progress): Promise<AudioSent>;
  picture?(id: Id, picture_id: Id, charge: Charge): Promise<unknown>;
  markRead(id: Id): Promise<unknown>;
  /** The parameter that names the room of a present. */
  presentKey: 'room_id' | 'group_room_id' | 'random_text_room_id';
}

const client = () => ApiClient.sharedInstance();

const roomCalls = {
  /** A conversation of two: of friends, or with a star or a host. */
  pair: {
    history: (room_id, page) => client().fetchRoom({ room_id, ...page }),
    text: (id, message, { price, once }) => client().sendTextMessage(id, { message, price }, once),
    sticker: (id, gift_id, { price, once }) =>
      client().sendGiftInChatroom(id, { gift_id, price }, once),
    voice: (id, recording, { price, once }, onProgress) =>
      client().sendAudioMessage(id, recording, price, onProgress, once),
    picture: (id, picture_id, { once }) => client().sendPictureMessage(id, { picture_id }, once),
    markRead: (id) => client().roomsHistoriesRead(id),
    presentKey: 'room_id',
  },
  clan: {
    history: (group_room_id, page) => client().fetchGroupRoom({ group_room_id, ...page }),
    text: (group_room_id, message, { once }) =>
      client().sendGroupMessage({ group_room_id, message }, once),
    sticker: (group_room_id, gift_id, { once }) =>
      client().sendStickerInGroupChatroom({ group_room_id, gift_id }, once),
    markRead: (group_room_id) => client().groupRoomHistoriesRead({ group_room_id }),
    presentKey: 'group_room_id',
  },
  /** A random text chat, also after both have liked it. */
  randomText: {
    history: (random_text_room_id, page) =>
      client().fetchRandomTextRoom({ random_text_room_id, ...page }),
    text: (random_text_room_id, message, { once }) =>
      client().sendRandomTextMessage({ random_text_room_id, message }, once),
    sticker: (random_text_room_id, gift_id, { once }) =>
      client().sendRandomTextSticker({ random_text_room_id, gift_id }, once),
    voice: (id, recording, { once }, onProgress) =>
      client().sendRandomTextAudio(id, recording, onProgress, once),
    picture: (id, picture_id, { once }) => client().sendPictureMessage(id, { picture_id }, once),
    markRead: (id) => client().randomTextRoomHistoriesRead(id),
    presentKey: 'random_text_room_id',
  },
} as const satisfies Record<string, RoomCalls>;

export type RoomKind = keyof typeof roomCalls;

/** Kinds may number their rooms separately: only kind and id together identify a conversation. */
export interface ChatRoom {
  kind: RoomKind;
  id: Id;
}

/** The kind of conversation, by its list's or opener's marks. */
export const roomKindOf = ({
  isGroupRoom,
  isRandomTextRoom,
}: {
  isGroupRoom?: boolean;
  isRandomTextRoom?: boolean;
}): RoomKind => (isGroupRoom ? 'clan' : isRandomTextRoom ? 'randomText' : 'pair');

export const callsOf = ({ kind }: ChatRoom): RoomCalls => roomCalls[kind];
