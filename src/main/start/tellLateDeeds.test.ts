/*
 * Takes one set of listeners through a whole sequence, with the app state and the notice mocked:
 * cans reported in the background stay untold, the return tells them, later ones are added. Each
 * step builds on the count left by the one before.
 */
import { EventBus } from '@/core/EventBus';
import { MainScreen } from '@/core/mainScreen/MainScreen';
import { loadStrings } from '@/i18n/Strings';
import { appState, onAppReturn } from '@/platform/appState';
import type { Navigator } from '@/platform/navigator/types';
import { showNotice } from '@/ui/dialogs/showNotice';
import { tellLateDeeds } from './tellLateDeeds';

jest.mock('@/platform/appState', () => ({ appState: jest.fn(), onAppReturn: jest.fn() }));
jest.mock('@/ui/dialogs/showNotice', () => ({ showNotice: jest.fn() }));
jest.mock('@/core/renewUser', () => ({ renewUser: jest.fn() }));

const told = () => jest.mocked(showNotice).mock.calls.map(([, , words]) => words);

it('names the cans of all that was done, since a notice replaces the last one, to members who look at the app', async () => {
  await loadStrings('en');
  jest.useFakeTimers();
  void tellLateDeeds(new MainScreen({} as Navigator));
  jest.mocked(appState).mockReturnValue('background');
  EventBus.emit('DoneAfterAll', { cans: 10 });
  expect(told()).toEqual([]);

  jest.mocked(appState).mockReturnValue('active');
  // `onAppReturn` is a mock, so the return is played by calling what was registered with it.
  for (const [comeBack] of jest.mocked(onAppReturn).mock.calls) comeBack();
  EventBus.emit('DoneAfterAll', { cans: 50 });
  // The return tells the 10; the next 50 are added to them, since no time has passed: 60.
  expect(told()).toEqual([10, 60].map((cans) => expect.stringContaining(`for ${cans} cans`)));

  // Ten seconds outlast the notice's six, so the count is cleared and 0 cans get the words without
  // a number.
  jest.advanceTimersByTime(10_000);
  EventBus.emit('DoneAfterAll', { cans: 0 });
  expect(told().at(-1)).toBe('Connected again: it has worked after all.');
  jest.useRealTimers();
});
