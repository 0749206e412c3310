import { useEffect, useEffectEvent, useState } from 'react';
import { SECOND } from '@/core/time/units';
import { runningTime } from '@/platform/runningTime';

/**
 * Counts down from the moment the component is shown and answers the seconds left. The first second is free:
 * 10 is shown for two seconds, and after 0 has been shown `onEnd` runs, once, 11 seconds after the start.
 */
export function useCountdown(seconds: number, onEnd: () => void): number {
  const [left, setLeft] = useState(seconds);
  const end = useEffectEvent(onEnd);
  useEffect(() => {
    if (seconds < 1) return;
    const startedAt = runningTime();
    const timer = setInterval(() => {
      const passed = Math.round((runningTime() - startedAt) / SECOND);
      setLeft(Math.min(seconds, Math.max(0, seconds + 1 - passed)));
      if (passed <= seconds) return;
      clearInterval(timer);
      end();
    }, SECOND);
    return () => clearInterval(timer);
  }, [seconds]);
  return left;
}
