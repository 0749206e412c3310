/*
 * Checks when `greet` shows a dialog and which one, with occasions that only record being asked.
 * The mocked lists start empty, and the tests fill them in place, so `greet` sees the same
 * objects. Lists, selected tab and member carry over from test to test, which makes their order
 * matter. Fake time steps over the calm delay of two seconds and the pause of a minute.
 */
import { EventBus } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { changeTab } from '@/core/mainScreen/mainTabs';
import type { Occasion } from '@/core/mainScreen/Occasion';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { onAppReturn } from '@/platform/appState';
import type { Navigator, NavigatorEvent } from '@/platform/navigator/types';
import { gifts, matchOccasions, occasions, tabGifts, tabOccasions, urgent } from '../occasions';
import { askForStars } from '../occasions/rating';
import { greet } from './greet';

jest.mock('../occasions', () => ({
  occasions: [],
  tabOccasions: { ollive: [] },
  tabGifts: { ollive: [] },
  gifts: new Set(),
  urgent: new Set(),
  matchOccasions: { GoodMatch: [], EndMatch: [] },
}));
// `greet` calls this only when the question is due, so a recorded call means that the delay has
// run out.
jest.mock('../occasions/rating', () => ({ askForStars: jest.fn(() => async () => false) }));
jest.mock('@/platform/appState', () => ({ onAppReturn: jest.fn() }));

/** The member is back on the tabs. */
let appear = () => {};
const navigator = {
  // Keeps the latest listener, so that a test can play the return to the tabs through `appear`.
  listen(hear: (event: NavigatorEvent) => void) {
    appear = () => hear({ type: 'didAppear' });
    return { remove() {} };
  },
} as unknown as Navigator;

it('tells one thing each time that a member comes in, and nothing during a call', async () => {
  jest.useFakeTimers();
  let comeBack = () => {};
  jest.mocked(onAppReturn).mockImplementation((listener) => {
    comeBack = listener;
    return { remove: () => {} };
  });
  const told: string[] = [];
  const waiting = new Set(['reward', 'survey', 'pearls', 'hosts', 'cans', 'rating', 'gift']);
  const tell =
    (what: string): Occasion =>
    async () => {
      // Each thing can be told once; after that it answers false, and `greet` goes on to the next
      // in the list.
      if (!waiting.delete(what)) return false;
      told.push(what);
      return true;
    };
  // The failing occasion stands first to show that an error counts as nothing to tell: 'reward'
  // still comes.
  (occasions as Occasion[]).push(
    () => Promise.reject(new Error('offline')),
    tell('reward'),
    tell('survey'),
  );
  const gift = tell('gift');
  (tabOccasions.ollive as Occasion[]).push(tell('pearls'), tell('hosts'), gift);
  (gifts as Set<Occasion>).add(gift);
  (matchOccasions.GoodMatch as Occasion[]).push(tell('cans'), tell('rating'));
  session.user = Object.assign(new User(), { tabs: ['match', 'ollive'] });
  const screen = new MainScreen(navigator);
  greet(screen);
  // Waits just as long as the calm delay, then hands over what was told and empties the list for
  // the next step.
  const after = async (happen = () => {}) => {
    happen();
    await jest.advanceTimersByTimeAsync(2_000);
    return told.splice(0);
  };
  expect(await after()).toEqual(['reward']);
  session.callState = session.CallState.Calling;
  expect(await after(comeBack)).toEqual([]);
  session.callState = session.CallState.None;
  // A member who moves on at once is left alone.
  changeTab('ollive');
  changeTab('match');
  expect(await after()).toEqual([]);
  // 'pearls' comes only seconds after 'reward', because the return during the call has already
  // reset the pause.
  changeTab('ollive');
  expect(await after()).toEqual(['pearls']);
  expect(await after(comeBack)).toEqual(['survey']);
  changeTab('match');
  changeTab('ollive');
  // 'survey' has just started the pause, so 'hosts' is passed over, though it stands earlier in
  // the list; gifts are exempt.
  expect(await after()).toEqual(['gift']);
  changeTab('match');
  changeTab('ollive');
  expect(await after()).toEqual([]);
  // With the minute over, 'hosts' may come at last.
  jest.advanceTimersByTime(60_000);
  changeTab('match');
  changeTab('ollive');
  expect(await after()).toEqual(['hosts']);
  // A match resets the pause, so 'cans' need not wait a minute after 'hosts'.
  EventBus.emit('GoodMatch');
  expect(await after()).toEqual(['cans']);
  EventBus.emit('EndMatch', 40);
  expect(await after()).toEqual([]);
  EventBus.emit('GoodMatch');
  expect(await after()).toEqual(['rating']);
  screen.close();
  jest.useRealTimers();
});

