/*
 * Checks which tabs useStarPages shows, how the open page changes and when the visitors count as
 * seen. The service is replaced by spies on the shared client, and pagesFor puts a fresh user into
 * the session for each rendered hook. The unread counts are loaded before each case, so three
 * visitors are waiting when the hook first runs.
 */
import { act, renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { loadUnreadNotificationCount } from '@/core/mainScreen/unreadCounts';
import { wantedStarList } from '@/core/mainScreen/wantedStarList';
import { changeUser } from '@/core/session/member';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import { starList } from '../../state/starLists';
import { useStarPages } from './useStarPages';

const client = ApiClient.sharedInstance();
const clear = jest.spyOn(client, 'clearWhoViewsUUnreadCount');
const all = { enabled: true };
const four = ['all', 'nearby', 'recommend', 'whoViewsU'];

function pagesFor(fields: Partial<User>) {
  // The session must have the user before the hook renders, because the first page is derived from
  // it. Fields are spread last, so a case can replace starNearbyConfig.
  session.user = Object.assign(new User(), { id: 1, starNearbyConfig: all, ...fields });
  const reports: string[] = [];
  const { result } = renderHook(() => useStarPages((from, to) => reports.push(`${from} ${to}`)));
  return { result, reports };
}

beforeAll(() => loadStrings('en'));
beforeEach(async () => {
  jest.spyOn(client, 'fetchNotificationUnreadCountV2').mockResolvedValue({ unread_count: 0 });
  jest.spyOn(client, 'chatUnreadCount').mockResolvedValue({ friend: 0, other: 0 });
  const visitors = { who_views_you_unread_count: 3 };
  jest.spyOn(client, 'tabUnreadCount').mockResolvedValue(visitors);
  // The request to clear fails here, and the mark is still expected to go. The reset also drops
  // calls counted in an earlier case.
  clear.mockReset().mockRejectedValue(new Error('offline'));
  await loadUnreadNotificationCount();
});

it.each([
  { given: undefined, shown: ['All', 'Nearby'] },
  { given: ['lead', 'somethingNew', 'all'], shown: ['Leads', 'All'] },
  { given: ['somethingNew'], shown: ['All'] },
  { given: four, nearby: {}, shown: ['All'] },
])('shows $shown of $given', ({ given, nearby = all, shown }) => {
  const { result } = pagesFor({ indexPagingConfig: given, starNearbyConfig: nearby });
  expect(result.current.tabs.map(({ label }) => label)).toEqual(shown);
});

it('changes the page at once, and takes the visitors as seen only where they are', async () => {
  const { result, reports } = pagesFor({
    indexPagingConfig: four,
    membership: { is_premium: true, is_star_premium: true },
  });
  // A function, since each render replaces result.current.
  const news = () => result.current.tabs.map((tab) => tab.news);
  act(() => result.current.turnTo(1));
  expect([result.current.open, news()]).toEqual(['nearby', [false, false, false, 3]]);
  expect(clear).not.toHaveBeenCalled();

  // The list lacks visitors who came after it was loaded.
  const load = jest.spyOn(client, 'fetchWhoViewsUList').mockResolvedValue([]);
  // Makes the list ready, as only a ready one is fetched again. This is the first of the two loads
  // counted below.
  await starList('whoViewsU').start();
  // Asks for the page by name, as code outside the tab would, and not by its place.
  act(() => wantedStarList.set('whoViewsU'));
  expect([result.current.open, news()]).toEqual(['whoViewsU', [false, false, false, false]]);
  expect([clear, load].map((call) => call.mock.calls.length)).toEqual([1, 2]);
  expect([wantedStarList.get(), reports]).toEqual([undefined, ['all nearby', 'nearby whoViewsU']]);
});

it('marks what a member without the membership has not looked at', () => {
  const { result } = pagesFor({ indexPagingConfig: four });
  const news = () => result.current.tabs.map((tab) => tab.news);
  // 'nearby' is teased and not yet seen, 'recommend' is not teased, and for visitors the count
  // comes before the mark.
  expect(news()).toEqual([false, true, false, 3]);
  act(() => result.current.turnTo(1));
  act(() => result.current.turnTo(3));
  // A masked list shows no visitors.
  expect([news(), clear.mock.calls]).toEqual([[false, false, false, 3], []]);
  // The service has removed the open page.
  act(() => changeUser({ indexPagingConfig: ['nearby', 'all'] }));
  // The open page was 'whoViewsU', so the first of the remaining pages takes over.
  expect(result.current.open).toBe('nearby');
});
