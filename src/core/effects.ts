import { createElement, type ReactNode } from 'react';
import { createStore } from './createStore';

/**
 * A pure state machine returns its next state and the side effects to run. An interface lists the effects by their
 * names, each with its arguments: `{ vibrate: []; record: [CallStep] }`.
 */
type Named<E> = { [K in keyof E]: unknown[] };

export type EffectOf<E extends Named<E>> = { [K in keyof E]: [K, ...E[K]] }[keyof E];
export type RunEffects<E extends Named<E>> = { [K in keyof E]: (...args: E[K]) => void };

type Outcome<State, Effect> = readonly [State, ...Effect[]];

/** Applies a second transition to the outcome of a first one. The effects of both run, in this order. */
export function andThen<State, Effect>(
  [state, ...effects]: Outcome<State, Effect>,
  react: (state: State) => Outcome<State, Effect>,
): Outcome<State, Effect> {
  const [next, ...more] = react(state);
  return [next, ...effects, ...more];
}

interface Machine<State, Around, Happenings extends Named<Happenings>, E extends Named<E>> {
  initial: State;
  /** The transition function. `around` is what it reads beside the state, such as the time. */
  step: <H extends keyof Happenings>(
    state: State,
    around: Around,
    happening: H,
    ...payload: Happenings[H]
  ) => Outcome<State, EffectOf<E>>;
  around: () => Around;
  /** What each effect does. It may call `happen` again. */
  run: () => RunEffects<E>;
  /** Runs before the effects do. */
  changed?: (state: State, before: State) => void;
  /** Fields that change with the time alone; `useStill` ignores them. */
  clocks?: readonly (keyof State)[];
}

interface FollowerProps<State> {
  use: () => State;
  draw: (state: State) => ReactNode;
}
function Follower<State>({ use, draw }: FollowerProps<State>) {
  return draw(use());
}

/** Runs a state machine. `happen` is its dispatch: first the state changes, then the effects run in their order. */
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
    /** The state as a hook. */
    use,
    usePart,
    /** The same without re-rendering for `clocks`, for components that show no time. */
    useStill: still.use,
    /** Re-renders what `draw` returns with every change of the state, and not the component around it. */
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
