/** A whole number between two, both of which may come. */
export const between = (low: number, high: number): number =>
  low + Math.floor(Math.random() * (high - low + 1));
