import { useEffect, useRef, useState } from 'react';
import { SECOND } from '@/core/time/units';
import { runningTime } from '@/platform/runningTime';

/**
 * Countdowns of one screen, each under a key of its own. `countdowns` holds what each shows: the seconds left with
 * their fraction, or what `format` makes of them.
 */
export function useCountdowns<Key extends string>() {
  const [countdowns, setCountdowns] = useState<Partial<Record<Key, number | string>>>({});
  const timers = useRef(new Map<Key, ReturnType<typeof setInterval>>()).current;

  function stopCountdownState(key: Key) {
    clearInterval(timers.get(key));
    timers.delete(key);
  }

  /** One that is running goes on as it was. */
  function countdownState(
    key: Key,
    seconds: number,
    intervalMs: number,
    format: (secondsLeft: number) => number | string = (secondsLeft) => secondsLeft,
    onEnd: () => void = () => {},
  ) {
    if (timers.has(key)) return;
    const endsAt = runningTime() + seconds * SECOND;
    const tick = () => {
      const secondsLeft = Math.max(0, (endsAt - runningTime()) / SECOND);
      setCountdowns((shown) => ({ ...shown, [key]: format(secondsLeft) }));
      if (secondsLeft > 0) return;
      stopCountdownState(key);
      onEnd();
    };
    timers.set(key, setInterval(tick, intervalMs));
    tick();
  }

  useEffect(
    () => () => {
      for (const timer of timers.values()) clearInterval(timer);
      timers.clear();
    },
    [timers],
  );
  return { countdowns, countdownState, stopCountdownState };
}
