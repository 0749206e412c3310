/*
 * Checks that an age is the larger of running time and clock time.
 */
import { ageOf, thisMoment } from './age';

it('counts the hours in which a browser’s device has slept, and ignores a clock that was set back', () => {
  jest.useFakeTimers();
  const loaded = thisMoment();
  jest.advanceTimersByTime(5_000);
  expect(ageOf(loaded)).toBe(5_000);
  jest.setSystemTime(Date.now() - 3_600_000);
  expect(ageOf(loaded)).toBe(5_000);
  // Eight hours forward after one back leaves the clock seven ahead.
  jest.setSystemTime(Date.now() + 8 * 3_600_000);
  expect(ageOf(loaded) / 3_600_000).toBeCloseTo(7, 1);
  jest.useRealTimers();
});
