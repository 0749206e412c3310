/*
 * Measures how far `runningTime` moves while fake timers run or only the clock is turned.
 */
import { runningTime } from '.';

it('goes on while a browser’s device sleeps, and ignores a clock that is set right', () => {
  jest.useFakeTimers();
  // Gives the seconds, rounded, that `runningTime` counts during a step.
  const passed = (happen: () => void) => {
    const before = runningTime();
    happen();
    return Math.round((runningTime() - before) / 1000);
  };
  /** Seconds by the clock alone, as in a sleep. */
  const turnClock = (seconds: number) => () => jest.setSystemTime(Date.now() + seconds * 1000);
  // Moves the clock and `performance.now` together, unlike `turnClock`.
  expect(passed(() => jest.advanceTimersByTime(5_000))).toBe(5);
  expect(passed(turnClock(8 * 3600))).toBe(8 * 3600);
  expect(passed(turnClock(20))).toBe(0);
  expect(passed(turnClock(-3600))).toBe(0);
  jest.useRealTimers();
});
