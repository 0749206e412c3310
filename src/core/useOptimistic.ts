import { useRef, useState } from 'react';

/**
 * An optimistic update for likes, follows and switches: shows the change at once, and reverts it when `save` fails.
 * `save` also brings the new value to where `value` comes from. Presses are ignored until then.
 */
export function useOptimistic<T>(value: T, save: (next: T) => Promise<unknown>) {
  const [pending, setPending] = useState<{ value: T }>();
  // A ref, since a second press may come before the state has changed.
  const isSaving = useRef(false);

  /** Resolves with whether it was saved. */
  async function change(next: T): Promise<boolean> {
    if (isSaving.current) return false;
    isSaving.current = true;
    setPending({ value: next });
    try {
      await save(next);
      return true;
    } catch {
      return false;
    } finally {
      isSaving.current = false;
      setPending(undefined);
    }
  }
  return { shown: pending ? pending.value : value, isSaving: pending !== undefined, change };
}
