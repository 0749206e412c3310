/** Corrections of the clock are smaller. */
const SHORTEST_SLEEP_MS = 60_000;

let beginning = Date.now() - performance.now();

/** Browsers' own timer stands still while the device sleeps: what the clock is ahead of it then has passed as well. */
export function runningTime(): number {
  const slept = Date.now() - performance.now() - beginning;
  if (slept > SHORTEST_SLEEP_MS) beginning += slept;
  return beginning + performance.now();
}
