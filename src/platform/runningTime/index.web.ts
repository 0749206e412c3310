/**
 * Adds the page's running time to the clock time at its start.
 */
const beginning = Date.now() - performance.now();

export const runningTime = (): number => beginning + performance.now();
