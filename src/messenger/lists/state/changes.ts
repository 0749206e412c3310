import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { serviceNow } from '@/core/time/serviceClock';
import { Strings } from '@/i18n/Strings';
import type { EntryKind } from '@/models/entryKinds';
import { ModelMapper } from '@/models/ModelMapper';
import { Room } from '@/models/Room';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { type ChatNews, roomIdOf } from '@/realtime/match/events';
import type { RecordChange } from '../../recordListChanged';
import { type ListedRoom, tempStatusOf } from '../ListedRoom';

type Rooms = readonly ListedRoom[];

/** A conversation that the member is reading. */
export interface OpenRoom {
  roomId?: Id;
  userId?: Id;
}

/** Their news carry the room's id, not the entry's. */
const namesRoom: readonly EntryKind[] = ['message', 'like', 'picture'];

const roomOf = (news: ChatNews) =>
  roomIdOf(news) ?? (namesRoom.includes(news.kind) ? news.id : undefined);

/** Without a room, news are matched by their sender. */
export function isAbout(open: OpenRoom, news: ChatNews): boolean {
  const id = roomOf(news);
  return id === undefined ? sameId(news.user?.id, open.userId) : sameId(id, open.roomId);
}

/** The entry's text; for other kinds the row has its own words. */
function textOf({ kind, message = '' }: ChatNews): string | undefined {
  if (kind === 'like') return Strings.roomHistoryView_hellow;
  return kind === 'message' ? message : undefined;
}

type Latest = Partial<RoomHistory> | undefined;

/** Whether one entry is newer than the other, by the service's times. False where one is missing. */
export const isLater = (one: Latest, other: Latest): boolean =>
  Date.parse(one?.createdAt ?? '') > Date.parse(other?.createdAt ?? '');

/** The list already has this entry, or a later one. */
function isKnown({ latestRoomHistory: latest }: ListedRoom, news: ChatNews): boolean {
  const [there, here] = [latest?.createdAt, news.created_at].map((time) => Date.parse(time ?? ''));
  if (there !== here) return Number(there) > Number(here);
  const isSameText = !news.message || news.message === latest?.message;
  return isSameText && sameId(latest?.userId, news.user?.id);
}

/** The number of unread entries, with this one. */
const counted = ({ unreadCount = 0 }: ListedRoom, unread: boolean) =>
  unread ? unreadCount + 1 : unreadCount;

/** A changed conversation goes to the top, below that of the member's own clan. */
function moveUp(rooms: Rooms, place: number, changed: ListedRoom): Rooms {
  const others = rooms.filter((_, index) => index !== place);
  const isClanFirst = others[0]?.isGroupRoom && session.user?.groupConfig?.group_id;
  const above = isClanFirst ? 1 : 0;
  return [...others.slice(0, above), changed, ...others.slice(above)];
}

/** The entry in the form of the list. */
const latestOf = (news: ChatNews): Partial<RoomHistory> => ({
  roomType: news.kind,
  message: textOf(news),
  userId: news.user?.id,
  createdAt: news.created_at,
});

const newRoom = (news: ChatNews, unread: boolean): ListedRoom =>
  Object.assign(ModelMapper(news, Room) ?? new Room(), {
    id: roomOf(news),
    action: Room.Action.Call,
    state: Room.State.Normal,
    other: ModelMapper(news.user, User) ?? undefined,
    detail: textOf(news),
    unreadCount: Number(unread),
    latestRoomHistory: Object.assign(new RoomHistory(), latestOf(news), {
      updatedAt: news.created_at ?? new Date(serviceNow()).toISOString(),
    }),
  });

/** Applies another member's entry to its conversation, or begins one. */
export function applyNews(rooms: Rooms, news: ChatNews, unread: boolean): Rooms {
  const id = roomOf(news);
  const place = rooms.findIndex((room) =>
    id === undefined
      ? sameId(room.latestRoomHistory?.id, news.id) || sameId(room.other?.id, news.user?.id)
      : sameId(room.id, id),
  );
  const room = rooms[place];
  if (!room) return [newRoom(news, unread), ...rooms];
  if (isKnown(room, news)) return moveUp(rooms, place, room);
  const text = textOf(news);
  return moveUp(rooms, place, {
    ...room,
    ...(text !== undefined && { detail: text }),
    unreadCount: counted(room, unread),
    ...(news.kind === 'like' && { liked: news.liked, likedByOther: news.liked_by_other }),
    latestRoomHistory: { ...room.latestRoomHistory, ...latestOf(news) },
    tempStatus: tempStatusOf(news.kind, unread, text),
  });
}

/** The clan's conversation stays where it is. */
export const applyClanNews = (rooms: Rooms, news: ChatNews, unread: boolean): Rooms =>
  rooms.map((room) => {
    const isTheirs = room.isGroupRoom && sameId(room.id, news.group_room_id);
    if (!isTheirs || isKnown(room, news)) return room;
    const { message, created_at: createdAt, user } = news;
    return {
      ...room,
      detail: message,
      unreadCount: counted(room, unread),
      latestRoomHistory: {
        ...room.latestRoomHistory,
        message,
        createdAt,
        userId: user?.id,
      },
      tempStatus: tempStatusOf(news.kind, unread, message),
    };
  });

/** Applies an entry sent from this device, or a call's end. */
export function applyChange(rooms: Rooms, change: RecordChange, unread: boolean): Rooms {
  const { data, kind } = change;
  const place = rooms.findIndex(({ id }) => sameId(id, data.id));
  const room: ListedRoom = rooms[place] ?? Object.assign(new Room(), data);
  const changed = {
    ...room,
    unreadCount: room.unreadCount ?? 0,
    tempStatus: tempStatusOf(kind, unread, data.tempMessages),
  };
  // The row tells sent pictures from received ones by their sender.
  if (kind === 'picture')
    changed.latestRoomHistory = {
      ...room.latestRoomHistory,
      roomType: 'picture',
      userId: session.user?.id,
    };
  return place < 0 ? [changed, ...rooms] : moveUp(rooms, place, changed);
}

export const markRead = (rooms: Rooms, id: Id | undefined): Rooms =>
  rooms.map((room) => {
    const { tempStatus } = room;
    return sameId(room.id, id)
      ? { ...room, unreadCount: 0, tempStatus: tempStatus && { ...tempStatus, unread: false } }
      : room;
  });

export const isAllRead = (rooms: Rooms): boolean =>
  rooms.every(({ unreadCount, tempStatus }) => unreadCount === 0 && !tempStatus?.unread);
