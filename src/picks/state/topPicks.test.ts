/*
 * Checks the lists of the top picks together with the like and the clock that change them, against
 * mocked calls of the service. The first test follows a like that is refused and then one that
 * succeeds; the second moves a fake clock on and counts the fetches. The stores live at module
 * level, so what one test leaves in them, such as an entry in `liked`, is still there in the next.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { EventBus } from '@/core/EventBus';
import type { MemberJson } from '@/models/MemberJson';
import { ModelMapper } from '@/models/ModelMapper';
import { User } from '@/models/User';
import { tick, useSecondsToPicks } from './clock';
import { like } from './like';
import { likers, matches, picks, useLikersCount } from './lists';

const mockAlert = jest.fn();
// jest.mock is hoisted above the imports and accepts outer variables only if their names begin
// with `mock`. The inner arrow reads mockAlert only when an alert is shown, by which time it is
// set.
jest.mock('@/platform/alerts', () => ({ alert: (title: string) => mockAlert(title) }));

const client = ApiClient.sharedInstance();
const people = (...ids: number[]) => ids.map((id) => ({ id, name: `${id}` }) as MemberJson);
const ids = (list: typeof picks) => list.get().rows.map(({ id }) => id);
const send = jest.spyOn(client, 'sendTopPickLike');
const pick = jest.spyOn(client, 'fetchTopPicks');
const fetchLikers = jest.spyOn(client, 'fetchWhoLikesMe');
const fetchMatches = jest.spyOn(client, 'fetchTopPicksMatches');
const calls = () => [pick, fetchLikers, fetchMatches].map((fetch) => fetch.mock.calls.length);
const isoIn = (seconds: number) => new Date(Date.now() + seconds * 1000).toISOString();

beforeEach(async () => {
  // The clock has to be faked first, as isoIn counts from Date.now().
  jest.useFakeTimers({ now: Date.parse('2027-03-01T12:00:00Z') });
  pick.mockResolvedValue({ users: people(1, 2, 3), meta: { reload_time: isoIn(3600) } });
  fetchLikers.mockResolvedValue({ users: people(7, 2, 8), meta: { total: 60 } });
  fetchMatches.mockResolvedValue(ModelMapper(people(9), User));
  send.mockResolvedValue({});
  await act(() => Promise.all([picks.load(), likers.load(), matches.load()]));
  // Drops the calls of these first loads but keeps the mocked answers, so each test counts from
  // zero.
  jest.clearAllMocks();
});

it('takes out liked members at once, and brings them back to their places when the like is refused', async () => {
  const { result } = renderHook(useLikersCount);
  // Three rows are loaded and 60 - 0 - 3 = 57 are not, which makes 60 together.
  expect(result.current).toBe(60);

  let refuse = () => {};
  send.mockReturnValueOnce(
    new Promise((_, reject) => {
      refuse = () => reject(new Error());
    }),
  );
  let refused: ReturnType<typeof like> | undefined;
  act(() => {
    refused = like(2);
  });
  // The lists are loaded anew meanwhile, and still have the member.
  await act(async () => void (await picks.refetch()));
  expect([ids(picks), ids(likers)]).toEqual([
    [1, 3],
    [7, 8],
  ]);
  // Two visible rows and the 57 others.
  expect(result.current).toBe(59);
  await act(async () => {
    refuse();
    expect(await refused).toBe(false);
  });
  // Each list remembered place 1 for the member, so 2 returns between its old neighbours.
  expect([ids(picks), ids(likers), result.current]).toEqual([[1, 2, 3], [7, 2, 8], 60]);
  expect(mockAlert).toHaveBeenCalledTimes(1);

  // Somebody who likes the member, too, is a match.
  await act(async () => expect(await like(2)).toBe(true));
  // Only the successful like fetches the matches; the refused one returned before that.
  expect([ids(picks), fetchMatches.mock.calls.length]).toEqual([[1, 3], 1]);
  await act(async () => EventBus.emit('blockUserChanged', 7));
  expect([ids(likers), result.current]).toEqual([[8], 58]);
});

it('loads other picks when their time has come, and once a minute where the clocks differ', async () => {
  const { result } = renderHook(useSecondsToPicks);
  const pass = async (seconds: number) => {
    for (let i = 0; i < seconds; i += 1)
      await act(async () => {
        jest.advanceTimersByTime(1000);
        tick();
      });
  };
  pick.mockResolvedValue({ users: [], meta: { reload_time: isoIn(5) } });
  await act(() => picks.load());
  jest.clearAllMocks();
  expect(result.current).toBe(5);
  await pass(4);
  // After four ticks 5 - 4 = 1 second is left, and the picks are not due.
  expect([result.current, calls()[0]]).toEqual([1, 0]);

  // The phone is ahead: the service still names a time that has passed here.
  pick.mockResolvedValue({ users: [], meta: { reload_time: isoIn(-600) } });
  await pass(2);
  expect(calls()[0]).toBe(1);
  await pass(57);
  expect(calls()[0]).toBe(1);
  await pass(5);
  // The picks were fetched at seconds 5 and 65, since a time that has passed is replaced by now
  // plus a minute. The first tick, at second 1, only set newsAt to 61, so the likers and matches
  // were fetched once, at second 61.
  expect(calls()).toEqual([2, 1, 1]);

  // Who has scrolled on keeps all that is there.
  fetchLikers.mockResolvedValue({ users: people(21, 22), meta: { total: 62 } });
  await act(() => likers.more());
  jest.clearAllMocks();
  await pass(60);
  // These ticks cover seconds 69 to 128, and only second 121 is due for the likers.
  expect(fetchLikers.mock.calls).toEqual([[{ limit: 50, offset: 0 }]]);
});
