import { useRef } from 'react';

/** Closes a dialog, then runs `react`. Further presses are ignored. */
export function useAnswer(dismiss: () => void): (react?: () => void) => void {
  const isAnswered = useRef(false);
  return (react) => {
    if (isAnswered.current) return;
    isAnswered.current = true;
    dismiss();
    react?.();
  };
}
