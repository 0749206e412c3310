/*
 * Runs the navigator's real state and reads the resulting stack through `getLayers`. The state
 * lives in the module and outlasts a test, so each test begins with `startSingleScreen`, which
 * replaces everything. Counts of entries therefore include `views.Main`.
 */
import { getLayers, navigatorOf, startSingleScreen, topNavigator } from './navigator';

it('leaves the buttons on the other side of the bar alone', () => {
  const leftButtons = [{ id: 'close' }];
  startSingleScreen({ screen: 'views.Main', navigatorButtons: { leftButtons } });
  const screen = () => getLayers().stacks[0]?.entries[0];
  const { id = 0 } = screen() ?? {};
  const rightButtons = [{ id: 'save' }];
  // `setButtons` finds its screen by the first id alone, so the stack id given here plays no part.
  navigatorOf(id, id).setButtons({ rightButtons });
  expect(screen()?.options.navigatorButtons).toEqual({ leftButtons, rightButtons });
});

it('opens a screen once, however fast the second press follows', () => {
  jest.useFakeTimers();
  startSingleScreen({ screen: 'views.Main' });
  // `onDone` is a new function for each press. The comparison takes only the `id` of objects and
  // functions, so two presses for one user still count as the same.
  const press = (userId: number) =>
    topNavigator().push({ screen: 'views.Next', passProps: { userId, onDone: () => {} } } as never);
  const opened = () => getLayers().stacks[0]?.entries.length;
  press(1);
  press(1);
  expect(opened()).toBe(2);
  press(2);
  expect(opened()).toBe(3);
  topNavigator().pop();
  // After the pop the top screen is no longer the latest one opened, so the same press works again
  // at once: 3 entries, 2, then 3.
  press(2);
  expect(opened()).toBe(3);
  // Passes the 2000 ms in which an equal press is dropped.
  jest.advanceTimersByTime(3000);
  press(2);
  expect(opened()).toBe(4);
  const meet = (id: number) =>
    topNavigator().push({ screen: 'views.Match', passProps: { mate: { id } } } as never);
  // `mate` is a new object each time and is compared by its `id`: 1 opens, the second 1 is
  // dropped, 2 opens, which takes the stack from 4 to 6.
  for (const id of [1, 1, 2]) meet(id);
  expect(opened()).toBe(6);
  jest.useRealTimers();
});

it('keeps one of a screen that is single, the newest', () => {
  startSingleScreen({ screen: 'views.Main' });
  const open = (screen: string, isSingle: boolean) =>
    topNavigator().push({ screen, isSingle, passProps: {} } as never);
  const opened = () => getLayers().stacks[0]?.entries.map(({ options }) => options.screen);
  open('views.Room', true);
  // Dropped as a repeated press, before `isSingle` is looked at. The last call below tests that
  // rule: it closes the older room together with `views.Next` above it.
  open('views.Room', true);
  open('views.Next', false);
  expect(opened()).toEqual(['views.Main', 'views.Room', 'views.Next']);
  open('views.Room', true);
  expect(opened()).toEqual(['views.Main', 'views.Room']);
});

it('tells once that a screen has gone, however it was changed and closed', () => {
  startSingleScreen({ screen: 'views.Main' });
  const onClosed = jest.fn();
  topNavigator().push({ screen: 'views.Next', onClosed } as never);
  // Changes the options of the open entry, which must not lose `onClosed` or count as closing.
  topNavigator().setTitle('Next');
  topNavigator().push({ screen: 'views.Last' } as never);
  expect(onClosed).not.toHaveBeenCalled();
  topNavigator().popToRoot();
  // Nothing is left above the root, so this must not report the closing again.
  topNavigator().popToRoot();
  expect(onClosed).toHaveBeenCalledTimes(1);
});
