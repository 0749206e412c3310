/** Where nobody can answer, as in tests, nothing moves. */
export const movementWanted = (): boolean =>
  globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches === false;
