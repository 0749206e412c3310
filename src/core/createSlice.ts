import { createStore } from './createStore';

/** A store of several fields. `change` merges some of them in; without a difference nothing re-renders. */
export function createSlice<T extends object>(initial: T) {
  const store = createStore(initial);
  function change(to: Partial<T> | ((now: T) => Partial<T>)): void {
    const now = store.get();
    const fields = typeof to === 'function' ? to(now) : to;
    const isNew = Object.entries(fields).some(([name, value]) => now[name as keyof T] !== value);
    if (isNew) store.set({ ...now, ...fields });
  }
  return { ...store, change };
}
