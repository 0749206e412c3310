import { createStore } from '@/core/createStore';
import type { Lifetime } from '@/core/Lifetime';
import { runningTime } from '@/platform/runningTime';

interface Turn<T> {
  entry: T;
  /** Another for each turn, also when the entry is the same. */
  number: number;
}

/** Whoever has waited longer is yesterday's news. */
const STALE_MS = 60_000;

/**
 * Shows entries one after the other, each for the milliseconds that `lengthOf` says. It goes by the clock and not by what
 * the screen tells, so that nothing hangs on a picture that never came, or piles up behind a hidden page.
 */
export function createTurns<T>(
  life: Lifetime,
  lengthOf: (entry: T) => number,
  /** Whoever has the lowest comes first, and among equals whoever has waited longest. */
  rankOf: (entry: T) => number = () => 0,
) {
  const shown = createStore<Turn<T> | undefined>(undefined);
  let waiting: { entry: T; since: number }[] = [];
  let number = 0;
  let stop = () => {};

  function next() {
    stop();
    const now = runningTime();
    waiting = waiting
      .filter(({ since }) => now - since < STALE_MS)
      .sort((a, b) => rankOf(a.entry) - rankOf(b.entry));
    const turn = waiting.shift();
    if (turn) {
      number += 1;
      stop = life.after(lengthOf(turn.entry), next);
    }
    shown.set(turn && { entry: turn.entry, number });
  }

  return {
    get: shown.get,
    use: shown.use,
    add(entry: T): void {
      waiting.push({ entry, since: runningTime() });
      if (!shown.get()) next();
    },
    /** Ends the turn of whoever is shown. */
    next,
    /** Nobody else comes; whoever is shown is seen to the end. */
    dismissWaiting(): void {
      waiting = [];
    },
    /** Nobody is shown, and nobody waits. */
    clear(): void {
      waiting = [];
      next();
    },
  };
}
