/** Runs something in the background (fire and forget): nobody waits for it, and its errors are ignored. */
export const quietly = (report: () => unknown) => void (async () => report())().catch(() => {});
