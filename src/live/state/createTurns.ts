import { createStore } from '@/core/createStore';
import type { Lifetime } from '@/core/Lifetime';
import { runningTime } from '@/platform/runningTime';

interface Turn<T> {
  entry: T;
  /** Unique for each turn, even with equal entries. */
  number: number;
}

/** Entries that have waited longer are dropped. */
const STALE_MS = 60_000;

/**
 * Shows entries one after the other, each for `lengthOf` milliseconds. Only the clock counts, so that a missing picture
 * blocks nothing, and nothing piles up behind a hidden page.
 */
export function createTurns<T>(
  life: Lifetime,
  lengthOf: (entry: T) => number,
  /** The lowest comes first, and among equals the one waiting longest. */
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
    /** Ends the current turn. */
    next,
    /** Drops waiting entries, but not the current one. */
    dismissWaiting(): void {
      waiting = [];
    },
    /** Drops the others, also the current one. */
    keepOnly(stays: (entry: T) => boolean): void {
      waiting = waiting.filter(({ entry }) => stays(entry));
      const turn = shown.get();
      if (turn && !stays(turn.entry)) next();
    },
    /** Drops all entries. */
    clear(): void {
      waiting = [];
      next();
    },
  };
}
