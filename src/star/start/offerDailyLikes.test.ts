/*
 * Checks when the daily picks are requested, with fake timers and a hand-driven app state. The
 * steps build on one another, since a single offerDailyLikes() keeps its lock and the last state
 * throughout. asksAfter() plays a row of states, lets the delay of two seconds pass and counts the
 * requests.
 */
import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import { User } from '@/models/User';
import { onAppState, type PhoneState } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';
import { offerDailyLikes } from './offerDailyLikes';

jest.mock('@/platform/appState', () => ({ appState: () => 'active', onAppState: jest.fn() }));

const pick = jest.spyOn(ApiClient.sharedInstance(), 'dailyPick');

it('offers the picks after a return from elsewhere, and never two at once', async () => {
  jest.useFakeTimers();
  session.user = Object.assign(new User(), { enableFemaleDailyPicks: true });
  let change: (state: PhoneState) => void = () => {};
  jest.mocked(onAppState).mockImplementation((listener) => {
    change = listener;
    return { remove: () => {} };
  });
  const push = jest.fn();
  offerDailyLikes(new MainScreen({ push } as unknown as Navigator));
  const asksAfter = async (...states: PhoneState[]) => {
    pick.mockClear();
    for (const state of states) change(state);
    await jest.advanceTimersByTimeAsync(2000);
    return pick.mock.calls.length;
  };

  pick.mockRejectedValueOnce(new Error('offline'));
  // No state has changed: this request comes from the start itself. Its failure frees the lock, or
  // the return below could not ask again.
  expect(await asksAfter()).toBe(1);
  // Something of the system lay above the app, which is no return.
  expect(await asksAfter('inactive', 'active')).toBe(0);
  pick.mockResolvedValueOnce({ users: [{ id: 1, name: 'Mina' }] });
  // Here the state just before 'active' is 'background', so it counts.
  expect(await asksAfter('inactive', 'background', 'active')).toBe(1);
  expect(await asksAfter('background', 'active')).toBe(0);
  expect(push).toHaveBeenCalledTimes(1);

  // The screen calls this when it goes, which allows the next offer.
  push.mock.calls[0][0].passProps.unmount();
  pick.mockResolvedValueOnce({ users: [] });
  expect(await asksAfter('background', 'active')).toBe(1);
  // An empty answer keeps the lock, so a further return asks nothing.
  expect(await asksAfter('background', 'active')).toBe(0);
  jest.useRealTimers();
});
