/*
 * Drives the timer hooks through fake time, so that seconds pass at once and each tick can be
 * counted. `pass` moves the timers and the faked clock together. The tests check what must survive
 * a rerender, a rest, a covering screen, a sleeping phone or an unmount, and that an end is told
 * once.
 */
import { act, renderHook } from '@testing-library/react';
import { dispatch } from '@/platform/navigator/navigator';
import { OpenedScreen } from '@/platform/navigator/useInView';
import { useCountdowns } from './useCountdowns';
import { useInterval } from './useInterval';
import { useSecondsLeft } from './useSecondsLeft';
import { useTurns } from './useTurns';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());
/**
 * Ticks set state, so they run inside `act`; otherwise the assertions could read a result from
 * before the rerender.
 */
const pass = (ms: number) => act(() => jest.advanceTimersByTime(ms));

it('useInterval counts on with a new callback, and afresh after a rest', () => {
  const first = jest.fn();
  const second = jest.fn();
  const { rerender, unmount } = renderHook(
    ({ callback, period }: { callback: typeof first; period?: number }) =>
      useInterval(callback, period),
    { initialProps: { callback: first, period: 1000 as number | undefined } },
  );
  pass(1000);
  rerender({ callback: second, period: 1000 });
  pass(1000);
  rerender({ callback: second, period: undefined });
  pass(5000);
  rerender({ callback: second, period: 1000 });
  pass(1000);
  unmount();
  pass(5000);
  // The count goes on from 1 to 2 when only the callback changes, and starts again at 1 after the
  // period was undefined. Nothing comes after the unmount.
  expect([first.mock.calls, second.mock.calls]).toEqual([[[1]], [[2], [1]]]);
});

it('useTurns rests while another screen lies above', () => {
  const options = { screen: 'views.Main' } as never;
  dispatch({ type: 'start', id: 1, options });
  const turn = jest.fn();
  renderHook(() => useTurns(turn, 1000), {
    wrapper: ({ children }) => <OpenedScreen value={1}>{children}</OpenedScreen>,
  });
  pass(1000);
  dispatch({ type: 'push', stack: 1, id: 2, options });
  // Three periods go by under the covering screen without a turn, and none is made up for after
  // the pop.
  pass(3000);
  expect(turn).toHaveBeenCalledTimes(1);
  dispatch({ type: 'pop', stack: 1 });
  pass(1000);
  expect(turn).toHaveBeenCalledTimes(2);
});

it('useCountdowns measures each by the clock and ends it once', () => {
  const ended = jest.fn();
  const { result, unmount } = renderHook(() => useCountdowns<'answer' | 'wait' | 'gone'>());
  act(() => {
    result.current.countdownState('answer', 10, 500, Math.floor, () => ended('answer'));
    result.current.countdownState('wait', 0, 500, undefined, () => ended('wait'));
    result.current.countdownState('gone', 60, 500, undefined, () => ended('gone'));
  });
  expect(result.current.countdowns).toMatchObject({ answer: 10, wait: 0 });
  // After 4.6 of 10 seconds about 5.4 are left, which Math.floor shows as 5.
  pass(4600);
  // One that runs is neither started again nor changed.
  act(() => result.current.countdownState('answer', 99, 500));
  expect(result.current.countdowns.answer).toBe(5);
  pass(20_000);
  unmount();
  // "gone" still had over 35 seconds to run at the unmount, so its end must not be told.
  pass(60_000);
  expect(ended.mock.calls).toEqual([['wait'], ['answer']]);
});

it('useSecondsLeft reads the clock, also after the phone has slept, and ends each time once', () => {
  const ended = jest.fn();
  const inSeconds = (seconds: number) => Date.now() + seconds * 1000;
  const { result, rerender } = renderHook((until: number) => useSecondsLeft(until, ended), {
    initialProps: inSeconds(60),
  });
  expect(result.current).toBe(60);
  // Moves the clock by 50 seconds without firing a timer, as a sleep does. One more second leaves
  // 60 - 51 = 9.
  jest.setSystemTime(inSeconds(50));
  pass(1000);
  expect(result.current).toBe(9);
  pass(30_000);
  expect([result.current, ended.mock.calls.length]).toEqual([0, 1]);
  // A new time may end again, hence the second call.
  rerender(inSeconds(5));
  pass(1000);
  expect(result.current).toBe(4);
  pass(30_000);
  expect(ended).toHaveBeenCalledTimes(2);
});
