/**
 * Android may take the app's window away and give it a new one while the process lives on.
 * The root tells each window here; whoever starts the app hears of every later one.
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
