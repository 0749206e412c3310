/*
 * Reads and clears the member's notifications and several unread counters. Only the notification
 * list becomes models; the counters are raw replies whose numbers may be missing, so a reader
 * needs a fallback such as 0.
 */
import { get, list, none, type Page, params, post, raw } from '../route';

/**
 * Reading a counter and clearing it are separate requests, so fetching does not stand in for
 * clearing. The tab counts arrive together, but clearWhoViewsUUnreadCount concerns just the first
 * of them.
 */
export const notifications = {
  fetchNotificationsV2: get('/api/me/notifications/all', params<Page>(), list('Notification')),
  notificationMarkAsRead: post('/api/me/notifications/{id}/mark_as_read', none, raw()),
  clearNotificationUnreadCount: post('/api/me/notifications/clear_unread_count', none, raw()),

  /** Unread activity around the member's forum posts. */
  fetchNotificationUnreadCountV2: get(
    '/api/me/notifications/event_notif_unread_count',
    none,
    raw<{ unread_count?: number }>(),
  ),
  readNotificationsAllV2: post('/api/me/notifications/clear_event_notif_unread_count', none, raw()),

  fetchStarMissedCallCount: get(
    '/api/me/notifications/unanswer_pro_calls_count',
    none,
    raw<{ unanswer_pro_calls_count?: number }>(),
  ),
  clearStarMissedCallCount: post(
    '/api/me/notifications/clear_unanswer_pro_calls_count',
    none,
    raw(),
  ),

  /** Unread chats with friends and with everybody else. */
  chatUnreadCount: get(
    '/api/me/notifications/chat_unread_count',
    none,
    raw<{ friend?: number; other?: number }>(),
  ),
  clearFriendUnreadCount: post('/api/me/notifications/clear_friend_unread_count', none, raw()),

  tabUnreadCount: get(
    '/api/me/get_tab_notify',
    none,
    raw<{
      /**
       * Has a clearing call below, whereas the count of streamers beside it has none here.
       */
      who_views_you_unread_count?: number;
      /** Followed streamers on air. */
      streaming_count?: number;
    }>(),
  ),
  clearWhoViewsUUnreadCount: post('/api/me/clear_who_views_you_unread_count', none, raw()),
};
