/** False where the browser can't tell, as in tests. */
export const movementWanted = (): boolean =>
  globalThis.matchMedia?.('(prefers-reduced-motion: reduce)').matches === false;
