import { useSyncExternalStore } from 'react';

/** A value that lives outside React. `use` is the hook for components, which draw again whenever it is set. */
export function createStore<T>(initial: T) {
  let value = initial;
  const watchers = new Set<() => void>();
  const get = () => value;

  function watch(watcher: () => void) {
    watchers.add(watcher);
    return () => watchers.delete(watcher);
  }

  return {
    get,
    /** Answers how to end it. */
    watch,
    set(next: T) {
      value = next;
      for (const watcher of [...watchers]) watcher();
    },
    use: () => useSyncExternalStore(watch, get),
    /** For components that show a part of it, and draw again only when that part is another. */
    usePart: <P>(pick: (value: T) => P): P => useSyncExternalStore(watch, () => pick(value)),
  };
}
