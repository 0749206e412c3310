/*
 * Runs the real forum lists against spies on `ApiClient` and checks the order of their rows.
 * `text` shortens a row to the id of its post or to its kind, so a whole list compares with one
 * array. The lists live as long as the module, so the session and the stored filter are forgotten
 * before each test. Two tests hold an answer back and release it later, to fix the moment at which
 * it meets other changes.
 */
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import { forgetSession } from '@/core/session/forget';
import { session } from '@/core/session/state';
import type { ArticleJson } from '@/models/ArticleJson';
import { User } from '@/models/User';
import { storage } from '@/platform/storage';
import { FirebaseManager } from '@/realtime/FirebaseManager';
import { changeForumLanguage } from '../../state/forumLanguage';
import type { ForumRow } from './ForumRow';
import { forumLists } from './forumLists';

const client = ApiClient.sharedInstance();
const latest = jest.spyOn(client, 'fetchArticles');
const rooms = jest.spyOn(client, 'fetchVoiceRooms');
const others = jest.spyOn(client, 'fetchFollowRecommend');
const hosts = jest.spyOn(client, 'fetchProfessionStreamers');

/**
 * Both ends are included: posts(1, 50) gives 50 posts. Each author has the id of the post, so
 * blocking user 17 takes away post 17.
 */
const posts = (from: number, to: number): ArticleJson[] =>
  Array.from({ length: to - from + 1 }, (_, i) => ({ id: from + i, user: { id: from + i } }));
/**
 * Comes with a topic, so no topic has to be requested unless a test empties it.
 */
const host = (id: number) =>
  Object.assign(new User(), { id, peepRoomName: `r${id}`, peepRoomHistoryId: id, roomTopic: 'a' });
const text = ({ kind, key }: ForumRow) => (kind === 'post' ? key : kind);
const shown = (tab: 'new' | 'hot') => forumLists[tab].get().rows.map(text);
const ids = (from: number, to: number) => posts(from, to).map(({ id }) => String(id));

beforeEach(async () => {
  await forgetSession();
  await storage.remove('FORUM_FILTER_KEY');
  // Drops the answers left from the test before, and the defaults with them, so the defaults have
  // to be set after it.
  jest.resetAllMocks();
  others.mockResolvedValue([]);
  rooms.mockResolvedValue([]);
  hosts.mockResolvedValue([]);
  // The first language, 6, is the one that requests carry as long as no filter is stored.
  session.user = Object.assign(new User(), { id: 1, languages: [6, 1], tabs: ['forum', 'ollive'] });
});

it('asks again for a lost page, in the order of the first one, and ends where nothing new comes', async () => {
  latest.mockResolvedValueOnce({ data: posts(1, 50), meta: { cursor: 'A' } });
  await forumLists.hot.start();
  latest.mockRejectedValueOnce(new Error('offline'));
  await forumLists.hot.more();
  // Post 50 comes a second time. It must appear once, which leaves 99 rows.
  latest.mockResolvedValueOnce({ data: posts(50, 99), meta: { cursor: 'A' } });
  await forumLists.hot.more();
  expect(shown('hot')).toEqual(ids(1, 99));
  latest.mockResolvedValue({ data: posts(50, 99), meta: { cursor: 'A' } });
  await forumLists.hot.more();
  expect(forumLists.hot.get().isAtEnd).toBe(true);
  // The lost page is asked for again at offset 50. The last offset is 100 although 99 rows are
  // shown: it counts the posts received, with the repeated one.
  expect(
    latest.mock.calls.map(([{ offset, list_token, favor_language }, isHot]) => [
      offset,
      list_token,
      favor_language,
      isHot,
    ]),
  ).toEqual([
    [0, null, 6, true],
    [50, 'A', 6, true],
    [50, 'A', 6, true],
    [100, 'A', 6, true],
  ]);
  expect(await storage.get('FORUM_FILTER_KEY')).toBe('{"filterLanguages":[6],"sortBy":0}');
});

it('shows the posts when nothing else can be had, and what was slow when it comes', async () => {
  let answer = (_: User[]) => {};
  rooms.mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  hosts.mockRejectedValue(new Error('offline'));
  others.mockRejectedValue(new Error('offline'));
  // The null entry must not reach the rows. Eleven posts are one too many for recommended ones to
  // follow, and leave one post to stand after the hosts.
  latest.mockResolvedValue({ data: [null as never, ...posts(1, 11)] });
  // The rooms have not answered yet, so this ends only because the lists stop waiting for them.
  await Promise.all([forumLists.hot.start(), forumLists.new.start()]);
  expect([shown('hot'), shown('new')]).toEqual([ids(1, 11), ids(1, 11)]);

  answer([host(1), host(2)]);
  await new Promise((resolve) => setTimeout(resolve));
  expect(shown('hot')).toEqual([...ids(1, 10), 'hosts', '11']);
});

it('asks each room once for the topic that it came without, however far the member reads', async () => {
  const ask = jest.spyOn(FirebaseManager.sharedInstance(), 'fetchRadioRoomInfo');
  const untitled = (id: number) => Object.assign(host(id), { roomTopic: '' });
  // The second answer belongs to the second page of posts, which also asks for more hosts. Rooms 1
  // and 2 are still in the list then, but only room 3 may be asked about.
  rooms.mockResolvedValueOnce([untitled(1), untitled(2)]).mockResolvedValueOnce([untitled(3)]);
  latest.mockResolvedValueOnce(posts(1, 50)).mockResolvedValueOnce(posts(51, 100));
  await forumLists.new.start();
  await forumLists.new.more();
  await new Promise((resolve) => setTimeout(resolve));
  expect(ask.mock.calls.flatMap(([asked]) => asked?.map(({ id }) => id))).toEqual([1, 2, 3]);
});

it('never shows a post of the language that was left, nor one that is gone', async () => {
  let answer = (_: ArticleJson[]) => {};
  latest.mockImplementationOnce(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  const first = forumLists.new.start();
  // Lets the first request go out in the old language before the change.
  await new Promise((resolve) => setTimeout(resolve));
  latest.mockResolvedValue(posts(11, 15));
  // Five newest posts are few, so recommended ones follow. Post 15 is in both answers and is shown
  // only among the newest.
  others.mockResolvedValue({ data: posts(15, 17) });
  changeForumLanguage(2);
  // The old language's answer comes after the change; none of its posts may appear.
  answer(posts(1, 3));
  await first;
  await forumLists.new.start();
  expect(latest.mock.lastCall?.[0]).toMatchObject({ favor_language: 2 });
  expect(shown('new')).toEqual([...ids(11, 15), 'words', '16', '17']);

  EventBus.emit('PostDeleted', 12);
  EventBus.emit('blockUserChanged', 17);
  expect(shown('new')).toEqual(['11', ...ids(13, 15), 'words', '16']);
  EventBus.emit('PostPublished', { post: { id: 20 }, language: 2 });
  // Written in another language than the chosen 2, so it stays out.
  EventBus.emit('PostPublished', { post: { id: 21 }, language: 1 });
  await new Promise((resolve) => setTimeout(resolve));
  expect(shown('new')[0]).toBe('20');
});
