/*
 * Tests the shared lists from outside, through `starList`, the change functions and the events,
 * with the client's requests replaced by spies. Unless a test says otherwise, `fetchProfession`
 * answers with 36 members whose ids start at 100 plus the offset, so an id tells which page it
 * came from. The lists and wishes live in module state, so each test begins by forgetting the
 * session and signing in as member 1.
 */
import { ApiClient } from '@/api/ApiClient';
import { Constants } from '@/core/Constants';
import { EventBus } from '@/core/EventBus';
import { forgetSession } from '@/core/session/forget';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { storage } from '@/platform/storage';
import type { ContentType } from './contentTypes';
import { renewPresence } from './presence';
import { changeMember, removeMember, starList } from './starLists';
import { changeWishes } from './wishes';

const client = ApiClient.sharedInstance();
const member = (fields: object) => Object.assign(new User(), fields);
/**
 * Ids run on from the first: `members(100)` holds 100 to 135.
 */
const members = (from: number, count = 36) =>
  Array.from({ length: count }, (_, i) => member({ id: from + i, profilePicture: {} }));

const online = jest.spyOn(client, 'fetchProfession');
const visitors = jest.spyOn(client, 'fetchWhoViewsUList');
const ids = (contentType: ContentType) =>
  starList(contentType)
    .get()
    .rows.map(({ id }) => id);
const offsets = () => online.mock.calls.map(([{ offset }]) => offset);

const signIn = (fields: object = {}) => {
  session.user = member({ id: 1, languages: [1], ...fields });
};

beforeEach(async () => {
  await forgetSession();
  // This forgets the recorded calls but not the implementations, so the usual answer of `online`
  // is set again for tests that follow one that replaced it.
  jest.clearAllMocks();
  online.mockImplementation(async ({ offset = 0 }) => [members(100 + offset), {}]);
  signIn();
});
afterEach(() => jest.useRealTimers());

it('asks again for whatever was refused, and misses nobody', async () => {
  const list = starList('starAll');
  online.mockRejectedValueOnce(new Error('offline'));
  expect(await list.start()).toBe(false);
  expect(list.get().status).toBe('failed');
  await list.load();
  online.mockRejectedValueOnce(new Error('offline'));
  expect(await list.more()).toBe(false);
  await list.more();
  // Each refused offset is asked for again. The second page starts at 33 although the first had 36
  // rows, so the pages overlap: 100 to 135 and 133 to 168 make 69 different members, not 72.
  expect(offsets()).toEqual([0, 0, 33, 33]);
  expect(ids('starAll')).toHaveLength(69);
});

it('sends the filter within its bounds, with the languages of the member until they choose some', async () => {
  // Both ages lie outside the bounds, so 15 is sent as 17 and 60 as 55. The empty languages give
  // way to the member's own, `[1]`.
  const stored = { filterOrientation: 3, filterAgeMin: 15, filterAgeMax: 60, filterLanguages: [] };
  await storage.set(Constants.STAR_FILTER_KEY, JSON.stringify(stored));
  await starList('starNearby').start();
  expect(online.mock.calls[0]?.[0]).toMatchObject({
    orientation: 3,
    favor_age_min: 17,
    favor_age_max: 55,
    favor_languages: [1],
    sort_by_distance: true,
  });
  await storage.remove(Constants.STAR_FILTER_KEY);
});

it('is shown again without a request until it is ten minutes old, and keeps its rows meanwhile', async () => {
  jest.useFakeTimers({ now: 0 });
  const list = starList('starAll');
  await list.start();
  const shownAfter = async (seconds: number) => {
    jest.advanceTimersByTime(seconds * 1000);
    const request = list.start();
    // Checked before the request is awaited: the old rows must still be there while new ones are
    // loading.
    expect(list.get().rows).not.toHaveLength(0);
    await request;
    return online.mock.calls.length;
  };
  jest.advanceTimersByTime(500_000);
  await list.load();
  // The first start and the `load` at 500 seconds make two requests. At 599 seconds the rows are
  // still shown as they are, at 600 they are asked for again, and at 601 the new ones are fresh.
  // So `load` did not restart the ten minutes.
  expect([await shownAfter(99), await shownAfter(1), await shownAfter(1)]).toEqual([2, 3, 3]);
  // Members for a host change all the time.
  signIn({ isAngel: true });
  const callable = jest.spyOn(client, 'fetchAngelTargetOnline').mockResolvedValue(members(5, 2));
  await list.start();
  // A second start straight after the first asks again, since the ten minutes don't hold for a
  // host's list.
  await list.start();
  expect(callable).toHaveBeenCalledTimes(2);
});

