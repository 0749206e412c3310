/*
 * Plays purchases of locked posts on a simulated phone, from the question through the payment to
 * the opened post. The service's calls are spied on, alerts and the store are replaced, and `push`
 * is stubbed so that `opened` can list the posts that were shown. Three places hold the state:
 * `session.user` the balance, storage under `KEY` the choice to pay without a question, and
 * `ForumUpdateStore` the unlocked posts.
 */
import { act } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { ServerError } from '@/api/ServerError';
import { startWithTab } from '@/core/mainScreen/mainTabs';
import { forgetSession } from '@/core/session/forget';
import { type Id, session } from '@/core/session/state';
import { keyedService } from '@/core/testing/keyedService';
import { EventTracker } from '@/core/tracking/EventTracker';
import type { ArticleJson } from '@/models/ArticleJson';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { buttons, isOpen, pass, press, startPhone } from '@/ui/dialogs/testPhone';
import { ForumPurchaseHelper } from './ForumPurchaseHelper';
import { ForumUpdateStore } from './state/ForumUpdateStore';

jest.mock('@/core/tracking/reportEvent');
/**
 * Jest hoists the `jest.mock` calls and lets their factories use only outer names that begin with
 * `mock`. The array is touched when an alert comes, long after it was made.
 */
const mockAlerts: string[] = [];
jest.mock('@/platform/alerts', () => ({ alert: (title: string) => mockAlerts.push(title) }));
const mockStore = jest.fn();
jest.mock('@/purchase/PurchaseController', () => ({
  PurchaseController: class {
    /**
     * As a field it reads `mockStore` when a controller is created, not when the module is mocked.
     */
    showCoin = mockStore;
  },
}));

const KEY = 'forumAutomaticPayment';
const buy = jest.spyOn(ApiClient.sharedInstance(), 'purchaseArticle');
const track = jest.spyOn(EventTracker, 'trackEvent');
/** After a refusal the balance is asked for. */
const balance = jest.spyOn(ApiClient.sharedInstance(), 'fetchCoin');

let navigator: Navigator;
let push: jest.SpyInstance;
let lastId = 0;
/**
 * Each post gets a new id, so that an unlocked one, which the store remembers, can't pass for it.
 * At a price of 30, a balance of 100 pays for three and 29 for none.
 */
const lockedPost = (): ArticleJson => {
  lastId += 1;
  return { id: lastId, price: 30, locked: true, purchases_count: 4 };
};
const opened = () => push.mock.calls.map(([{ passProps }]) => passProps.post);

beforeEach(async () => {
  await storage.remove(KEY);
  navigator = await startPhone();
  // Has to follow `startPhone`, as each test spies on a navigator of its own.
  push = jest.spyOn(navigator, 'push').mockImplementation();
  // This forgets the recorded calls but not the implementations, so the usual answers are set
  // again below for tests that have replaced them.
  jest.clearAllMocks();
  mockAlerts.length = 0;
  session.user = Object.assign(new User(), { coin: 100, tabs: ['forum', 'match'] });
  balance.mockImplementation(async () => session.user?.coin ?? 0);
  // Takes the price from the balance at the time of the call: 100 becomes 70, then 40.
  buy.mockImplementation(async () => {
    const coin = (session.user?.coin ?? 0) - 30;
    return { picture: { url: '/clear.png' }, coin };
  });
});

async function open(helper: ForumPurchaseHelper, post = lockedPost()) {
  // Not awaited, since the purchase may be waiting for an answer that the test gives later.
  void helper.purchaseForum(post);
  await pass(1_000);
  return post;
}

it('buys a locked post after a question, and the next ones without, as the member has chosen', async () => {
  // Made before there is a choice, to show further down that a helper doesn't hold on to what it
  // found at its creation.
  const before = new ForumPurchaseHelper(navigator);
  const helper = new ForumPurchaseHelper(navigator);
  const post = await open(helper);
  expect(
    isOpen('Unlocking Private Post requires 30 Cat Cans. Would you like to purchase now?'),
  ).toBe(true);
  press('View Now');
  await pass(1_000);
  const unlocked = { ...post, locked: false, purchases_count: 5, picture: { url: '/clear.png' } };
  expect(opened()).toEqual([unlocked]);
  expect(ForumUpdateStore.newest(post)).toEqual(unlocked);
  expect(session.user?.coin).toBe(70);

  // A bought post opens at once, even from a list that still has it locked.
  await open(before, post);
  await open(helper);
  // Two and not three: `post` was already paid for, while the new locked post was bought without a
  // question.
  expect(buy).toHaveBeenCalledTimes(2);
  expect(opened()).toHaveLength(3);

  // The choice counts in every list, until the member makes another one.
  await open(before);
  expect(buy).toHaveBeenCalledTimes(3);
  // With this choice the question comes back, and as nobody answers it the count stays at 3.
  await storage.set(KEY, '{"auto":false}');
  await open(before);
  expect(buy).toHaveBeenCalledTimes(3);
});

