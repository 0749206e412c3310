/*
 * Runs the opening functions against the real navigator and tabs, and compares the selected tab
 * and the open screens with what is expected. Each test starts with an editor above the main
 * screen. The alert is replaced so that a test can press its buttons, and one test also replaces
 * the clock. `session` is shared, so tests that put it into a match or a call set it back
 * themselves.
 */
import { renderHook } from '@testing-library/react';
import { selectedTab, startWithTab } from '@/core/mainScreen/mainTabs';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import * as alerts from '@/platform/alerts';
import { getLayers, startSingleScreen, topNavigator } from '@/platform/navigator/navigator';
import { layTab, openScreen, openTab } from './opening';
import { useUnsaved } from './unsaved';

/**
 * Shows nothing and returns at once, so a question stays open until `answer` is called.
 */
const asked = jest.spyOn(alerts, 'alert').mockReturnValue();
/**
 * Presses a button of the latest alert, whose third argument is the list of buttons: 0 agrees to
 * leave the text, 1 stays.
 */
const answer = (place: number) => asked.mock.lastCall?.[2]?.[place]?.onPress?.();
/**
 * The screens of all stacks in one list, from the lowest to the top one.
 */
const opened = () =>
  getLayers().stacks.flatMap(({ entries }) => entries.map(({ options }) => options.screen));
const at = () => [selectedTab(), ...opened()];
/**
 * `as never` allows a bare name where the types may ask for more options.
 */
const open = (screen: string) => openScreen({ screen } as never);

let main: ReturnType<typeof topNavigator>;

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  asked.mockClear();
  session.user = Object.assign(new User(), { tabs: ['match', 'forum'] });
  startWithTab(0);
  startSingleScreen({ screen: 'views.Main' });
  // Taken while `views.Main` is on top, before the editor is pushed.
  main = topNavigator();
  open('views.Editor');
});

it('closes what a member writes on only when they agree, and opens everything else above it', () => {
  let text = 'Hello';
  // The function reads `text` anew at each call, so emptying the variable later ends the writing
  // without another render.
  const editor = renderHook(() => useUnsaved(() => text !== ''));
  const then = jest.fn();
  // Because of the unsaved text this changes only the tab beneath; the editor stays open.
  layTab('forum', main);
  open('views.Post');
  expect(at()).toEqual(['forum', 'views.Main', 'views.Editor', 'views.Post']);

  // The question comes first: after a refusal the tab and the screens are as before and `then` has
  // not run.
  openTab('match', main, then);
  answer(1);
  expect([...at(), then.mock.calls.length]).toEqual([
    'forum',
    'views.Main',
    'views.Editor',
    'views.Post',
    0,
  ]);
  answer(0);
  expect([...at(), then.mock.calls.length]).toEqual(['match', 'views.Main', 1]);

  // With nothing written there is no second question: the number of alerts stays 1.
  text = '';
  open('views.Editor');
  openTab('forum', main);
  expect([...at(), asked.mock.calls.length]).toEqual(['forum', 'views.Main', 1]);
  editor.unmount();
});

it('covers no match, and opens the last screen that was asked for afterwards', () => {
  jest.useFakeTimers();
  session.callState = session.CallState.Matching;
  open('views.Post');
  // The second request clears the timer of the first, so only `views.Profile` is still waiting.
  open('views.Profile');
  // Ten rounds of 500 ms, and each finds the match still going on, so the two screens remain
  // alone.
  jest.advanceTimersByTime(5_000);
  expect([opened().length, getLayers().notices.length]).toEqual([2, 1]);
  session.callState = session.CallState.None;
  jest.advanceTimersByTime(5_000);
  expect(opened()).toEqual(['views.Main', 'views.Editor', 'views.Profile']);
  jest.useRealTimers();
});

it('takes no call away, and says why its tab can not be seen', () => {
  session.callingViewOpened = true;
  const then = jest.fn();
  openTab('forum', main, then);
  // Set back before the expectations, so that a failing one does not leave a call open for other
  // tests.
  session.callingViewOpened = false;
  // The tab has changed beneath the call, but no screen was closed and `then` did not run.
  expect(at()).toEqual(['forum', 'views.Main', 'views.Editor']);
  expect([getLayers().notices.length, then.mock.calls.length]).toEqual([1, 0]);
});
