/**
 * Android may close the app's window and open a new one while the process lives on. The root reports each window here,
 * and the start of the app listens for every later one.
 */
const listeners = new Set<() => void>();
let launched = false;

export function tellLaunched(): void {
  launched = true;
  for (const listener of [...listeners]) listener();
}

export const hasLaunched = (): boolean => launched;

export function onLaunched(listener: () => void): { remove(): void } {
  listeners.add(listener);
  return { remove: () => listeners.delete(listener) };
}