it('leaves out who is blocked, also while a page with them is on its way', async () => {
  const list = starList('starAll');
  // Not awaited yet, so that 100 is blocked before the page arrives, and 101 only once it is in
  // the list.
  const request = list.start();
  EventBus.emit('blockUserChanged', 100);
  await request;
  EventBus.emit('blockUserChanged', 101);
  expect(ids('starAll')[0]).toBe(102);
});

it('counts no promoted members when it asks for the next page', async () => {
  signIn({ promoteUsersConfig: { enabled: true } });
  // Member 100 is both promoted and in the first page, and must be listed once. The answer has 39
  // rows, yet the next offset is still 33, as without promoted members.
  const promoted = [...members(7, 2), ...members(100, 1)].map((one) =>
    Object.assign(one, { isPromoted: true }),
  );
  jest.spyOn(client, 'fetchPromoteUserList').mockResolvedValue(promoted);
  await starList('starAll').start();
  await starList('starAll').more();
  expect(offsets()).toEqual([0, 33]);
  expect(ids('starAll').slice(0, 4)).toEqual([7, 8, 100, 101]);
});

it('hears no late answer to an older filter', async () => {
  let answerOld = (_: [User[], undefined]) => {};
  // Keeps the first request open until `answerOld` is called. Only this one call is held; the next
  // gets the usual answer.
  online.mockImplementationOnce(() => new Promise((resolve) => (answerOld = resolve)));
  const old = starList('starAll').start();
  // Lets the old start get as far as its request. Otherwise the new start could be the one to take
  // the answer that is held back.
  await new Promise((resolve) => setTimeout(resolve));
  changeWishes({
    wantTarget: 'soul_companion',
    voiceTypes: ['deep', 'husky', 'comforting', 'sweet'],
  });
  // Four voices were chosen, but only the first three are kept.
  expect(await storage.get(Constants.VOICE_TYPE_KEY)).toBe('["deep","husky","comforting"]');
  await starList('starAll').start();
  answerOld([members(900), undefined]);
  // The overtaken start resolves with false, and its member 900 never reaches the rows.
  expect(await old).toBe(false);
  expect(ids('starAll')[0]).toBe(100);
  expect(online.mock.lastCall?.[0]).toMatchObject({ target_label: 'soul_companion' });
});

it('leaves nothing to the next member', async () => {
  visitors.mockResolvedValueOnce(members(3, 2)).mockResolvedValueOnce(members(8, 1));
  await starList('whoViewsU').start();
  await forgetSession();
  // The rows are gone before anybody else signs in, not only once the next answer replaces them.
  expect(starList('whoViewsU').get().rows).toEqual([]);
  signIn({ id: 2 });
  await starList('whoViewsU').start();
  expect(ids('whoViewsU')).toEqual([8]);
});

it('changes a member wherever they are listed, and nothing else about them', async () => {
  const known = { id: 100, likedByOther: true, isFree: true, angelPricePerMin: 20 };
  online.mockResolvedValue([[member(known)], {}]);
  visitors.mockResolvedValue([member(known)]);
  await Promise.all([starList('starAll').start(), starList('whoViewsU').start()]);
  changeMember(100, { liked: true });
  EventBus.emit('StarStateChanged', { type: 'price_change', id: 100, angelPricePerMin: 30 });
  // Last seen 290 seconds ago, which still counts as online.
  jest.spyOn(client, 'fetchUserStatus').mockResolvedValue({ 100: Date.now() - 290_000 });
  await renewPresence(starList('starAll'));
  const changed = { ...known, liked: true, angelPricePerMin: 30 };
  // Both lists have the like and the new price, while the other fields are as before. Presence was
  // renewed for 'starAll' alone, so `online` is expected only there.
  expect(starList('whoViewsU').get().rows).toEqual([expect.objectContaining(changed)]);
  expect(starList('starAll').get().rows).toEqual([
    expect.objectContaining({ ...changed, online: true }),
  ]);
  expect(starList('starAll').get().rows[0]?.displayIntro).toBeDefined();
  // The id is a string here and a number in the rows, and must match all the same.
  removeMember('100');
  expect([...ids('starAll'), ...ids('whoViewsU')]).toEqual([]);
});
