import { useSyncExternalStore } from 'react';

/** An observable value outside of React. `use` is the hook for components, which re-render whenever it is set. */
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
    /** Returns how to unsubscribe. */
    watch,
    set(next: T) {
      value = next;
      for (const watcher of [...watchers]) watcher();
    },
    use: () => useSyncExternalStore(watch, get),
    /** A hook with a selector: the component re-renders only when the selected part has changed. */
    usePart: <P>(pick: (value: T) => P): P => useSyncExternalStore(watch, () => pick(value)),
  };
}
