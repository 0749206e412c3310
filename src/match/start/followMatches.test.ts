/*
 * Checks how `followMatches` answers the steps of a match. One registration, made before the
 * tests, serves them all: `announce` sends a step, and the fake `matching` records what came of
 * it. Time is faked, because a nickname may hold a match back for up to three seconds. The last
 * two tests turn to members without nicknames and to the view of the wait.
 */
import { renderHook } from '@testing-library/react';
import { ApiClient } from '@/api/ApiClient';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { startWithTab } from '@/core/mainScreen/mainTabs';
import { takeRoomStep } from '@/core/session/liveRoom';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { Mate } from '@/models/Mate';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { announce } from '../state/matchSteps';
import { useWaitingView } from '../state/waitingView';
import type { followMatches as Follow, Matching } from './followMatches';

const navigator = { dismissInAppNotification: jest.fn() } as unknown as Navigator;
/**
 * Shared by the tests, so `enterMatch` is cleared before each. `isBGWaiting` says false unless a
 * test overrides it.
 */
const matching = {
  enterMatch: jest.fn<void, Parameters<Matching['enterMatch']>>(),
  retry: jest.fn(),
  isBGWaiting: jest.fn(() => false),
  happen: jest.fn(),
};
const askName = jest.spyOn(ApiClient.sharedInstance(), 'fetchRandomNickname');

beforeAll(async () => {
  await loadStrings('en');
  // The order of `tabs` explains the rows' numbers: 0 is the forum, where a member counts as busy,
  // and 1 the match tab, where only a live room makes them so.
  session.user = Object.assign(new User(), {
    tabs: ['forum', 'match'],
    backgroundWaitingConfig: { enabled: true },
    enableMatchRandomNickname: true,
  });
  const { followMatches }: { followMatches: typeof Follow } = await import('./followMatches');
  followMatches(new MainScreen(navigator), matching);
});

beforeEach(() => {
  jest.useFakeTimers();
  matching.enterMatch.mockClear();
});
afterEach(() => jest.useRealTimers());

it.each<
  [
    string,
    { tab: number; live?: boolean; name: () => Promise<{ name?: string }>; waits: number },
    [string, boolean],
  ]
>([
  [
    'at once when the name is there',
    { tab: 1, name: async () => ({ name: 'Blue Fox' }), waits: 0 },
    ['Blue Fox', false],
  ],
  [
    'after a question when a live room is open',
    { tab: 1, live: true, name: async () => ({}), waits: 0 },
    ['', true],
  ],
  [
    'without a name when there is none',
    { tab: 0, name: () => Promise.reject(new Error('-')), waits: 0 },
    ['', true],
  ],
  [
    'after three seconds in any case',
    { tab: 0, name: () => new Promise(() => {}), waits: 3000 },
    ['', true],
  ],
])('enters a match %s', async (_, { tab, live = false, name, waits }, [nickname, isBusy]) => {
  startWithTab(tab);
  takeRoomStep(live ? 'join' : 'end');
  askName.mockImplementationOnce(name);
  const mate = Object.assign(new Mate(), { id: 7, user: new User() });
  announce('onMatchSuccess', mate);
  // The 3000 row stops at 2999 ms, when the match must still wait, and the next millisecond ends
  // the wait. The other rows only need their pending promises to run.
  if (waits) await jest.advanceTimersByTimeAsync(waits - 1);
  expect(matching.enterMatch).not.toHaveBeenCalled();
  await jest.advanceTimersByTimeAsync(1);
  expect(matching.enterMatch).toHaveBeenCalledWith(mate, isBusy, navigator);
  expect(mate.user?.randomNickname).toBe(nickname);
});

it('does not wait for a nickname where none are shown', async () => {
  // Stays off for the rest of the file. The request below never answers, so entering at 0 ms
  // proves that nobody waits for it.
  Object.assign(session.user ?? {}, { enableMatchRandomNickname: false });
  askName.mockImplementation(() => new Promise(() => {}));
  announce('onMatchSuccess', new Mate());
  await jest.advanceTimersByTimeAsync(0);
  expect(matching.enterMatch).toHaveBeenCalled();
});

it('shows the wait over all tabs, unless the member has left it to the background', () => {
  const isUp = () => {
    const { result, unmount } = renderHook(useWaitingView);
    unmount();
    return result.current;
  };
  announce('onMatchStart');
  expect(isUp()).toBe(true);
  // True for one call only. The view is up by now, so this also shows that the step takes it down.
  matching.isBGWaiting.mockReturnValueOnce(true);
  announce('onMatchStart');
  expect(isUp()).toBe(false);
});
