import { useEffect, useEffectEvent, useState } from 'react';
import { SECOND } from '@/core/time/units';
import { runningTime } from '@/platform/runningTime';

/**
 * Returns the seconds left since the component appeared. The first number is shown for two seconds: from 10, `onEnd`
 * runs once, after 11 seconds.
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
