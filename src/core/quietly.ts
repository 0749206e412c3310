/** For reports that nobody waits for: a failed one is lost. */
export const quietly = (report: () => unknown) => void (async () => report())().catch(() => {});
