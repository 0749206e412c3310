import { useRef, useState } from 'react';

/** Guards a screen against double presses: while `once` runs something, further calls are ignored. */
export function useOneAtATime() {
  const [isBusy, setBusy] = useState(false);
  // A ref, since a second press may come before the state has changed.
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
