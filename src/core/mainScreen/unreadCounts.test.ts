/*
 * Loads the counts from a client whose three requests are mocked, and reads them through the hook
 * as a screen would. The store is shared by the tests and not emptied between them; only the reply
 * about posts differs from load to load.
 */
import { renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import {
  clearMessageUnreadCount,
  loadUnreadNotificationCount,
  markUnread,
  useUnreadCounts,
} from './unreadCounts';

const client = ApiClient.sharedInstance();
const posts = jest.spyOn(client, 'fetchNotificationUnreadCountV2');
jest.spyOn(client, 'chatUnreadCount').mockResolvedValue({ friend: 5, other: 1 });
jest.spyOn(client, 'tabUnreadCount').mockResolvedValue({ streaming_count: 2 });

function counts() {
  const { result, unmount } = renderHook(useUnreadCounts);
  unmount();
  return result.current;
}

it('loads what is unread, and keeps what it is not told', async () => {
  posts.mockResolvedValueOnce({ unread_count: 3 });
  await loadUnreadNotificationCount();
  expect(counts()).toEqual({
    forum: 3,
    star: 1,
    message: 5,
    whoViewsU: 0,
    olliveStreamerFollowedCnt: 2,
  });
  markUnread('message');
  // The mark sets the count to 1 and doesn't add to the 5; the next load brings the 5 back.
  expect(counts()).toMatchObject({ forum: 3, message: 1 });

  // Only the part that fails is left out of the merged answer: forum keeps its 3 while the chats
  // are still renewed.
  posts.mockRejectedValueOnce(new Error('offline'));
  await loadUnreadNotificationCount();
  expect(counts()).toMatchObject({ forum: 3, message: 5 });
});

it('goes by the newest question, not by the slowest answer', async () => {
  let answer: (reply: { unread_count: number }) => void = () => {};
  // Held back until `answer` is called, so that the first load ends after the second.
  posts.mockReturnValueOnce(new Promise((resolve) => (answer = resolve)));
  const slow = loadUnreadNotificationCount();
  posts.mockResolvedValueOnce({ unread_count: 1 });
  await loadUnreadNotificationCount();
  // By now `newest` is the second load, so this 9 is dropped and the 1 stays.
  answer({ unread_count: 9 });
  await slow;
  expect(counts().forum).toBe(1);
});

it('keeps what happens while the counts are loaded', async () => {
  posts.mockResolvedValueOnce({ unread_count: 0 });
  const load = loadUnreadNotificationCount();
  // The load has already emptied `since` before its first await, so both changes land there and
  // are laid over the reply: message stays 0 although the service says 5.
  clearMessageUnreadCount();
  markUnread('star');
  await load;
  expect(counts()).toMatchObject({ message: 0, star: 1, olliveStreamerFollowedCnt: 2 });
});
