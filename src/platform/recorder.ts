/** A call to an outside service: an event, a purchase, an ad. */
interface Told {
  to: string;
  call: string;
  args: readonly unknown[];
}

declare global {
  /** In browsers such calls are not sent but kept here, for tests. */
  var orlemRecorder: Told[] | undefined;
}

const KEPT = 1000;

export function record(to: string, call: string, ...args: readonly unknown[]) {
  globalThis.orlemRecorder ??= [];
  const told = globalThis.orlemRecorder;
  told.push({ to, call, args });
  if (told.length > KEPT) told.shift();
}

/** A service whose calls are only recorded. */
export const recorded = <Call extends string>(to: string, ...calls: readonly Call[]) =>
  Object.fromEntries(
    calls.map((call) => [call, (...args: readonly unknown[]) => record(to, call, ...args)]),
  ) as Record<Call, (...args: readonly unknown[]) => void>;