it('leads to the store when the cans do not suffice, and pays by itself no more after a question', async () => {
  session.user = Object.assign(new User(), { coin: 29 });
  const balance = jest.spyOn(ApiClient.sharedInstance(), 'fetchCoin');
  balance.mockResolvedValueOnce(29).mockResolvedValueOnce(29);
  await open(new ForumPurchaseHelper(navigator));
  expect(buttons()).toEqual(['Later', 'Purchase Cans']);
  press('Purchase Cans');
  await pass(1_000);
  // Going to the store through the question turns automatic payment off. Below, where no question
  // comes, the choice stays as it was.
  expect(await storage.get(KEY)).toBe('{"auto":false}');

  await storage.set(KEY, '{"auto":true}');
  await open(new ForumPurchaseHelper(navigator));
  expect(mockStore.mock.calls).toEqual([['unlock_forum'], ['unlock_forum']]);
  expect(await storage.get(KEY)).toBe('{"auto":true}');
  expect(buy).not.toHaveBeenCalled();
});

it('opens what another phone has bought, though the cans no longer suffice', async () => {
  session.user = Object.assign(new User(), { coin: 29 });
  const look = jest.spyOn(ApiClient.sharedInstance(), 'fetchArticleById');
  // Without automatic payment the lack of cans would bring up a question, with it the store.
  // Either way the service's copy of the post, no longer locked, has to prevent that.
  for (const auto of [false, true]) {
    const post = lockedPost();
    look.mockResolvedValueOnce({ ...post, locked: false });
    await storage.set(KEY, JSON.stringify({ auto }));
    await open(new ForumPurchaseHelper(navigator), post);
  }
  expect([buttons(), mockStore.mock.calls, opened()]).toMatchObject([
    [],
    [],
    [{ locked: false }, { locked: false }],
  ]);
});

it('opens what was paid with the last cans, though the answer was lost', async () => {
  session.user = Object.assign(new User(), { coin: 30 });
  jest.spyOn(ApiClient.sharedInstance(), 'fetchCoin').mockResolvedValueOnce(0);
  const { line, operation } = keyedService((_: Id) => ({ coin: 0 }));
  buy.mockImplementation(operation as never);
  // First a payment whose answer never comes, then a request that fails without paying. For the
  // member the purchase has failed, though the 30 cans are gone.
  line.push('lost', 'cut');
  const helper = new ForumPurchaseHelper(navigator);
  const post = await open(helper);
  press('View Now');
  await pass(1_000);
  expect([session.user.coin, opened()]).toEqual([0, []]);
  // Without a stored choice the question comes again, so that there is a 'View Now' to press.
  await storage.remove(KEY);
  await open(helper, post);
  press('View Now');
  await pass(1_000);
  // A balance of 0 would otherwise lead to the store; the payment already made has to count first.
  expect(opened()).toMatchObject([{ id: post.id, locked: false }]);
  expect(mockStore).not.toHaveBeenCalled();
});

it('pays once, however often the member presses', async () => {
  const asking = new ForumPurchaseHelper(navigator);
  const first = lockedPost();
  // The second call comes before the question of the first is answered. One 'View Now' must settle
  // both and leave no other question behind.
  void asking.purchaseForum(first);
  await open(asking, first);
  press('View Now');
  await pass(1_000);
  expect(isOpen('View Private Post')).toBe(false);

  // The choice made for the first post now pays without a question, so here the two calls meet at
  // the payment itself.
  const paying = new ForumPurchaseHelper(navigator);
  const second = lockedPost();
  void paying.purchaseForum(second);
  await open(paying, second);
  expect(buy.mock.calls.map(([id]) => id)).toEqual([first.id, second.id]);
});

it('says why a purchase has failed, and changes nothing', async () => {
  // The service's own words have to reach both the member's alert and the tracked event.
  buy.mockRejectedValue(new ServerError({ message: 'This post is gone.' }));
  const post = await open(new ForumPurchaseHelper(navigator));
  press('View Now');
  await pass(1_000);
  expect(mockAlerts).toEqual(['This post is gone.']);
  expect(track).toHaveBeenCalledWith('forum_purchase_error', { error: 'This post is gone.' });
  expect([opened(), ForumUpdateStore.newest(post), session.user?.coin]).toEqual([[], post, 100]);
});

it('opens nothing over another screen or tab, and shows the next account neither choice nor picture', async () => {
  // Holds the answer back until the member has gone elsewhere.
  let answer = (_: { coin: number }) => {};
  buy.mockImplementation(
    () =>
      new Promise((resolve) => {
        answer = resolve;
      }),
  );
  await storage.set(KEY, '{"auto":true}');
  let post = lockedPost();
  // Two ways to leave during the payment: a change to the second tab, 'match', and a modal over
  // the forum.
  for (const leave of [
    () => startWithTab(1),
    () => navigator.showModal({ screen: 'views.Main' }),
  ]) {
    // Returns to the forum's tab, because the first round ends on the other one.
    startWithTab(0);
    post = await open(new ForumPurchaseHelper(navigator));
    act(leave);
    answer({ coin: 70 });
    await pass(1_000);
    expect(opened()).toEqual([]);
  }
  // The payment went through all the same, so the post is unlocked although it was not opened.
  expect(ForumUpdateStore.newest(post).locked).toBe(false);

  await forgetSession();
  // `toBe` asks for the very object that was handed in: the store has nothing left to merge into
  // it.
  expect(ForumUpdateStore.newest(post)).toBe(post);
  expect(await storage.get(KEY)).toBeNull();
});
