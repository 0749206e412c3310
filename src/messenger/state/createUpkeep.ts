const FIRST_PAUSE_MS = 1_000;
const LONGEST_PAUSE_MS = 30_000;
const SOON_MS = 1_500;

/** Repeats the work until it succeeds, after growing pauses. */
export function createUpkeep(work: () => Promise<boolean>) {
  let pause = FIRST_PAUSE_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;
  let isNeeded = true;

  function stop(): void {
    clearTimeout(timer);
    timer = undefined;
    isNeeded = false;
  }
  function after(ms: number): void {
    if (isNeeded) timer ??= setTimeout(attempt, ms);
  }
  async function attempt(): Promise<void> {
    stop();
    isNeeded = true;
    if (await work()) {
      pause = FIRST_PAUSE_MS;
    } else {
      after(pause);
      pause = Math.min(LONGEST_PAUSE_MS, 2 * pause);
    }
  }

  return {
    /** Begins at once, for example when the connection is back. */
    run(): void {
      pause = FIRST_PAUSE_MS;
      attempt();
    },
    /** Runs after a short pause, once for all calls meanwhile. */
    soon: () => after(SOON_MS),
    /** Until `run` is called again. */
    stop,
  };
}
