import { createElement, type ReactNode } from 'react';
import { createStore } from './createStore';

/**
 * What a pure state machine answers with: its next state, and what has to be done about it. The effects stand in one
 * interface, each by name with what comes along: `{ vibrate: []; record: [CallStep] }`.
 */
type Named<E> = { [K in keyof E]: unknown[] };

export type EffectOf<E extends Named<E>> = { [K in keyof E]: [K, ...E[K]] }[keyof E];
export type RunEffects<E extends Named<E>> = { [K in keyof E]: (...args: E[K]) => void };

type Outcome<State, Effect> = readonly [State, ...Effect[]];

/** What follows from the first reaction, and then from the second. */
export function andThen<State, Effect>(
  [state, ...effects]: Outcome<State, Effect>,
  react: (state: State) => Outcome<State, Effect>,
): Outcome<State, Effect> {
  const [next, ...more] = react(state);
  return [next, ...effects, ...more];
}

interface Machine<State, Around, Happenings extends Named<Happenings>, E extends Named<E>> {
  initial: State;
  /** `around` is what counts beside the state, such as the time. */
  step: <H extends keyof Happenings>(
    state: State,
    around: Around,
    happening: H,
    ...payload: Happenings[H]
  ) => Outcome<State, EffectOf<E>>;
  around: () => Around;
  /** What each effect does. It may let the next thing happen. */
  run: () => RunEffects<E>;
  /** Runs before the effects do. */
  changed?: (state: State, before: State) => void;
  /** What grows by itself as time passes. */
  clocks?: readonly (keyof State)[];
}

interface FollowerProps<State> {
  use: () => State;
  draw: (state: State) => ReactNode;
}
function Follower<State>({ use, draw }: FollowerProps<State>) {
  return draw(use());
}

/** Runs a state machine: whatever happens to it changes its state first, and then has its effects in their order. */
export function createMachine<
  State extends object,
  Around,
  Happenings extends Named<Happenings>,
  E extends Named<E>,
>({ initial, step, around, run, changed, clocks = [] }: Machine<State, Around, Happenings, E>) {
  const { get, set, use, usePart } = createStore(initial);
  const still = createStore(initial);
  const isOnlyOlder = (state: State, before: State) =>
    (Object.keys({ ...before, ...state }) as (keyof State)[]).every(
      (key) => clocks.includes(key) || state[key] === before[key],
    );

  return {
    get,
    /** The state as components see it. */
    use,
    usePart,
    /** For what shows no time: it is drawn anew only when something happens. */
    useStill: still.use,
    /** Draws what shows the time, and leaves alone what stands around it. */
    timed: (draw: (state: State) => ReactNode) => createElement(Follower<State>, { use, draw }),
    happen<H extends keyof Happenings>(happening: H, ...payload: Happenings[H]): void {
      const before = get();
      const [state, ...effects] = step(before, around(), happening, ...payload);
      if (state !== before) {
        set(state);
        if (!isOnlyOlder(state, before)) still.set(state);
        changed?.(state, before);
      }
      for (const [name, ...args] of effects) run()[name](...(args as E[typeof name]));
    },
  };
}
