import { useRef } from 'react';

/** A dialog is answered once, however fast the second press follows: it closes, then `react` runs. */
export function useAnswer(dismiss: () => void): (react?: () => void) => void {
  const isAnswered = useRef(false);
  return (react) => {
    if (isAnswered.current) return;
    isAnswered.current = true;
    dismiss();
    react?.();
  };
}
