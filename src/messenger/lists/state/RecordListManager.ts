import { ApiClient } from '@/api/ApiClient';
import { createPagedList, type PagedList } from '@/core/createPagedList';
import type { Events } from '@/core/EventBus';
import type { Id } from '@/core/session/state';
import { Room } from '@/models/Room';
import type { User } from '@/models/User';
import type { ChatNews, ClanNews } from '@/realtime/match/events';
import type { RecordChange } from '../../recordListChanged';
import { learnStates } from '../../state/mutedRooms';
import {
  applyChange,
  applyClanNews,
  applyNews,
  isAllRead,
  markRead,
  type NewsName,
} from './changes';
import type { ListedRoom } from './ListedRoom';
import { withOnlineStatus } from './onlineStatus';

/** The messages tab's lists; the first two are also a room's `mode`. */
export const ListType = {
  Normal: 'normal',
  Professional: 'professional',
  VoiceRoom: 'voiceRoom',
} as const;
export type ListType = (typeof ListType)[keyof typeof ListType];
export type ChatListType = Exclude<ListType, 'voiceRoom'>;

const client = () => ApiClient.sharedInstance();

const chatList = (type: ChatListType): PagedList<ListedRoom> =>
  createPagedList<ListedRoom>({
    async fetch(page) {
      const rooms = await client().fetchRooms({ ...page, type });
      learnStates(rooms);
      return rooms;
    },
    keyOf: ({ id }) => id,
  });

const isOnAir = ({ peepRoomHistoryId }: User) => peepRoomHistoryId != null;

const listOf = (mode?: string): ChatListType =>
  mode === ListType.Normal ? ListType.Normal : ListType.Professional;

/** The member's conversations and the voice rooms on air. Each screen that shows them has a manager of its own. */
export class RecordListManager {
  readonly lists = {
    normal: chatList(ListType.Normal),
    professional: chatList(ListType.Professional),
    voiceRoom: createPagedList<User>({
      fetch: async (page) =>
        (await client().fetchVoiceRooms({ plan_id: 1, use_favor_languages: true, ...page })) ?? [],
      keyOf: ({ id }) => id,
      shows: isOnAir,
    }),
  };

  /** The lists are shown, perhaps again: what has happened since then was not told here. */
  loadUserRecordlist(): Promise<unknown> {
    return Promise.all(
      Object.values(this.lists).map((list) =>
        list.get().status === 'ready' ? list.refetch() : list.start(),
      ),
    );
  }

  /** Loads as many rows of each list as the member has paged through. */
  refetchUserRecordlist(): Promise<unknown> {
    return Promise.all(Object.values(this.lists).map((list) => list.refetch()));
  }

  /** Another member has written. */
  hear(name: NewsName, news: ChatNews, unread: boolean): void {
    const type = name === 'star_like' ? ListType.Professional : listOf(news.mode);
    this.apply(type, (rooms) => applyNews(rooms, name, news, unread));
  }

  hearClan(news: ClanNews, unread: boolean): void {
    this.lists.professional.change((rooms) => applyClanNews(rooms, news, unread));
  }

  /** This member has written or called. */
  updateRecordlist(change: RecordChange, unread: boolean): void {
    const { mode } = change.data;
    if (mode !== ListType.Normal && mode !== ListType.Professional) return;
    this.apply(mode, (rooms) => applyChange(rooms, change, unread));
  }

  /** A conversation was muted, or its partner blocked. */
  updateUserStatus(roomId: Id | undefined, mode: string | undefined, state: string): void {
    const list = this.lists[listOf(mode)];
    if (state === Room.State.Deleted) list.remove(roomId);
    else list.update(roomId, { state });
  }

  /** The member has been blocked by another. */
  markBlockedBy(userId: Id): void {
    const mark = (rooms: readonly ListedRoom[]) =>
      rooms.map((room) =>
        !room.isGroupRoom && String(room.other?.id) === String(userId)
          ? { ...room, state: Room.State.BeUnfriended }
          : room,
      );
    this.lists.normal.change(mark);
    this.lists.professional.change(mark);
  }

  updateStarInfo(roomId: Id, update: Partial<ListedRoom>): void {
    this.lists.professional.update(roomId, update);
  }

  markRead(type: ChatListType, roomId: Id): void {
    this.lists[type].change((rooms) => markRead(rooms, roomId));
  }

  /** Whether no friend has written anything new. */
  areFriendsRead = (): boolean => isAllRead(this.lists.normal.get().rows);

  /** The member has just left the conversation. */
  showSeen({ roomId, latest }: Events['ConversationSeen']): void {
    const see = ({ tempStatus, ...room }: ListedRoom): ListedRoom => ({
      ...room,
      unreadCount: 0,
      ...(latest
        ? { latestRoomHistory: latest, detail: latest.message ?? room.detail }
        : { tempStatus: tempStatus && { ...tempStatus, unread: false } }),
    });
    this.lists.normal.update(roomId, see);
    this.lists.professional.update(roomId, see);
  }

  /** Asks when the members outside the friends list were last there. Only their status changes, whatever comes meanwhile. */
  async checkUsersOnlineStatus(): Promise<void> {
    const { professional } = this.lists;
    const ids = professional
      .get()
      .rows.filter(({ isGroupRoom, other }) => !isGroupRoom && other)
      .map(({ other }) => other?.id);
    if (ids.length === 0) return;
    const lastActive = await client().fetchUserStatus(ids.join(','));
    professional.change((rooms) => withOnlineStatus(rooms, lastActive));
  }

  /** A conversation that begins with the news is asked for, too: the service knows more of it. */
  private apply(
    type: ChatListType,
    change: (rooms: readonly ListedRoom[]) => readonly ListedRoom[],
  ): void {
    const list = this.lists[type];
    const { rows, status } = list.get();
    list.change(change);
    if (status !== 'loading' && list.get().rows.length > rows.length) list.refetch();
  }
}
