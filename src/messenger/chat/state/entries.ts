/*
 * Turns history records, live news and ended calls into the one `ChatMessage` shape, so that a
 * conversation can hold them in a single list. Each source has its own function, and they share
 * `senderOf` for the author; the first two also share `dateOf` for the time. The lists of news
 * names, split by pair and clan, are typed by the same table that gives each piece of news its
 * kind. Nothing is kept between calls, and the records passed in are not changed.
 */
import type { GiftRecord } from '@/core/config/gifts';
import { sameId } from '@/core/sameId';
import { Strings } from '@/i18n/Strings';
import type { GroupRoom } from '@/models/GroupRoom';
import { ModelMapper } from '@/models/ModelMapper';
import type { RoomDetail } from '@/models/RoomDetail';
import { RoomHistory } from '@/models/RoomHistory';
import type { User } from '@/models/User';
import type { ChatNews } from '@/realtime/match/events';
import { CallingType, isCallEnding, type RecordChange } from '../../recordListChanged';
import { MessageFormatter } from '../../state/MessageFormatter';
import { type ChatMessage, localKey, ownSender, type Sender } from './ChatMessage';
import type { ChatRoom } from './ChatRoom';

const { Type, GroupType } = RoomHistory;

/**
 * A missing or empty time becomes the present moment, so an entry always has a date.
 */
const dateOf = (time?: string) => (time ? new Date(time) : new Date());

const senderOf = ({ id, name, gender, role, picture }: Partial<User>): Sender => ({
  _id: id,
  name,
  gender,
  role,
  avatar: picture,
});

/** A member of the clan as the conversation knows them: the entry itself says less. */
const clanMember = (room: RoomDetail | GroupRoom, id: unknown) =>
  'others' in room ? room.others?.find((member) => sameId(member.id, id)) : undefined;

/**
 * The fields set after the spread replace those of the record. Its number stays in `id`, while
 * `_id` is the same as a string: 7 gives "7". An empty message falls back to the system text.
 */
export function fromHistory(history: RoomHistory, room: RoomDetail | GroupRoom): ChatMessage {
  const { id, user = {} as User, message, roomType, createdAt } = history;
  // Only a clan's room has `others`. There the kind is passed on as it is, even if its value
  // equals that of a call.
  const isCall = !('others' in room) && (roomType === Type.Call || roomType === Type.VideoCall);
  return {
    ...history,
    _id: String(id),
    text: message || Strings.chatroomView2_systemMessage,
    createdAt: dateOf(createdAt),
    roomType: isCall ? MessageFormatter.getMessageCallType(history) : roomType,
    user: { ...senderOf(user), avatar: clanMember(room, user.id)?.picture },
  };
}

/** The kind of entry that each of the match server's chat news is. */
const newsKinds = {
  message: Type.Message,
  star_like: Type.Like,
  picture_message: Type.Image,
  audio_message: Type.Audio,
  gift_message: Type.Gift,
  present_message: Type.Present,
  group_room_message: GroupType.message,
  group_room_gift_message: GroupType.gift,
  group_room_present_message: GroupType.present,
} as const;
/**
 * A name without a kind in the table does not compile in the lists below.
 */
export type EntryNews = keyof typeof newsKinds;

export const pairNews: EntryNews[] = [
  'message',
  'star_like',
  'picture_message',
  'audio_message',
  'gift_message',
  'present_message',
];
/**
 * A new name in the table must be added to one of the two lists by hand: the compiler does not
 * notice when it is in neither.
 */
export const clanNews: EntryNews[] = [
  'group_room_message',
  'group_room_gift_message',
  'group_room_present_message',
];

export function fromNews(name: EntryNews, news: ChatNews): ChatMessage {
  // `id` is taken out so that the rest, which is spread below, cannot bring a room's id in as the
  // entry's.
  const {
    user = {} as User,
    id,
    createdAt,
    message,
    ...entry
  } = ModelMapper(news, RoomHistory) ?? new RoomHistory();
  // Only a voice comes with an id of its own; the others name their room.
  const own = name === 'audio_message' ? { id, _id: String(id) } : { _id: localKey() };
  const isPresent = name === 'present_message' || name === 'group_room_present_message';
  // The kind follows from the event's name and replaces whatever the payload says.
  return {
    ...entry,
    ...own,
    text: isPresent ? presentLine(user.name, entry.present) : message,
    createdAt: dateOf(createdAt),
    roomType: newsKinds[name],
    user: senderOf(user),
  };
}

/** Who gave what to whom, in words. */
export const presentLine = (name = '', present?: Pick<GiftRecord, 'gift_name'>) =>
  [Strings.liveGiftPanel_sendTo, name, present?.gift_name ?? ''].join(' ');

/** A call that has ended in this conversation. */
export function fromCall(
  { data, actionType, remarks }: RecordChange,
  room: ChatRoom,
): ChatMessage | undefined {
  const { call, other, acceptTime } = data;
  // `data.id` names the conversation and `call.id` the call. Changes that are no ending, or belong
  // to another conversation, give no entry.
  if (!call?.id || !isCallEnding(actionType) || !sameId(data.id, room.id)) return undefined;
  // The moment of this call to the function counts as the end. Without an `acceptTime` the entry
  // gets neither of the two times, which marks a call that nobody took.
  return {
    _id: String(call.id),
    id: call.id,
    createdAt: new Date(),
    roomType: actionType,
    user: remarks === CallingType.CallOut ? ownSender() : senderOf(other ?? {}),
    ...(acceptTime !== undefined && {
      acceptTime: new Date(acceptTime).toISOString(),
      hangupTime: new Date().toISOString(),
    }),
  };
}
