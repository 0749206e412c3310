/**
 * What a pure state machine answers with: its next state, and what has to be done about it. The effects stand in one
 * interface, each by name with what comes along: `{ vibrate: []; record: [CallStep] }`.
 */
type Named<E> = { [K in keyof E]: unknown[] };

export type EffectOf<E extends Named<E>> = { [K in keyof E]: [K, ...E[K]] }[keyof E];
export type RunEffects<E extends Named<E>> = { [K in keyof E]: (...args: E[K]) => void };

type Outcome<State, Effect> = readonly [State, ...Effect[]];

/** What follows from the first reaction, and then from the second. */
export function follow<State, Effect>(
  [state, ...effects]: Outcome<State, Effect>,
  react: (state: State) => Outcome<State, Effect>,
): Outcome<State, Effect> {
  const [next, ...more] = react(state);
  return [next, ...effects, ...more];
}

/** Does it all, in the order in which it was asked for. */
export function runEffects<E extends Named<E>>(run: RunEffects<E>, effects: EffectOf<E>[]): void {
  for (const [name, ...args] of effects) run[name](...(args as E[typeof name]));
}
