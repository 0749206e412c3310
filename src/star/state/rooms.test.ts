/*
 * Checks how live lists are put together from pinned, popular and ranked rooms, what loads beside
 * them, and how rooms are laid out in rows of two. The server calls are spies with small fixed
 * answers, and each room has a single character as its id, so a whole list can be compared as one
 * string. Before each test the session is forgotten and the usual answers are set again, and a
 * test overrides only those it is about.
 */
import { ApiClient } from '@/api/ApiClient';
import { forgetSession } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { mainLiveList } from './contentTypes';
import { followedOnAir, radioCampaignBanner } from './liveCompanions';
import { layOutRooms } from './roomLayout';
import { starList } from './starLists';

const client = ApiClient.sharedInstance();
const room = (id: string, fields: object = {}) =>
  Object.assign(new User(), {
    id,
    peepRoomName: id,
    peepRoomHistoryId: 1,
    roomTopic: id,
    ...fields,
  });
/**
 * "DE" makes two rooms with the ids D and E; `text` below turns rows back into such a string.
 */
const rooms = (text: string) => [...text].map((id) => room(id));
const text = (all: readonly User[]) => all.map(({ id }) => id).join('');

const hot = jest.spyOn(client, 'fetchProfessionHotStreamers');
const pins = jest.spyOn(client, 'fetchProfessionPinStreamers');
const all = jest.spyOn(client, 'fetchProfessionStreamers');
const ranking = jest.spyOn(client, 'fetchLiveStreamHourRanking');
jest.spyOn(client, 'fetchfollowingStreamers').mockResolvedValue(rooms('B'));
const campaigns = jest.spyOn(client, 'fetchRadioCampaign').mockResolvedValue([]);

const tabs = [
  { default_text: 'Popular', api: 'hot_streamer_ranking', plan_id: 3, version: 1 },
  { default_text: 'Music', category: 'music', version: 1 },
];

beforeEach(async () => {
  // Also empties the followed hosts and the banners, which register with `forgetAtLogout`, so
  // nothing is left over from the test before.
  await forgetSession();
  // Clears the recorded calls but keeps the answers, so followed hosts and campaigns need no new
  // ones here.
  jest.clearAllMocks();
  // The same tabs under each key, so that only the language of the member makes the difference.
  session.config = { radio_tab: { tabs_en: tabs, tabs_v2: tabs, tabs_ja: tabs } };
  session.user = Object.assign(new User(), { id: 1, favorLanguages: [1] });
  hot.mockResolvedValue(rooms('DE'));
  pins.mockResolvedValue(rooms('ABC'));
  all.mockResolvedValue(rooms('M'));
  ranking.mockResolvedValue({});
});

// The first two begin with the page of events.
it.each([
  ['English', 1, 'live_1', 'live_2'],
  ['Chinese', 2, 'live_1', 'live_2'],
  ['Japanese', 6, 'live_0', 'live_1'],
] as const)('knows the tabs in %s', async (_, language, main, music) => {
  session.user = Object.assign(new User(), { id: 1, favorLanguages: [language] });
  expect(mainLiveList()).toBe(main);
  // E leads the ranking and A is second. The order of the list stays ABCDE; only their
  // `hourRankIndex` becomes 1 and 2, counted from 1, and the others have none.
  ranking.mockResolvedValue({ users: [{ id: 'E' }, { id: 'A' }] as never });
  await starList(main).start();
  const { rows } = starList(main).get();
  expect(text(rows)).toBe('ABCDE');
  expect(rows.map(({ hourRankIndex }) => hourRankIndex)).toEqual([
    2,
    undefined,
    undefined,
    undefined,
    1,
  ]);
  // Pinned rooms come from a request of their own, so the popular ones are asked for without them.
  expect(hot.mock.lastCall?.[0]).toMatchObject({ plan_id: 3, exclude_pin_streamers: true });
  await starList(music).start();
  expect(all.mock.lastCall?.[0]).toMatchObject({ category: 'music' });
  expect(text(starList(music).get().rows)).toBe('M');
  // Nothing here loads the followed hosts directly; starting a live list must have done it.
  expect(text(followedOnAir.get().rows)).toBe('B');
});

