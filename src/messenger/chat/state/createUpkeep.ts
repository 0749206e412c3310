const FIRST_PAUSE_MS = 1_000;
const LONGEST_PAUSE_MS = 30_000;
const SOON_MS = 1_500;

/** Does the work until it has succeeded. The pauses grow, unless somebody has a reason to try at once. */
export function createUpkeep(work: () => Promise<boolean>) {
  let pause = FIRST_PAUSE_MS;
  let timer: ReturnType<typeof setTimeout> | undefined;

  function stop(): void {
    clearTimeout(timer);
    timer = undefined;
  }
  const after = (ms: number) => {
    timer ??= setTimeout(run, ms);
  };
  async function run(): Promise<void> {
    stop();
    if (await work()) {
      pause = FIRST_PAUSE_MS;
    } else {
      after(pause);
      pause = Math.min(LONGEST_PAUSE_MS, 2 * pause);
    }
  }

  return {
    run,
    /** Something needs a second look, once it has come to rest. */
    soon: () => after(SOON_MS),
    stop,
  };
}
