import { ApiClient } from '@/api/ApiClient';
import { createPagedList, type PagedList } from '@/core/createPagedList';
import type { Events } from '@/core/EventBus';
import { sameId } from '@/core/sameId';
import type { Id } from '@/core/session/state';
import { Room } from '@/models/Room';
import type { User } from '@/models/User';
import type { ChatNews } from '@/realtime/match/events';
import type { RecordChange } from '../../recordListChanged';
import { learnStates } from '../../state/mutedRooms';
import type { ListedRoom } from '../ListedRoom';
import { applyChange, applyClanNews, applyNews, isAllRead, isLater, markRead } from './changes';
import { type LastActive, withOnlineStatus } from './onlineStatus';

/** The messages tab's lists; the first two are also a room's `mode`. */
export const ListType = {
  Normal: 'normal',
  Professional: 'professional',
  VoiceRoom: 'voiceRoom',
} as const;
export type ListType = (typeof ListType)[keyof typeof ListType];
export type ChatListType = Exclude<ListType, 'voiceRoom'>;

const client = () => ApiClient.sharedInstance();

type Rooms = readonly ListedRoom[];

const chatList = (type: ChatListType, complete = (rooms: Rooms): Rooms => rooms) =>
  createPagedList<ListedRoom>({
    async fetch(page) {
      const rooms = await client().fetchRooms({ ...page, type });
      learnStates(rooms);
      return complete(rooms);
    },
    keyOf: ({ id }) => id,
    shows: ({ id }) => id !== undefined,
  });

const isOnAir = ({ peepRoomHistoryId }: User) => peepRoomHistoryId != null;

const listOf = (mode?: string): ChatListType =>
  mode === ListType.Normal ? ListType.Normal : ListType.Professional;

/** The member's conversations and the voice rooms on air. Each screen that shows them has a manager of its own. */
export class RecordListManager {
  private lastActive: LastActive = {};

  readonly lists = {
    normal: chatList(ListType.Normal),
    professional: chatList(ListType.Professional, (rooms) =>
      withOnlineStatus(rooms, this.lastActive),
    ),
    voiceRoom: createPagedList<User>({
      fetch: async (page) =>
        (await client().fetchVoiceRooms({ plan_id: 1, use_favor_languages: true, ...page })) ?? [],
      keyOf: ({ id }) => id,
      shows: isOnAir,
    }),
  };

  /** Loads the lists when they are shown, also again: events since then were missed. */
  loadUserRecordlist = () =>
    this.load((list) => (list.get().status === 'loading' ? list.start() : list.refetch()));

  /** Loads as many rows of each list as the member has paged through. */
  refetchUserRecordlist = () => this.load((list) => list.refetch());

  /** Answers whether all lists have loaded. */
  private async load(ask: (list: PagedList<ListedRoom> | PagedList<User>) => unknown) {
    const lists = Object.values(this.lists);
    await Promise.all(lists.map(ask));
    return lists.every((list) => list.get().failure?.part !== 'all');
  }

  /** News of a muted conversation mark only its row. */
  isMuted = (roomId?: Id): boolean =>
    [this.lists.normal, this.lists.professional].some((list) =>
      list.get().rows.some(({ id, state }) => sameId(id, roomId) && state === Room.State.Block),
    );

  /** Takes in an entry of another member. Answers whether it began a conversation. */
  hear(news: ChatNews, unread: boolean): boolean {
    return this.apply(listOf(news.mode), (rooms) => applyNews(rooms, news, unread));
  }

  hearClan(news: ChatNews, unread: boolean): void {
    this.lists.professional.change((rooms) => applyClanNews(rooms, news, unread));
  }

  /** Takes in this member's entry or call. Answers whether it began a conversation. */
  updateRecordlist(change: RecordChange, unread: boolean): boolean {
    const { mode } = change.data;
    if (mode !== ListType.Normal && mode !== ListType.Professional) return false;
    return this.apply(mode, (rooms) => applyChange(rooms, change, unread));
  }

  /** A conversation was muted, or its partner blocked. */
  updateUserStatus(roomId: Id | undefined, mode: string | undefined, state: string): void {
    const list = this.lists[listOf(mode)];
    if (state === Room.State.Deleted) list.remove(roomId);
    else list.update(roomId, { state });
  }

  /** The member has been blocked by another. */
  markBlockedBy(userId: Id): void {
    this.updatePartner(userId, { state: Room.State.BeUnfriended });
  }

  /** The member has liked somebody. */
  markLiked(userId: Id): void {
    this.updatePartner(userId, { liked: true });
  }

  private updatePartner(userId: Id, update: Partial<ListedRoom>): void {
    const change = (rooms: Rooms) =>
      rooms.map((room) =>
        !room.isGroupRoom && sameId(room.other?.id, userId) ? { ...room, ...update } : room,
      );
    this.lists.normal.change(change);
    this.lists.professional.change(change);
  }

  markRead(type: ChatListType, roomId: Id): void {
    this.lists[type].change((rooms) => markRead(rooms, roomId));
  }

  /** Whether no friend has written anything new. */
  areFriendsRead = (): boolean => isAllRead(this.lists.normal.get().rows);

  /** The member has read the conversation as far as `latest`. */
  showSeen({ roomId, latest }: Events['ConversationSeen']): void {
    const see = (held: ListedRoom): ListedRoom => {
      // The row may already have a newer entry.
      if (isLater(held.latestRoomHistory, latest)) return held;
      const { tempStatus, ...room } = held;
      return {
        ...room,
        unreadCount: 0,
        ...(latest
          ? { latestRoomHistory: latest, detail: latest.message ?? room.detail }
          : { tempStatus: tempStatus && { ...tempStatus, unread: false } }),
      };
    };
    this.lists.normal.update(roomId, see);
    this.lists.professional.update(roomId, see);
  }

  /**
   * Loads the last presence of members outside the friends list. Only their status changes, whatever comes meanwhile.
   */
  async checkUsersOnlineStatus(): Promise<void> {
    const { professional } = this.lists;
    const ids = professional
      .get()
      .rows.filter(({ isGroupRoom, other }) => !isGroupRoom && other)
      .map(({ other }) => other?.id);
    if (ids.length === 0) return;
    const told = await client().fetchUserStatus(ids.join(','));
    this.lastActive = { ...this.lastActive, ...told };
    professional.change((rooms) => withOnlineStatus(rooms, this.lastActive));
  }

  private apply(type: ChatListType, change: (rooms: Rooms) => Rooms): boolean {
    const list = this.lists[type];
    const { rows, status } = list.get();
    list.change(change);
    return status !== 'loading' && list.get().rows.length > rows.length;
  }
}