it('shows the rooms without what stands beside them, and says when the rooms themselves have not come', async () => {
  pins.mockResolvedValue(undefined);
  // A ranking that never answers must not keep `start` from finishing.
  ranking.mockReturnValue(new Promise(() => {}) as never);
  const list = starList('live_1');
  await list.start();
  expect(text(list.get().rows)).toBe('DE');
  list.clear();
  // Missing pins are tolerated, but without the popular rooms the list counts as failed.
  hot.mockResolvedValue(undefined);
  await list.start();
  expect(list.get().status).toBe('failed');
});

it('shows the rooms that it knows at once, and after ten minutes loads them anew', async () => {
  jest.useFakeTimers({ now: 0 });
  const list = starList('live_1');
  await list.start();
  hot.mockResolvedValue(rooms('F'));
  const shown = async (minutes: number) => {
    jest.advanceTimersByTime(minutes * 60_000);
    // Not awaited yet, so the next line sees what the list shows before any answer arrives.
    const request = list.start();
    const atOnce = text(list.get().rows);
    await request;
    return [atOnce, text(list.get().rows)];
  };
  // The entries run in order, so the second start is ten minutes after the first load. At nine
  // minutes nothing changes; at ten the old rooms show first, then F replaces D and E while the
  // pinned ABC stay.
  expect([await shown(9), await shown(1)]).toEqual([
    ['ABCDE', 'ABCDE'],
    ['ABCDE', 'ABCF'],
  ]);
  jest.useRealTimers();
});

it('begins with the banners that were known before, also when they can’t be had anew', async () => {
  const banner = { name_id: 'spring' };
  // The first request brings the banner and the second fails; the failure must not empty the
  // store.
  campaigns.mockResolvedValueOnce([banner]).mockRejectedValueOnce(new Error());
  await starList('live_1').start();
  await starList('live_1').load();
  expect(campaigns).toHaveBeenCalledTimes(2);
  expect(radioCampaignBanner.get()).toEqual([banner]);
});

it('shows recommended hosts in their rooms when they have one', async () => {
  const tab = { default_text: 'Help', category: 'user_support', version: 1 };
  session.config = { radio_tab: { tabs_en: [tab] } };
  const recommended_by = { id: 9, name: 'Ann' };
  jest.spyOn(client, 'fetchRecommendedSreamers').mockResolvedValue([
    { recommended_streamer: { id: 5, name: 'Bo' }, recommended_by },
    { recommended_streamer: { id: 6, name: 'Cy' }, recommended_by },
  ]);
  // Bo's id matches this room, so his row gains its name. Cy has no room and appears with his own
  // data.
  all.mockResolvedValue([Object.assign(room('5'), { id: 5 })]);
  await starList('live_1').start();
  expect(starList('live_1').get().rows).toMatchObject([
    { id: 5, peepRoomName: '5', recommendedBy: { name: 'Ann' } },
    { id: 6, name: 'Cy', recommendedBy: { name: 'Ann' } },
  ]);
});

const pinned = (ids: string, fields = {}) =>
  [...ids].map((id) => room(id, { isPinned: true, ...fields }));
it.each([
  ['nothing pinned', [], true, ' / DEFG / HI'],
  ['an even number', pinned('AB'), true, 'AB / DEFG / HI'],
  ['an odd number takes a neighbour', pinned('ABC'), true, 'ABCD / EFGH / I'],
  ['one alone takes a neighbour', pinned('A'), false, 'AD /  / EFGHI'],
  ['one on the whole width', pinned('A', { isSuperPinStreamer: true }), false, 'A /  / DEFGHI'],
])('lays out %s', (_, top, hasBelt, expected) => {
  const { pinned, belt, rest } = layOutRooms([...top, ...rooms('DEFGHI')], hasBelt);
  expect([pinned, belt, rest].map(text).join(' / ')).toBe(expected);
});
