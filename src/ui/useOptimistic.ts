import { useRef, useState } from 'react';
import { Alerts } from './dialogs/Alerts';

/**
 * An optimistic update for likes, follows and switches: shows the change at once. When `save` fails, the change is
 * reverted and the member told why. `save` also brings the new value to where `value` comes from. Presses are ignored
 * until then.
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
    } catch (error) {
      Alerts.failure(error);
      return false;
    } finally {
      isSaving.current = false;
      setPending(undefined);
    }
  }
  return { shown: pending ? pending.value : value, isSaving: pending !== undefined, change };
}
