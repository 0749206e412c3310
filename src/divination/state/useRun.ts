/*
 * Binds the pure `step` function to React: the machine holds the run, and ticks drive it while the
 * reading loads.
 */
import { useRef, useState } from 'react';
import { createMachine, type RunEffects } from '@/core/effects';
import { useInterval } from '@/core/useInterval';
import { runningTime } from '@/platform/runningTime';
import { type Effects, type Happenings, newRun, type Rules, type Run, step } from './run';

/** One opening of a game, from its first picture to its result. */
export function useRun(rules: Rules, effects: RunEffects<Effects>) {
  // The machine is built once, so it reaches the newest effects through this ref, while its
  // `rules` stay those of the first render.
  const latest = useRef(effects);
  latest.current = effects;
  const [{ get, use, happen }] = useState(() =>
    createMachine<Run, { now: number; rules: Rules }, Happenings, Effects>({
      initial: newRun,
      step,
      around: () => ({ now: runningTime(), rules }),
      run: () => latest.current,
    }),
  );
  const run = use();
  // Progress is worked out from the time passed, so late ticks lose nothing.
  useInterval(() => happen('tick'), run.scenario === 'Loading_View' ? rules.tick : undefined);
  return { run, get, happen };
}

export type Game = ReturnType<typeof useRun>;