it('looks again for what is given only today', async () => {
  jest.useFakeTimers();
  const give = jest.fn<Promise<boolean>, []>();
  give.mockRejectedValueOnce(new Error('offline')).mockResolvedValue(true);
  // Nine is more than the list holds, so `give` replaces all that the test before left there.
  (occasions as Occasion[]).splice(0, 9, give);
  (gifts as Set<Occasion>).add(give);
  greet(new MainScreen(navigator));
  await jest.advanceTimersByTimeAsync(60_000);
  // The failed try at two seconds is not repeated by the clock; it takes a change of tab.
  expect(give).toHaveBeenCalledTimes(1);
  changeTab('ollive');
  await jest.advanceTimersByTimeAsync(2_000);
  expect(give).toHaveBeenCalledTimes(2);
  changeTab('match');
  await jest.advanceTimersByTimeAsync(2_000);
  // Given two seconds ago, it is now the last thing shown, and that is held back during the pause
  // even if it is a gift.
  expect(give).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

it('offers nothing to members who have followed a link, but tells them what is urgent, and gives on a tab only with its first picture', async () => {
  jest.useFakeTimers();
  const [tell, give] = [jest.fn(async () => true), jest.fn(async () => true)];
  const warn = jest.fn(async () => false);
  (occasions as Occasion[]).splice(0, 9, tell, warn);
  (urgent as Set<Occasion>).add(warn);
  (tabGifts.ollive as Occasion[]).push(give);
  const told = () => [tell.mock.calls.length, give.mock.calls.length];
  changeTab('match');
  const screen = new MainScreen(navigator);
  greet(screen);
  EventBus.emit('LinkFollowed');
  changeTab('ollive');
  // The dialog due at two seconds falls within the minute after the link, so of the two occasions
  // only the urgent one is asked.
  await jest.advanceTimersByTimeAsync(59_000);
  expect(warn).toHaveBeenCalledTimes(1);
  expect(told()).toEqual([0, 0]);
  // The minute is now over, but its end sets off nothing by itself.
  await jest.advanceTimersByTimeAsync(1_000);
  expect(told()).toEqual([0, 0]);
  appear();
  // The gift is asked for in the same instant, without moving the clock: gifts of a tab skip the
  // calm delay.
  expect(told()).toEqual([0, 1]);
  screen.close();
  jest.useRealTimers();
});

it('asks nobody how they like the app who has just reported the partner of a match', async () => {
  jest.useFakeTimers();
  const screen = new MainScreen(navigator);
  greet(screen);
  EventBus.emit('ActivityEnded', 'end_matchcall');
  await jest.advanceTimersByTimeAsync(4_000);
  EventBus.emit('PartnerReported');
  // Eight seconds in all, well past the five at which the question would have come had the report
  // not dropped it.
  await jest.advanceTimersByTimeAsync(4_000);
  expect(askForStars).not.toHaveBeenCalled();
  EventBus.emit('ActivityEnded', 'end_profileview');
  await jest.advanceTimersByTimeAsync(5_000);
  expect(askForStars).toHaveBeenCalledWith('end_profileview');
  screen.close();
  jest.useRealTimers();
});
