/** The entries in each lane, and those waiting for a free one. */
export interface Lanes<T> {
  readonly flying: readonly (T | undefined)[];
  readonly waiting: readonly T[];
}

export const emptyLanes = (count: number): Lanes<never> => ({
  flying: Array.from({ length: count }, () => undefined),
  waiting: [],
});

/** Fills free lanes from the first on, with the longest waiting entries. */
function fill<T>({ flying, waiting }: Lanes<T>): Lanes<T> {
  const rest = [...waiting];
  return { flying: flying.map((one) => one ?? rest.shift()), waiting: rest };
}

export const join = <T>({ flying, waiting }: Lanes<T>, next: T): Lanes<T> =>
  fill({ flying, waiting: [...waiting, next] });

export const keepOnly = <T>({ flying, waiting }: Lanes<T>, stays: (one: T) => boolean): Lanes<T> =>
  fill({
    flying: flying.map((one) => (one && stays(one) ? one : undefined)),
    waiting: waiting.filter(stays),
  });

export const land = <T>(lanes: Lanes<T>, landed: T): Lanes<T> =>
  keepOnly(lanes, (one) => one !== landed);
