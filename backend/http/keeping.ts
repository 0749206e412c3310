import { keepNewest } from '../world/keepNewest';

/** Makes things when they are first asked for, and keeps as many of them as were wanted last. */
export function keeping<T>(most: number) {
  const kept = new Map<string, Promise<T>>();
  return (name: string, make: () => Promise<T>): Promise<T> => {
    const held = kept.get(name) ?? make();
    held.catch(() => kept.delete(name));
    // What is wanted again counts as new.
    kept.delete(name);
    kept.set(name, held);
    keepNewest(kept, most);
    return held;
  };
}
