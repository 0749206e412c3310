/*
 * Runs the timer hook on Jest's fake clock, which moves both `setInterval` and `Date.now`, so the
 * seconds come out exact.
 */
import { act, renderHook } from '@testing-library/react';
import { useTimerState } from './useTimerState';

describe('useTimerState', () => {
  beforeEach(() => jest.useFakeTimers());
  afterEach(() => jest.useRealTimers());

  it('counts from the clock, once, and from zero after a stop', () => {
    const { result } = renderHook(() => useTimerState(500));
    act(() => result.current.start(3000));
    expect(result.current.seconds).toBe(3);
    // Ignored, as the timer runs: a real restart would bring the seconds to 1 after the next tick,
    // not 4.
    act(() => result.current.start());
    act(() => jest.advanceTimersByTime(1000));
    expect(result.current.seconds).toBe(4);
    act(() => result.current.stop());
    act(() => jest.advanceTimersByTime(1000));
    expect(result.current.seconds).toBe(4);
    act(() => result.current.start());
    expect(result.current.seconds).toBe(0);
  });
});
