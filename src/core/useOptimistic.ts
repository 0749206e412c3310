import { useRef, useState } from 'react';

/**
 * Shows a change at once and takes it back when the service refuses it: a like, a follow, a switch. `save` brings the
 * new value to where `value` comes from. What is pressed meanwhile is dropped.
 */
export function useOptimistic<T>(value: T, save: (next: T) => Promise<unknown>) {
  const [pending, setPending] = useState<{ value: T }>();
  // Two presses may come before the component is drawn again.
  const isSaving = useRef(false);

  /** Answers whether the service has accepted it. */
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
