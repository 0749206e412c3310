/*
 * Plays whole sequences of presses on the rating card with fake timers, and checks that each sends
 * one answer and closes the card once.
 */
import { act, fireEvent, render, screen } from '@testing-library/react';
import { loadStrings } from '@/i18n/Strings';
import { RoomCall } from '@/models/RoomCall';
import { navigatorOf } from '@/platform/navigator/navigator';
import CallingRateFeedback from './CallingRateFeedback';

/**
 * Jest lifts `jest.mock` above the imports and lets its factory use outer variables only if their
 * names begin with `mock`. The route reads this one when called, after it has been set.
 */
const mockRate = jest.fn(async () => {});
jest.mock('../state/callRoutes', () => ({ idOf: () => 3, routesOf: () => ({ rate: mockRate }) }));

beforeAll(() => loadStrings('en'));
beforeEach(() => {
  jest.useFakeTimers();
  mockRate.mockClear();
});
afterEach(() => jest.useRealTimers());

const press = (name: string) =>
  name === 'Escape'
    ? fireEvent.keyDown(document.body, { key: name })
    : fireEvent.click(screen.getByRole('button', { name }));
/**
 * Runs due timers and pending promises inside `act`, so the card has redrawn before the next step.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTimeAsync(ms));

// Presses after the deciding one must change nothing: 5 is sent at once, so the 4 and the skip are
// ignored. A skip after 2 stars sends no score at all.
it.each<[string, string[], { score: number | null; issue: string }]>([
  ['good', ['5', '4', 'Skip'], { score: 5, issue: '' }],
  ['poor', ['3', 'Poor voice volume.', 'Skip'], { score: 3, issue: 'low_volume' }],
  ['poor, for no reason', ['2', 'Skip'], { score: null, issue: '' }],
  ['not worth a word', ['Skip', 'Skip'], { score: null, issue: '' }],
  ['left by the way back', ['Escape'], { score: null, issue: '' }],
])('takes one answer: the call was %s', async (_, presses, feedback) => {
  const [close, dismiss] = [jest.fn(), jest.fn()];
  const navigator = navigatorOf(1, 1);
  render(
    <CallingRateFeedback
      roomCall={new RoomCall()}
      close={close}
      dismiss={dismiss}
      navigator={navigator}
    />,
  );
  for (const name of presses) {
    press(name);
    // As long as the card's pause after a poor rating, so the reasons are there for the next
    // press.
    await pass(400);
  }
  // Lets the delayed `close` run before it is counted.
  await pass(500);
  // The 3 is the id from the mocked `idOf`.
  expect(mockRate.mock.calls).toEqual([[3, feedback]]);
  expect(dismiss).toHaveBeenCalledTimes(1);
  expect(close).toHaveBeenCalledTimes(1);
});
