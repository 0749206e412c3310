import { useRef } from 'react';

/** For dialogs opened by a button, which take a moment: a second press replaces the first dialog. */
export function useOneDialog() {
  const last = useRef<{ dismiss(): void }>(undefined);
  return (next: { dismiss(): void }): void => {
    last.current?.dismiss();
    last.current = next;
  };
}
