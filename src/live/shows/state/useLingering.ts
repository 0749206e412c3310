/*
 * Stores each new value during render and clears it `ms` after the value becomes undefined, unless
 * another value arrives first and cancels the timer.
 */
import { useEffect, useState } from 'react';

/** Keeps the last value while it animates out. */
export function useLingering<T>(value: T | undefined, ms: number): T | undefined {
  const [last, setLast] = useState(value);
  if (value !== undefined && value !== last) setLast(value);
  useEffect(() => {
    if (value !== undefined) return;
    const timer = setTimeout(() => setLast(undefined), ms);
    return () => clearTimeout(timer);
  }, [value, ms]);
  return value ?? last;
}
