import { useRef, useState } from 'react';

/** Lets a screen do one thing at a time: what is asked for meanwhile stays undone. */
export function useOneAtATime() {
  const [isBusy, setBusy] = useState(false);
  // Two presses may come before the screen is drawn again.
  const isRunning = useRef(false);

  async function once<T>(work: () => Promise<T>): Promise<T | undefined> {
    if (isRunning.current) return undefined;
    isRunning.current = true;
    setBusy(true);
    try {
      return await work();
    } finally {
      isRunning.current = false;
      setBusy(false);
    }
  }
  return { isBusy, once };
}
