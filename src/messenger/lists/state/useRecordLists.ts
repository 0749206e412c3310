/*
 * Creates the list manager, loads its lists and passes it the events that concern them for as long
 * as the component is mounted. Each entry is first judged new or not, by its sender and by the
 * conversation being read, and then handed to the manager. If it began a conversation, a reload
 * follows soon. Presence is asked for after each load and, where the user has it enabled, at an
 * interval.
 */
import { useEffect, useEffectEvent, useRef, useState } from 'react';
import { ApiClient } from '@/api/ApiClient';
import { EventBus, type EventName, removeAll } from '@/core/EventBus';
import { clearMessageUnreadCount, clearStarUnreadCount } from '@/core/mainScreen/unreadCounts';
import { quietly } from '@/core/quietly';
import { sameId } from '@/core/sameId';
import { getCurrentChatRoomUser } from '@/core/session/marks';
import { equalMe } from '@/core/session/member';
import { type Id, session } from '@/core/session/state';
import { useInterval } from '@/core/useInterval';
import { useUser } from '@/core/useUser';
import { type ChatNews, roomIdOf } from '@/realtime/match/events';
import { isMissed } from '../../recordListChanged';
import { createUpkeep } from '../../state/createUpkeep';
import { isAbout, type OpenRoom } from './changes';
import { ListType, RecordListManager } from './RecordListManager';

const STATUS_MS = 60_000;

/** The messages tab's lists, kept up to date while they are shown. */
export function useRecordLists(onStarNews: () => void) {
  // The manager owns the rows, so it is made once and kept across renders.
  const [manager] = useState(() => new RecordListManager());
  /** The conversation that was opened last. */
  const opened = useRef<OpenRoom & { isFriend?: boolean }>({});
  // Calls the newest callback without being a dependency of the effect; otherwise every new
  // function from the parent would subscribe and load again.
  const starNews = useEffectEvent(onStarNews);
  const checksStatus = Boolean(useUser()?.enableOtherUserOnlineStatus);
  const checkStatus = () => quietly(() => manager.checkUsersOnlineStatus());
  useInterval(checkStatus, checksStatus ? STATUS_MS : undefined);

  useEffect(() => {
    const { addListener } = EventBus;
    const listen = <N extends EventName>(...to: Parameters<typeof addListener<N>>) =>
      addListener(...to);
    /** The open conversation, whose entries count as read. */
    const reading = (): OpenRoom => {
      // The mark holds only the room's id. The partner's id, needed for news that name no room,
      // comes from the last opening, but only if that was the same room.
      const roomId = getCurrentChatRoomUser();
      return sameId(roomId, opened.current.roomId) ? opened.current : { roomId };
    };
    // Presence is asked for after the rows have come, because the ids are taken from them. The
    // answer does not wait for it.
    const withStatus = async (loading: Promise<boolean>) => {
      const hasCome = await loading;
      if (checksStatus) quietly(() => manager.checkUsersOnlineStatus());
      return hasCome;
    };
    const upkeep = createUpkeep(() => withStatus(manager.refetchUserRecordlist()));
    /** A new conversation is loaded, since its first news tell little of it. */
    const learnMore = (hasBegun: boolean) => hasBegun && upkeep.soon();
    const tellStarNews = ({ mode }: ChatNews, roomId?: Id) => {
      if (mode === ListType.Professional && !manager.isMuted(roomId)) starNews();
    };
    const subscriptions = [
      listen('pairEntry', (news) => {
        // Entries written on the member's other phone are not unread.
        const isNew = !equalMe(news.user) && !isAbout(reading(), news);
        // Entries that are not new are passed on as well: they still change the row and its place,
        // only without raising the count.
        learnMore(manager.hear(news, isNew));
        if (isNew) tellStarNews(news, roomIdOf(news));
      }),
      listen('clanEntry', (news) => {
        const { kind, user, group_room_id: roomId } = news;
        // Only the conversation shows donations.
        if (kind === 'donation') return;
        // Clan news carry their room in a field of their own. They can only change an existing
        // row, so there is nothing to learn more about afterwards.
        const isNew = !equalMe(user) && !sameId(roomId, reading().roomId);
        manager.hearClan(news, isNew);
        if (isNew) tellStarNews(news, roomId);
      }),
      listen('recordListChanged', (change) => {
        // Only a missed call can be unread; other changes still update the row.
        const isNew = isMissed(change) && !sameId(change.data.id, reading().roomId);
        learnMore(manager.updateRecordlist(change, isNew));
      }),
      listen('updateRoomList', upkeep.run),
      listen('NewsMissed', upkeep.run),
      listen('userStateChanged', ({ roomId, mode, value }) =>
        manager.updateUserStatus(roomId, mode, value),
      ),
      listen('groupRoomStateChanged', ({ roomId, value }) =>
        manager.updateUserStatus(roomId, ListType.Professional, value),
      ),
      listen('blocked_notify', (blocker) => manager.markBlockedBy(blocker)),
      listen('likeUser', ({ likedId }) => likedId !== undefined && manager.markLiked(likedId)),
      // The list lies below the conversation, and marks it read only after it closes.
      listen('ConversationOpens', ({ roomId, roomCall, isGroupRoom }) => {
        // Without a roomCall there is no mode or partner: the conversation does not count as a
        // friend's, and its news are matched by room alone.
        const { mode, other } = roomCall || {};
        const isFriend = mode === ListType.Normal && !isGroupRoom;
        opened.current = { roomId, userId: other?.id, isFriend };
      }),
      listen('ConversationSeen', (seen) => {
        // The row must be marked read before the friends list is checked, or its own count would
        // keep the total from being cleared. Conversations outside the friends list never clear
        // it.
        manager.showSeen(seen);
        const { roomId, isFriend } = opened.current;
        if (isFriend && sameId(seen.roomId, roomId) && manager.areFriendsRead())
          clearMessageUnreadCount({ message: 0 });
      }),
      { remove: upkeep.stop },
    ];
    // Loading starts after the listeners are in place, so news that arrive meanwhile are heard. If
    // a list failed to come, another attempt is requested.
    withStatus(manager.loadUserRecordlist()).then((hasCome) => hasCome || upkeep.soon());
    // A change of the presence setting also ends up here: everything is unsubscribed, the upkeep
    // stops, and the effect subscribes and loads anew with the same manager.
    return () => removeAll(subscriptions);
  }, [manager, checksStatus]);

  useEffect(() => {
    const client = ApiClient.sharedInstance();
    quietly(async () => {
      // The count on screen is cleared only once the service has accepted it; if the call fails,
      // the next line is not reached.
      await client.clearFriendUnreadCount();
      clearMessageUnreadCount({ message: 0 });
    });
    if (session.user?.isAngel) clearStarUnreadCount();
  }, []);

  return manager;
}
