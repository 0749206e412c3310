import { useEffect, useRef, useState } from 'react';

const SHOWN_MS = 2_000;

/** Something that is shown for a moment, such as a few words, and goes by itself. A newer one has its full time. */
export function usePassing<T>() {
  const [shown, setShown] = useState<T>();
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  /** Without anything, what is there goes at once. */
  function show(next?: T, shownMs = SHOWN_MS) {
    clearTimeout(timer.current);
    setShown(next);
    timer.current = setTimeout(() => setShown(undefined), shownMs);
  }
  return [shown, show] as const;
}
