/*
 * Turns three sources into ChatMessage: the server's history, live news, and calls that have just
 * ended. For the first two the kind is settled before the text, since it selects the fallback in
 * words. Each path then gives the entry a name for its list, a date and a sender.
 */
import type { GiftRecord } from '@/core/config/gifts';
import { sameId } from '@/core/sameId';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import type { EntryKind } from '@/models/entryKinds';
import type { GroupRoom } from '@/models/GroupRoom';
import { ModelMapper } from '@/models/ModelMapper';
import type { RoomDetail } from '@/models/RoomDetail';
import { RoomHistory } from '@/models/RoomHistory';
import type { User } from '@/models/User';
import type { ChatNews } from '@/realtime/match/events';
import { CallingType, isCallEnding, type RecordChange } from '../recordListChanged';
import { WAVE } from '../state/entryWords';
import { MessageFormatter } from '../state/MessageFormatter';
import type { ChatRoom } from './ChatRoom';
import { type ChatMessage, nameFor, ownSender, type Sender } from './state/ChatMessage';

const dateOf = (time?: string) => (time ? new Date(time) : new Date(serviceNow()));

const senderOf = ({ id, name, gender, role, picture }: Partial<User>): Sender => ({
  _id: id,
  name,
  gender,
  role,
  avatar: picture,
});

/** The clan's record of a member, which has more than the entry. */
const clanMember = (room: RoomDetail | GroupRoom, id: unknown) =>
  'others' in room ? room.others?.find((member) => sameId(member.id, id)) : undefined;

/** Texts for entries without words. Only the server knows who has got a clan's present. */
const words: Partial<Record<EntryKind, (entry: Partial<RoomHistory>) => string>> = {
  like: () => WAVE,
  // The empty receiver makes presentLine use the wording that names nobody.
  present: ({ present }) => presentLine('', present),
  donation: ({ user, activityAmount = 0 }) =>
    Strings.formatString(Strings.donationChatroomMessage, user?.name ?? '', activityAmount),
};

/**
 * The room adds what the entry lacks. If it has others, it counts as a clan's, and its record of
 * the member supplies the avatar and a role, which a role on the entry's own user replaces.
 */
export function fromHistory(history: RoomHistory, room: RoomDetail | GroupRoom): ChatMessage {
  const { roomType, ...entry } = history;
  const { id, key, user = {} as User, message, createdAt } = entry;
  // Takes the whole history, because roomType is no longer in entry.
  const kind = MessageFormatter.getMessageKind(history, 'others' in room);
  const { picture, role } = clanMember(room, user.id) ?? {};
  // A key wins over the id as the name: key 'k1' with id 12 gives 'k1', and without a key it is
  // '12'. An empty message counts as none, so the text falls back to words and then to the system
  // message.
  return {
    ...entry,
    _id: key ?? String(id),
    kind,
    text: message || (words[kind]?.(entry) ?? Strings.chatroomView2_systemMessage),
    createdAt: dateOf(createdAt),
    user: { ...senderOf({ role, ...user }), avatar: picture },
  };
}

/**
 * News state their own kind, which holds unless a streamer comes with them. There is no system
 * message as a last resort here: the text stays undefined for a kind without words.
 */
export function fromNews({ kind: told, ...news }: ChatNews): ChatMessage {
  // If the mapper returns nothing, an empty RoomHistory still lets an entry be made from the told
  // kind.
  const mapped = ModelMapper(news, RoomHistory) ?? new RoomHistory();
  const kind = mapped.streamerInfo ? 'share_streaming' : told;
  const { roomType, user = {} as User, id: named, createdAt, ...entry } = mapped;
  // Only a voice comes with its own id; the others carry their room's.
  const id = kind === 'audio' ? named : undefined;
  // Without key and id, nameFor makes up a name such as 'local-3', so that such entries still
  // differ in their list.
  return {
    ...entry,
    id,
    _id: entry.key ?? nameFor(id),
    kind,
    text: entry.message || words[kind]?.(mapped),
    createdAt: dateOf(createdAt),
    user: senderOf(user),
  };
}

export const presentLine = (receiver = '', present?: Pick<GiftRecord, 'gift_name'>) =>
  [
    receiver ? `${Strings.liveGiftPanel_sendTo} ${receiver}` : Strings.chatroomView2_presentSent,
    present?.gift_name ?? '',
  ].join(' ');

/** A call that has ended in this conversation. */
export function fromCall(
  { data, kind, remarks }: RecordChange,
  room: ChatRoom,
): ChatMessage | undefined {
  const { call, other, acceptTime } = data;
  // Gives undefined for a call without an id, for a change that ends no call, and for another
  // room's call.
  if (!call?.id || !isCallEnding(kind) || !sameId(data.id, room.id)) return undefined;
  // Both times are set together or not at all. The hang-up is taken to be now, so call this when
  // the call ends, not later.
  return {
    _id: String(call.id),
    id: call.id,
    kind,
    createdAt: new Date(serviceNow()),
    user: remarks === CallingType.CallOut ? ownSender() : senderOf(other ?? {}),
    ...(acceptTime !== undefined && {
      acceptTime: new Date(acceptTime).toISOString(),
      hangupTime: new Date(serviceNow()).toISOString(),
    }),
  };
}
