import { useEffect, useState } from 'react';

const SHOWN_MS = 2000;

/** A few words over the game, which go away by themselves. */
export function useNote() {
  const [note, setNote] = useState<{ text: string }>();
  useEffect(() => {
    if (!note) return;
    const timer = setTimeout(() => setNote(undefined), SHOWN_MS);
    return () => clearTimeout(timer);
  }, [note]);
  return {
    note: note?.text,
    say: (text: string) => setNote({ text }),
    hush: () => setNote(undefined),
  };
}
