import { useEffect, useEffectEvent } from 'react';

/**
 * Calls back every period with 1, 2, 3 … for as long as the component is shown. Without a period it rests;
 * a new period counts from 1 again, a new callback doesn't.
 */
export function useInterval(callback: (count: number) => void, periodMs?: number) {
  const tick = useEffectEvent(callback);
  useEffect(() => {
    if (periodMs === undefined) return;
    let count = 0;
    const timer = setInterval(() => {
      count += 1;
      tick(count);
    }, periodMs);
    return () => clearInterval(timer);
  }, [periodMs]);
}
