let current: Promise<boolean> | undefined;

/**
 * Takes the member on to the next screen. Two screens may have finished at once, and a slow answer may come when the
 * member is long past it: so one hand-over runs at a time, and none any more once it has arrived at the main screen.
 */
export async function handOver(run: () => Promise<boolean>): Promise<void> {
  if (current) return;
  const own = run();
  current = own;
  let hasArrived = false;
  try {
    hasArrived = await own;
  } finally {
    if (!hasArrived && current === own) current = undefined;
  }
}

/** Has to run at a new start and at the logout. */
export function startOver() {
  current = undefined;
}
