import type { notifications as family } from '@/api/routes/notifications';
import type { ApiRequest, HandlersFor } from '../http/ApiRequest';
import { notificationRecords } from '../records/notifications';
import { isGone } from '../records/room';
import { mayMeet } from '../world/meeting';
import { isOfFriends, isOfOthers, type Room } from '../world/Rooms';
import { latestFor, unreadBy } from '../world/reading';

const unreadRooms = ({ world, me }: ApiRequest, isSo: (room: Room) => boolean): Room[] =>
  world.rooms.all.filter(
    (room) =>
      isSo(room) &&
      room.members.includes(me) &&
      !room.muted.has(me) &&
      !isGone(world, room, me) &&
      unreadBy(world, me, room) !== 0,
  );

/** Calls of guests that the member, a paid host, did not take. */
const missedCalls = ({ world, me }: ApiRequest): number =>
  world.calls.all.filter(
    ({ caller, callee, price, answeredAt, endedAt, ending }) =>
      callee === me &&
      mayMeet(world, me, caller) &&
      price > 0 &&
      !answeredAt &&
      ending === 'stop' &&
      (endedAt ?? 0) > (world.readNotices.get(me)?.get(MISSED_CALLS) ?? 0),
  ).length;

/** Keys of `readNotices` beside the ids of notices. */
const MISSED_CALLS = -1;
const VIEWS = -2;
const ACTIVITY = -3;
const CHATS = -4;

/** Looking at the list clears the number on its icon. Single notices stay new. */
const see = ({ world, me }: ApiRequest) => world.readNotice(me, ACTIVITY);

export const notifications: HandlersFor<typeof family> = {
  fetchNotificationsV2: ({ world, me, page }) => page(notificationRecords(world, me)),
  notificationMarkAsRead: ({ world, me, id }) => world.readNotice(me, Number(id)),
  clearNotificationUnreadCount: see,
  fetchNotificationUnreadCountV2: ({ world, me }) => ({
    unread_count: notificationRecords(world, me).filter(
      ({ read, at }) => !read && at > (world.readNotices.get(me)?.get(ACTIVITY) ?? 0),
    ).length,
  }),
  readNotificationsAllV2: see,

  fetchStarMissedCallCount: (request) => ({ unanswer_pro_calls_count: missedCalls(request) }),
  clearStarMissedCallCount: ({ world, me }) => world.readNotice(me, MISSED_CALLS),

  chatUnreadCount: (request) => {
    const { world, me } = request;
    const seen = world.readNotices.get(me)?.get(CHATS) ?? 0;
    // A new friend has written nothing yet.
    const isNew = (room: Room) => (latestFor(world, me, room)?.at ?? room.since) > seen;
    return {
      friend: unreadRooms(request, isOfFriends).filter(isNew).length,
      other: unreadRooms(request, isOfOthers).length,
    };
  },
  // Opening the tab clears its mark until something newer comes, and not the marks of the conversations in it.
  clearFriendUnreadCount: ({ world, me }) => world.readNotice(me, CHATS),

  tabUnreadCount: ({ world, me }) => {
    const seen = world.readNotices.get(me)?.get(VIEWS) ?? 0;
    return {
      who_views_you_unread_count: world.relations
        .to('view', me, seen)
        .filter((visitor) => mayMeet(world, me, visitor)).length,
      streaming_count: world.streams.onAir.filter(
        ({ host }) => world.relations.has('follow', me, host) && mayMeet(world, me, host),
      ).length,
    };
  },
  clearWhoViewsUUnreadCount: ({ world, me }) => world.readNotice(me, VIEWS),
};
