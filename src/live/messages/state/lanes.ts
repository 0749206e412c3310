/** Who flies where, and who waits until one of them has landed. */
export interface Lanes<T> {
  readonly flying: readonly (T | undefined)[];
  readonly waiting: readonly T[];
}

export const emptyLanes = (count: number): Lanes<never> => ({
  flying: Array.from({ length: count }, () => undefined),
  waiting: [],
});

/** Gives the free lanes to those who have waited longest, the first lane first. */
function fill<T>({ flying, waiting }: Lanes<T>): Lanes<T> {
  const rest = [...waiting];
  return { flying: flying.map((one) => one ?? rest.shift()), waiting: rest };
}

export const join = <T>({ flying, waiting }: Lanes<T>, next: T): Lanes<T> =>
  fill({ flying, waiting: [...waiting, next] });

export const land = <T>({ flying, waiting }: Lanes<T>, landed: T): Lanes<T> =>
  fill({ flying: flying.map((one) => (one === landed ? undefined : one)), waiting });
