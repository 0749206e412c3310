import { useEffect, useRef, useState } from 'react';

const SHOWN_MS = 2_000;

/** A value that clears itself after a while, such as the words of a toast. A newer one has its full time. */
export function usePassing<T>() {
  const [shown, setShown] = useState<T>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** Without a value it clears at once. */
  function show(next?: T, shownMs = SHOWN_MS) {
    clearTimeout(timer.current);
    setShown(next);
    timer.current = setTimeout(() => setShown(undefined), shownMs);
  }
  return [shown, show] as const;
}
