import { act, fireEvent, render, screen } from '@testing-library/react';
import { useEffect, useState } from 'react';
import { Text } from 'react-native';
import { Constants } from '@/core/Constants';
import type { MainScreen } from '@/core/mainScreen/MainScreen';
import { session } from '@/core/session/state';
import { loadStrings } from '@/i18n/Strings';
import { User } from '@/models/User';
import type { Navigator } from '@/platform/navigator/types';
import { storage } from '@/platform/storage';
import { type StartStep, startSteps } from '../startSteps';
import { tabPages } from '../tabPages';

// Empty lists keep the real start steps out; the second test fills `startSteps` with its own.
jest.mock('../startSteps', () => ({ firstSteps: [], startSteps: [] }));

jest.mock(
  'react-native-safe-area-context',
  () => jest.requireActual('react-native-safe-area-context/jest/mock').default,
);

/**
 * Records when a page's effects start and end, in order across all pages.
 */
const heard: string[] = [];
/**
 * Gets a name at every drawing of a page, so needless drawings show up.
 */
const drawn: string[] = [];

/**
 * The count is state that only a page kept in memory can preserve, and pressing the text raises
 * it.
 */
function Page({ name }: { name: string }) {
  const [count, setCount] = useState(0);
  drawn.push(name);
  useEffect(() => {
    heard.push(`${name} works`);
    return () => void heard.push(`${name} rests`);
  }, [name]);
  return (
    <Text onPress={() => setCount(count + 1)}>
      {name} {count}
    </Text>
  );
}

/**
 * Has the shape of a dynamic import, a promise of a module with a `default`, because the view
 * loads its pages that way.
 */
const page = (name: string) => async () => ({ default: () => <Page name={name} /> });
Object.assign(tabPages, { match: page('Match page'), message: page('Chat page') });

const steps = startSteps as StartStep[];

/**
 * The user and the texts must be in place before the view is drawn, as its tabs come from them.
 * The empty `act` lets waiting promises settle, so that loaded pages are there on return.
 */
async function open(tabs: string[], routerData?: string) {
  heard.length = 0;
  session.user = Object.assign(new User(), { tabs });
  await loadStrings('en');
  const { default: MainView } = await import('./MainView');
  const view = render(<MainView navigator={{} as Navigator} routerData={routerData} />);
  await act(async () => {});
  return view;
}

const tab = (name: string) => screen.getByRole('tab', { name });

it('opens the page of the pressed button, also behind a tab that has none', async () => {
  // Places count every tab, also one without a page: `online-game` is 0, `match` 1 and `message`
  // 2. So `'1'` selects the button named Random, and pressing Chat later stores `'2'`.
  const { unmount } = await open(['online-game', 'match', 'message'], '1');
  expect(screen.getByRole('tab', { selected: true })).toBe(tab('Random'));
  // Raises the count to 1, by which the page is recognised after the member has been on another
  // tab.
  fireEvent.click(await screen.findByText('Match page 0'));

  fireEvent.click(tab('Chat'));
  expect(await screen.findByText('Chat page 0')).toBeTruthy();
  expect(await storage.get(Constants.SEGMENT_KEY)).toBe('2');

  // Drops the drawings so far, so that the list holds only what the return to the first tab
  // causes.
  drawn.length = 0;
  fireEvent.click(tab('Random'));
  await act(async () => {});
  // It may have missed something; the other has not changed.
  expect(drawn).toEqual(['Match page']);
  const isHidden = (text: string) =>
    Boolean(screen.getByText(text).closest('[style*="display: none"]'));
  // The count is still 1, so the page was hidden and not built anew. The chat page stays in the
  // tree as well, only not displayed.
  expect([isHidden('Match page 1'), isHidden('Chat page 0')]).toEqual([false, true]);
  unmount();
  // Leaving a tab ends its effects and coming back starts them again. At the end only the match
  // page has something to stop, since the chat page was already at rest.
  expect(heard).toEqual([
    'Match page works',
    'Match page rests',
    'Chat page works',
    'Chat page rests',
    'Match page works',
    'Match page rests',
  ]);
});

it('starts every step whatever happens to the others, and ends what they began', async () => {
  jest.useFakeTimers();
  const ticks = jest.fn();
  let late: MainScreen | undefined;
  // One step throws at once and one rejects later, the two ways to fail; the timer and the kept
  // screen after them prove that the rest still ran.
  steps.push(
    () => {
      throw new Error('broken');
    },
    () => Promise.reject(new Error('offline')),
    (screen) => screen.every(1000, ticks),
    (screen) => {
      late = screen;
    },
  );
  const { unmount } = await open(['match']);
  // Two seconds at one tick a second give exactly two ticks.
  act(() => jest.advanceTimersByTime(2000));
  expect(ticks).toHaveBeenCalledTimes(2);
  unmount();
  // A step may finish its own waiting only after the screen is gone. A timer asked for then must
  // not start, and the earlier one must have stopped, so five more seconds add no tick.
  late?.every(1000, ticks);
  jest.advanceTimersByTime(5000);
  expect(ticks).toHaveBeenCalledTimes(2);
  jest.useRealTimers();
});

/**
 * Throws while it is being drawn, which is a different failure from code that cannot be loaded.
 */
function Torn(): never {
  throw new Error('torn');
}

it('keeps the other tabs when the page of one cannot be drawn', async () => {
  // React reports errors in drawing on the console, which would clutter the test's output.
  jest.spyOn(console, 'error').mockReturnValue();
  tabPages.forum = async () => ({ default: Torn });
  await open(['forum', 'match']);
  fireEvent.click(tab('Random'));
  // The page of the other tab can still be opened, so the error has not taken down the whole view.
  expect(await screen.findByText('Match page 0')).toBeTruthy();
});
