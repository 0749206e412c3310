import { sameId } from '@/core/sameId';
import { type Id, session } from '@/core/session/state';
import { Strings } from '@/i18n/Strings';
import { ModelMapper } from '@/models/ModelMapper';
import { Room } from '@/models/Room';
import { RoomHistory } from '@/models/RoomHistory';
import { User } from '@/models/User';
import { type ChatNews, type ClanNews, roomIdOf } from '@/realtime/match/events';
import type { RecordChange } from '../../recordListChanged';
import { type ListedRoom, tempStatusOf } from './ListedRoom';

const { Type } = RoomHistory;

type Rooms = readonly ListedRoom[];

const isOwn = (id: unknown) => sameId(id, session.user?.id);

interface NewsRule {
  type: number;
  /** How the room list names this kind. */
  word: string;
  /** The news' own id is the room's, not the entry's. */
  namesRoom?: boolean;
  text?: (news: ChatNews) => string;
}

/** What each kind of news leaves on its conversation's row. */
export const newsRules = {
  message: {
    type: Type.Message,
    word: 'message',
    namesRoom: true,
    text: ({ message = '' }) => message,
  },
  star_like: {
    type: Type.Like,
    word: 'like',
    namesRoom: true,
    text: () => Strings.roomHistoryView_hellow,
  },
  picture_message: {
    type: Type.Image,
    word: 'picture',
    namesRoom: true,
    text: ({ user, message = '' }) =>
      isOwn(user?.id) ? message : Strings.chatroomView2_pictureReceive,
  },
  audio_message: { type: Type.Audio, word: 'audio' },
  gift_message: { type: Type.Gift, word: 'gift' },
  present_message: { type: Type.Present, word: 'present' },
} as const satisfies Record<string, NewsRule>;
export type NewsName = keyof typeof newsRules;

/** A conversation that the member is reading. */
export interface OpenRoom {
  roomId?: Id;
  userId?: Id;
}

const roomOf = (news: ChatNews, { namesRoom }: NewsRule) =>
  roomIdOf(news) ?? (namesRoom ? news.id : undefined);

/** Without a room the news can only be known by its sender. */
export function isAbout(open: OpenRoom, name: NewsName, news: ChatNews): boolean {
  const id = roomOf(news, newsRules[name]);
  return id === undefined ? sameId(news.user?.id, open.userId) : sameId(id, open.roomId);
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

function newRoom(news: ChatNews, rule: NewsRule, unread: boolean): ListedRoom {
  const text = rule.text?.(news);
  return Object.assign(ModelMapper(news, Room) ?? new Room(), {
    id: roomOf(news, rule),
    action: Room.Action.Call,
    state: Room.State.Normal,
    other: ModelMapper(news.user, User) ?? undefined,
    detail: text,
    unreadCount: Number(unread),
    latestRoomHistory: Object.assign(new RoomHistory(), {
      roomType: rule.word,
      message: text,
      updatedAt: new Date().toISOString(),
      userId: news.user?.id,
    }),
  });
}

/** Another member has written; the conversation shows it, or begins with it. */
export function applyNews(rooms: Rooms, name: NewsName, news: ChatNews, unread: boolean): Rooms {
  const rule: NewsRule = newsRules[name];
  const id = roomOf(news, rule);
  const place = rooms.findIndex((room) =>
    id === undefined
      ? sameId(room.latestRoomHistory?.id, news.id) || sameId(room.other?.id, news.user?.id)
      : sameId(room.id, id),
  );
  const room = rooms[place];
  if (!room) return [newRoom(news, rule, unread), ...rooms];
  const text = rule.text?.(news);
  return moveUp(rooms, place, {
    ...room,
    ...(text !== undefined && { detail: text }),
    unreadCount: counted(room, unread),
    ...(name === 'star_like' && { liked: news.liked, likedByOther: news.liked_by_other }),
    latestRoomHistory: {
      ...room.latestRoomHistory,
      roomType: rule.word,
      message: text,
      userId: news.user?.id,
    },
    tempStatus: tempStatusOf(rule.type, unread, text),
  });
}

/** The clan's conversation stays where it is. */
export const applyClanNews = (rooms: Rooms, news: ClanNews, unread: boolean): Rooms =>
  rooms.map((room) =>
    room.isGroupRoom && sameId(room.id, news.group_room_id)
      ? {
          ...room,
          detail: news.message,
          unreadCount: counted(room, unread),
          latestRoomHistory: { ...room.latestRoomHistory, message: news.message },
          tempStatus: tempStatusOf(news.type, unread, news.message),
        }
      : room,
  );

/** What was sent from this device, or how a call has ended. */
export function applyChange(rooms: Rooms, change: RecordChange, unread: boolean): Rooms {
  const { data, actionType } = change;
  const place = rooms.findIndex(({ id }) => sameId(id, data.id));
  const room: ListedRoom = rooms[place] ?? Object.assign(new Room(), data);
  const changed = { ...room, tempStatus: tempStatusOf(actionType, unread, data.tempMessages) };
  // The row tells a picture that was sent from one that has come by its sender.
  if (actionType === Type.Image)
    changed.latestRoomHistory = {
      ...room.latestRoomHistory,
      roomType: 'picture',
      userId: session.user?.id,
    };
  return place < 0 ? [changed, ...rooms] : moveUp(rooms, place, changed);
}

export const changeRoom = (
  rooms: Rooms,
  id: Id | undefined,
  change: (room: ListedRoom) => Partial<ListedRoom>,
): Rooms => rooms.map((room) => (sameId(room.id, id) ? { ...room, ...change(room) } : room));

export const markRead = (rooms: Rooms, id: Id | undefined): Rooms =>
  changeRoom(rooms, id, ({ tempStatus }) => ({
    unreadCount: 0,
    tempStatus: tempStatus && { ...tempStatus, unread: false },
  }));

export const isAllRead = (rooms: Rooms): boolean =>
  rooms.every(({ unreadCount, tempStatus }) => !unreadCount && !tempStatus?.unread);
