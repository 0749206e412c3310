import { useEffect, useRef, useState } from 'react';

/**
 * Seconds since `start`, drawn anew at every interval. They are measured from the clock, so late ticks add no error.
 * A running timer ignores another start; `stop` keeps the last value, and the next start counts from zero again.
 */
export function useTimerState(intervalMs: number) {
  const [seconds, setSeconds] = useState(0);
  const timer = useRef<ReturnType<typeof setInterval>>(undefined);

  function stop() {
    clearInterval(timer.current);
    timer.current = undefined;
  }

  function start(offsetMs = 0) {
    if (timer.current) return;
    const startedAt = Date.now() - offsetMs;
    const tick = () => setSeconds((Date.now() - startedAt) / 1000);
    tick();
    timer.current = setInterval(tick, intervalMs);
  }

  useEffect(() => () => clearInterval(timer.current), []);
  return { seconds, start, stop };
}
