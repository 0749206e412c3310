import { useEffect, useEffectEvent, useState } from 'react';
import { SECOND } from '@/core/time/units';
import { getCompareTime } from './time/periods';

const secondsUntil = (time: number) => Math.max(0, getCompareTime(time)) || 0;

/** The whole seconds until a time by the service's clock. `onEnd` runs once, when the time has come. */
export function useSecondsLeft(until: number, onEnd = () => {}): number {
  const [seconds, setSeconds] = useState(() => secondsUntil(until));
  const tick = useEffectEvent((time: number) => {
    const left = secondsUntil(time);
    setSeconds(left);
    if (left === 0) onEnd();
    return left;
  });
  useEffect(() => {
    setSeconds(secondsUntil(until));
    const timer = setInterval(() => tick(until) === 0 && clearInterval(timer), SECOND);
    return () => clearInterval(timer);
  }, [until]);
  return seconds;
}
