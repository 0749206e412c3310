import { useRef } from 'react';

/** For dialogs that a button asks for. One takes a moment to open: a second press puts another in its place, not after it. */
export function useOneDialog() {
  const last = useRef<{ dismiss(): void }>(undefined);
  return (next: { dismiss(): void }): void => {
    last.current?.dismiss();
    last.current = next;
  };
}
