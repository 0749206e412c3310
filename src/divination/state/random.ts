/** A whole number between two, both of which may come. */
export const between = (low: number, high: number): number =>
  low + Math.floor(Math.random() * (high - low + 1));

export const oneOf = <T>(all: readonly [T, ...T[]]): T => all[between(0, all.length - 1)] ?? all[0];
