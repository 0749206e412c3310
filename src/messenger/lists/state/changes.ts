import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { Room } from '@/models/Room';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { type ChatNews, type ClanNews, roomIdOf } from '@/realtime/match/events';
import type { RecordChange } from '../../recordListChanged';
import { entryKinds, pairNews } from '../../state/entryKinds';
import { type ListedRoom, tempStatusOf } from '../ListedRoom';

const { Type } = RoomHistory;

type Rooms = readonly ListedRoom[];

/** What the match server tells of conversations of two. */
export type NewsName = keyof typeof pairNews;

/** A conversation that the member is reading. */
export interface OpenRoom {
  roomId?: Id;
  userId?: Id;
}

/** In these news the id is the room's, not the entry's. */
const namesRoom: readonly NewsName[] = ['message', 'star_like', 'picture_message'];

const roomOf = (name: NewsName, news: ChatNews) =>
  roomIdOf(news) ?? (namesRoom.includes(name) ? news.id : undefined);

/** Without a room the news can only be known by its sender. */
export function isAbout(open: OpenRoom, name: NewsName, news: ChatNews): boolean {
  const id = roomOf(name, news);
  return id === undefined ? sameId(news.user?.id, open.userId) : sameId(id, open.roomId);
}

/** What the entry says; of the other kinds the row says what they are. */
function textOf(name: NewsName, { message = '' }: ChatNews): string | undefined {
  if (name === 'star_like') return Strings.roomHistoryView_hellow;
  return name === 'message' ? message : undefined;
}

type Latest = Partial<RoomHistory> | undefined;

/** Whether one entry is newer than the other, as far as the service has said when they were written. */
export const isLater = (one: Latest, other: Latest): boolean =>
  Date.parse(one?.createdAt ?? '') > Date.parse(other?.createdAt ?? '');

/** The list came with this entry, or with a later one. */
function isKnown({ latestRoomHistory: latest }: ListedRoom, news: ChatNews): boolean {
  const [there, here] = [latest?.createdAt, news.created_at].map((time) => Date.parse(time ?? ''));
  if (there !== here) return Number(there) > Number(here);
  const isSameText = !news.message || news.message === latest?.message;
  return isSameText && sameId(latest?.userId, news.user?.id);
}

/** One more entry that the member has not seen. */
const counted = ({ unreadCount = 0 }: ListedRoom, unread: boolean) =>
  unread ? unreadCount + 1 : unreadCount;

/** A changed conversation goes to the top, below that of the member's own clan. */
function moveUp(rooms: Rooms, place: number, changed: ListedRoom): Rooms {
  const others = rooms.filter((_, index) => index !== place);
  const isClanFirst = others[0]?.isGroupRoom && session.user?.groupConfig?.group_id;
  const above = isClanFirst ? 1 : 0;
  return [...others.slice(0, above), changed, ...others.slice(above)];
}

/** The entry as the list would know it. */
const latestOf = (name: NewsName, news: ChatNews): Partial<RoomHistory> => ({
  roomType: pairNews[name],
  message: textOf(name, news),
  userId: news.user?.id,
  createdAt: news.created_at,
});

const newRoom = (name: NewsName, news: ChatNews, unread: boolean): ListedRoom =>
  Object.assign(ModelMapper(news, Room) ?? new Room(), {
    id: roomOf(name, news),
    action: Room.Action.Call,
    state: Room.State.Normal,
    other: ModelMapper(news.user, User) ?? undefined,
    detail: textOf(name, news),
    unreadCount: Number(unread),
    latestRoomHistory: Object.assign(new RoomHistory(), latestOf(name, news), {
      updatedAt: news.created_at ?? new Date().toISOString(),
    }),
  });

/** Another member has written; the conversation shows it, or begins with it. */
export function applyNews(rooms: Rooms, name: NewsName, news: ChatNews, unread: boolean): Rooms {
  const id = roomOf(name, news);
  const place = rooms.findIndex((room) =>
    id === undefined
      ? sameId(room.latestRoomHistory?.id, news.id) || sameId(room.other?.id, news.user?.id)
      : sameId(room.id, id),
  );
  const room = rooms[place];
  if (!room) return [newRoom(name, news, unread), ...rooms];
  if (isKnown(room, news)) return moveUp(rooms, place, room);
  const text = textOf(name, news);
  return moveUp(rooms, place, {
    ...room,
    ...(text !== undefined && { detail: text }),
    unreadCount: counted(room, unread),
    ...(name === 'star_like' && { liked: news.liked, likedByOther: news.liked_by_other }),
    latestRoomHistory: { ...room.latestRoomHistory, ...latestOf(name, news) },
    tempStatus: tempStatusOf(Number(entryKinds[pairNews[name]].pair), unread, text),
  });
}

/** The clan's conversation stays where it is. */
export const applyClanNews = (rooms: Rooms, news: ClanNews, unread: boolean): Rooms =>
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
      tempStatus: tempStatusOf(news.type, unread, message),
    };
  });

/** What was sent from this device, or how a call has ended. */
export function applyChange(rooms: Rooms, change: RecordChange, unread: boolean): Rooms {
  const { data, actionType } = change;
  const place = rooms.findIndex(({ id }) => sameId(id, data.id));
  const room: ListedRoom = rooms[place] ?? Object.assign(new Room(), data);
  const changed = {
    ...room,
    unreadCount: room.unreadCount ?? 0,
    tempStatus: tempStatusOf(actionType, unread, data.tempMessages),
  };
  // The row tells a picture that was sent from one that has come by its sender.
  if (actionType === Type.Image)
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
  rooms.every(({ unreadCount, tempStatus }) => !unreadCount && !tempStatus?.unread);
